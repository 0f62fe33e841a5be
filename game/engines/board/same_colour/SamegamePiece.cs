namespace Tamsel;

/// <summary>A creature on the board of a <see cref="SamegameController"/>. It plays its states "Hit" and "Landed", if it has them.</summary>
public sealed class SamegamePiece : SceneComponent
{
    /// <summary>The size of a cell, in units.</summary>
    public const float Width = 1.9f;
    public const float Height = 1.5f;

    /// <summary>Units a second.</summary>
    public const float FallSpeed = 8;

    /// <summary>The picture that shows the face of its id.</summary>
    public SpriteRenderer face = null!;

    /// <summary>The face that it makes instead when its group is hit.</summary>
    public SceneObject surpriseFace = null!;

    public SamegameController controller { get; private set; } = null!;

    public int id { get; private set; }

    public Cell pos { get; set; }

    public bool IsDead { get; private set; }

    public SpriteRenderer sr => field ??= Get<SpriteRenderer>()!;

    /// <summary>What holds the values of its material.</summary>
    private MaterialRenderer mat => sr;

    public void InitPiece(SamegameController controller, int id, Cell pos)
    {
        (this.controller, this.id, this.pos) = (controller, id, pos);
        Transform.LocalPosition = controller.PosToVector3(pos);
        mat["_Seed"] = Util.RandF(1);
        UpdateView();
    }

    public void UpdateView()
    {
        mat.SetColor("_Color1", controller.colors[id - 1]);
        face.Sprite = controller.faces[id - 1];
    }

    /// <summary>Falls towards its cell for a frame, and returns whether it is there.</summary>
    public bool UpdateFall()
    {
        Vector3 target = controller.PosToVector3(pos);
        float above = Transform.LocalPosition.Y - target.Y;
        float rest = MathF.Max(above - (FallSpeed * World.FrameTime), 0);
        Transform.LocalPosition = target + (Vector3.UnitY * rest);
        if (above > 0 && rest == 0)
        {
            Act("Landed");
        }

        return rest == 0;
    }

    public void Remove() => (IsDead, Object.Active) = (true, false);

    public void Surprise()
    {
        (face.Enabled, surpriseFace.Active) = (false, true);
        Act("Hit");
    }

    private void Act(string state) => Get<ClipPlayer>()?.PlayIfAny(state);
}
