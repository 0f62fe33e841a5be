namespace Tamsel;

/// <summary>The King, who chases the ghost and keeps his eyes on it.</summary>
public sealed class Level250King : StairKing
{
    public Level250Ghost ghost = null!;
    public Level250Controller controller = null!;
    public SceneObject sweat = null!;
    public SpriteRenderer key = null!;
    public SpriteRenderer armL = null!;

    /// <summary>The arm that he raises to hold the key.</summary>
    public SceneObject armDefault = null!;

    /// <summary>Its object stands on the sill of the door.</summary>
    public BoxCollider doorCol = null!;
    public Transform head = null!;

    /// <summary>Two faces of the figure.</summary>
    public SceneObject headNormal = null!;
    public SceneObject headMouthOpen = null!;

    /// <summary>The degrees by which he turns his head when the ghost is far below, and far above.</summary>
    public Vector2 headRotZRange;

    public bool HasKey { get; private set; }

    public void GetKey()
    {
        key.Enabled = armL.Enabled = HasKey = true;
        armDefault.Active = false;
        SetLayer(currentLayerName, currentLayer);
        level.Announce("KeyFound");
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        sweat.Active = false;
    }

    protected override void Drop()
    {
        if (!ghost.IsFinished && IsIntersects(ghost.col!))
        {
            ghost.MoveToNext();
            StartRoutine(CoShowSweat(1));
        }
        else if (IsIntersects(doorCol))
        {
            if (HasKey)
            {
                SetLayer(SortingLayer.Default, 20);
                controller.Complete();
                return;
            }

            level.Announce("Locked");
        }

        CheckFloor();
        LookAtTarget();
    }

    private void LookAtTarget()
    {
        float height = ghost.IsFinished ? 0.5f : Math.Clamp(((ghost.Transform.Position.Y - head.Position.Y) / 5) + 0.5f, 0, 1);
        head.LocalAngles = new Vector3(0, 0, float.Lerp(headRotZRange.X, headRotZRange.Y, height));
    }

    private IEnumerator CoShowSweat(float time)
    {
        yield return 0.5f;
        (sweat.Active, headMouthOpen.Active, headNormal.Active) = (true, true, false);
        yield return time;
        (sweat.Active, headMouthOpen.Active, headNormal.Active) = (false, false, true);
    }
}
