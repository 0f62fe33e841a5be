namespace Tamsel;

/// <summary>The King in a hall of two floors: he is carried, and lands on the nearest floor below him. Floors have physics="Floor"; the ground
/// has the tag "Floor", the stairs "Stairs", the landing none. Upstairs he has the order -20 in the layer Bg, so the place must lie lower and its
/// rail higher. He needs FixedOrder. He announces "Vertigo" when he is let go above nothing.</summary>
public abstract class StairKing : DragAndDropUnit
{
    public SceneObject shadow = null!;
    public NoiseDead dead = null!;
    public SortingLayer currentLayerName = SortingLayer.Default;
    public int currentLayer = 10;

    private const float RayLift = 0.2f;
    private const float RayLength = 5;

    private List<SpriteRenderer> srs = [];
    private List<Particles> ps = [];
    private SortingLayer homeLayer;
    private bool hasShadowAtHome;

    public void SetLayer(SortingLayer name, int order)
    {
        srs.ForEach(picture => picture.Layer = name);
        ps.ForEach(particles => particles.Layer = name);
        GameController.Instance.SortSpritesAndParticlesIncludeInactive(Object, order, isParticleBack: false);
        (currentLayerName, currentLayer) = (name, order);
    }

    public void Flip(int dir) => Transform.LocalScale = Transform.LocalScale with { X = MathF.CopySign(Transform.LocalScale.X, dir) };

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        (defaultPos, homeLayer, hasShadowAtHome) = (Transform.LocalPosition, currentLayerName, shadow.Active);
        SetLayer(SortingLayer.Overlay, currentLayer);
        shadow.Active = false;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = AdjustPosition(point + offset + draggingOffset);
        return false;
    }

    public sealed override void EndDrag()
    {
        IsDragging = false;
        PlayAnimIfAny("Dropped");
        if (level.IsPausing)
        {
            GoHome();
        }
        else
        {
            Drop();
        }
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        (srs, ps) = (Object.GetAllBelow<SpriteRenderer>(hiddenToo: true), Object.GetAllBelow<Particles>(hiddenToo: true));
    }

    /// <summary>The player lets him go. It calls <see cref="CheckFloor"/> unless he leaves the hall.</summary>
    protected abstract void Drop();

    protected void CheckFloor()
    {
        Vector3 feet = Transform.Position;
        RayHit? nearest = null;
        foreach (RayHit hit in World.RayAll(feet + new Vector3(0, RayLift, 0), -Vector2.UnitY, RayLength, "Floor"))
        {
            nearest = nearest is { } best && Vector3.Distance(best.Point, feet) <= Vector3.Distance(hit.Point, feet) ? best : hit;
        }

        if (nearest is not { Collider: var floor, Point: var point })
        {
            GoHome();
            level.Announce("Vertigo");
            return;
        }

        // Feet that are let go inside a thick floor come out on top of it.
        Transform.Position = new Vector3(point.X, floor is BoxCollider ? floor.Bounds.Max.Y : point.Y, 0);
        int dir = Transform.LocalPosition.X >= defaultPos.X ? 1 : -1;
        defaultPos = Transform.LocalPosition;
        PlaySound("Landing2");
        Land(floor.Object.Tag, dir);
    }

    /// <param name="ground">The tag of what he has landed on.</param>
    /// <param name="dir">1 if he was carried to the right, else -1.</param>
    protected virtual void Land(string? ground, int dir)
    {
        shadow.Active = ground == "Floor";
        SetLayer(ground == "Floor" ? SortingLayer.Default : SortingLayer.Bg, ground is "Floor" or "Stairs" ? 10 : -20);
        Flip(dir);
    }

    private void GoHome()
    {
        BackToDefaultPosition();
        SetLayer(homeLayer, currentLayer);
        shadow.Active = hasShadowAtHome;
    }
}
