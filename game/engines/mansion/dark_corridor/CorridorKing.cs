namespace Tamsel;

/// <summary>The King in a <see cref="DarkCorridor"/>, with the template CorridorKingLooks. A drag is one short step. Without the lantern from the
/// table he keeps to his restriction area, and announces "TooDark" when he is pulled beyond it.</summary>
public abstract class CorridorKing : DragAndDropUnit
{
    public float maxMoveLen = 5;

    /// <summary>Mirrored when he turns round.</summary>
    public SceneObject body = null!;
    public NoiseDead dead = null!;
    public SceneObject armDefault = null!;
    public SceneObject armLantern = null!;
    public BoxCollider lanternOnTableCol = null!;

    /// <summary>His reach for the lantern.</summary>
    public BoxCollider lanternDetectCol = null!;
    public BoxCollider restrictionAreaLantern = null!;

    private bool isHeldBack;

    public bool HasLantern { get; private set; }

    public virtual void GetLantern()
    {
        HasLantern = true;
        (armDefault.Active, armLantern.Active) = (false, true);
        restrictionArea = restrictionAreaLantern;
        PlaySound("Solved");
        level.Announce("Lit");
    }

    public void TakeFromTable()
    {
        GetLantern();
        lanternOnTableCol.Object.Active = false;
    }

    public void SetDir(int dir) => body.Transform.LocalScale = new Vector3(dir <= 0 ? -1 : 1, 1, 1);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        defaultPos = Transform.LocalPosition;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Vector3 wanted = point + offset + draggingOffset;
        Transform.Position = AdjustPosition(wanted);
        isHeldBack = MathF.Abs(wanted.X - Transform.Position.X) > 0.3f;
        Vector3 place = Transform.LocalPosition;
        Transform.LocalPosition = place with { X = Math.Clamp(place.X, defaultPos.X - maxMoveLen, defaultPos.X + maxMoveLen) };
        return false;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        PlayAnimIfAny("Dropped");
        if (level.IsPausing)
        {
            BackToDefaultPosition();
        }
        else
        {
            Drop();
        }
    }

    /// <summary>The player lets him go.</summary>
    protected abstract void Drop();

    /// <summary>Puts him on the floor, facing the way he has come.</summary>
    protected void StepDown()
    {
        Transform.LocalPosition = Transform.LocalPosition with { Y = defaultPos.Y };
        SetDir(Transform.LocalPosition.X >= defaultPos.X ? 1 : -1);
    }

    protected void ReachForLantern()
    {
        if (!HasLantern && lanternDetectCol.Bounds.Overlaps(lanternOnTableCol.Bounds))
        {
            TakeFromTable();
        }
        else if (!HasLantern && isHeldBack)
        {
            level.Announce("TooDark");
        }
    }
}
