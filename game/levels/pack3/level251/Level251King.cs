namespace Tamsel;

/// <summary>The King who needs the lantern to see, and the key to leave.</summary>
public sealed class Level251King : CorridorKing
{
    public Level251Controller controller = null!;
    public Lantern lantern = null!;

    /// <summary>What the ghosts fly at.</summary>
    public Transform headPosition = null!;
    public SceneObject key = null!;
    public BoxCollider doorCol = null!;

    private List<SpriteRenderer> srs = [];
    private List<Particles> ps = [];

    public bool HasKey { get; private set; }

    public override void GetLantern()
    {
        base.GetLantern();
        lantern.Object.Active = true;
    }

    public void GetKey()
    {
        HasKey = key.Active = true;
        PlaySound("Solved");
        level.Announce("Key");
    }

    /// <summary>He was put down, or the door was touched.</summary>
    public void TryDoor()
    {
        if (!IsIntersects(doorCol))
        {
            return;
        }

        if (HasKey)
        {
            controller.Complete();
        }
        else
        {
            level.Announce("Locked");
        }
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        SetLayer(SortingLayer.Overlay);
    }

    public override void EndDrag()
    {
        SetLayer(SortingLayer.Default);
        base.EndDrag();
    }

    /// <summary>Puts him on the nearest floor above or below him, or else back home. Anything but the ground makes the corridor slide.</summary>
    public void CheckFloor()
    {
        float reach = 1.2f * World.Camera.Size;
        RayHit[] hits = [.. World.RayAll(new Vector3(Transform.Position.X, reach, 0), -Vector2.UnitY, 2 * reach, "Floor")];
        if (hits.Length == 0)
        {
            BackToDefaultPosition();
            return;
        }

        RayHit floor = hits.MinBy(hit => Vector3.Distance(hit.Point, col!.Bounds.Center));
        SetPosition(floor.Point with { Z = 0 });
        PlaySound("Landing2");
        if (floor.Collider.Object.Tag != "Floor")
        {
            controller.StartScroll();
        }
    }

    protected override void CreateStep() =>
        (srs, ps) = (Object.GetAllBelow<SpriteRenderer>(hiddenToo: true), Object.GetAllBelow<Particles>(hiddenToo: true));

    protected override void Drop()
    {
        StepDown();
        ReachForLantern();
        controller.StartScroll();
        TryDoor();
    }

    private void SetLayer(SortingLayer layer)
    {
        srs.ForEach(picture => picture.Layer = layer);
        ps.ForEach(particles => particles.Layer = layer);
    }
}
