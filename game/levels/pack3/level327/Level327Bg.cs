namespace Tamsel;

/// <summary>An endless wall made of two pictures: the one that is left behind goes to the front. Their place is their left edge.</summary>
public sealed class Level327Bg : SceneComponent
{
    public Level327Controller controller = null!;

    /// <summary>The width of one picture.</summary>
    public float Width;

    /// <summary>The scene gives the first one.</summary>
    public List<SceneObject> bgs = [];

    private float currentX;

    protected override void StartStep()
    {
        Transform first = bgs[0].Transform;
        SceneObject second = bgs[0].Clone(controller.world);
        second.Transform.LocalPosition = first.LocalPosition + (Vector3.UnitX * Width);
        bgs.Add(second);
        currentX = first.LocalPosition.X + (2 * Width);
    }

    protected override void FrameStep()
    {
        Transform first = bgs[0].Transform;
        if (first.LocalPosition.X < controller.chara.Transform.LocalPosition.X - (1.5f * Width))
        {
            first.LocalPosition = first.LocalPosition with { X = currentX };
            currentX += Width;
            bgs.Reverse();
        }
    }
}
