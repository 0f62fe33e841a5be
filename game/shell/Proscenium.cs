namespace Tamsel;

/// <summary>The house around the stage. Its camera sees the whole window, with the stage in the middle, and the playbill hangs where
/// there is room: beside the stage or above and below it, smaller if need be.</summary>
public sealed class Proscenium : SceneComponent
{
    private static readonly Vector2 Stage = new(7.2f, 12.8f);

    /// <summary>The room that they take, counted from the edge of the stage: where it begins, and how much it is at full size.</summary>
    private static readonly (float From, float Size) BillRoom = (2, 7.8f);
    private static readonly (float From, float Size) StripRoom = (1.5f, 3.4f);

    /// <summary>Nobody could read a smaller one.</summary>
    private const float Smallest = 0.3f;

    public List<SceneObject> bills = [];
    public List<SceneObject> strips = [];

    protected override void FrameStep()
    {
        Vector2 shares = World.ScreenSize / Stage;
        Vector2 seen = World.ScreenSize / MathF.Min(shares.X, shares.Y);
        World.Camera.Size = seen.Y;
        bills.ForEach(bill => Hang(bill, Vector3.UnitX, Stage.X, seen.X, BillRoom));
        strips.ForEach(strip => Hang(strip, Vector3.UnitY, Stage.Y, seen.Y, StripRoom));
    }

    /// <summary>Where room is short, a sheet also moves nearer to the stage.</summary>
    private static void Hang(SceneObject sheet, Vector3 axis, float stage, float window, (float From, float Size) room)
    {
        float scale = MathF.Min(1, (window - stage) / (room.From + room.Size));
        float side = MathF.Sign(Vector3.Dot(sheet.Transform.LocalPosition, axis));
        sheet.Active = scale >= Smallest;
        sheet.Transform.LocalScale = new Vector3(MathF.Max(scale, Smallest));
        sheet.Transform.LocalPosition = axis * side * (stage + (scale * (room.From + (room.Size / 2))));
    }
}
