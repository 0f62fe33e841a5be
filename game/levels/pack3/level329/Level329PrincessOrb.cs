namespace Tamsel;

/// <summary>Charlotte's light. Once it is ready, it can be carried to a friend, who takes it or wastes it.</summary>
public sealed class Level329PrincessOrb : DragAndDropUnit
{
    public Level329Controller controller = null!;

    /// <summary>Shown once it is ready.</summary>
    public SceneObject particle = null!;
    public Transform icon = null!;

    /// <summary>The size of the picture at the beginning and at the end of its growth.</summary>
    public Vector2 scaleRange;

    /// <summary>The seconds of prayer that it takes.</summary>
    public float TimeToShow = 1;

    private float time;

    /// <summary>Whether it is ready.</summary>
    public bool IsActive { get; private set; }

    protected override bool IsRoaming => true;

    public void StartShow()
    {
        (Object.Active, IsInactive, particle.Active) = (true, true, false);
        icon.LocalScale = new Vector3(scaleRange.X);
    }

    public void UpdateShow()
    {
        if (IsActive)
        {
            return;
        }

        time += World.FrameTime;
        icon.LocalScale = new Vector3(float.Lerp(scaleRange.X, scaleRange.Y, MathF.Min(time / TimeToShow, 1)));
        if (time >= TimeToShow)
        {
            icon.LocalScale = Vector3.One;
            Init(GameController.Instance.level);
            level.PlaySEInList("Orb");
            IsActive = particle.Active = controller.IsOrb = true;
            IsInactive = false;
        }
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        controller.DisableScroll(true);
        controller.ShowOrbTarget();
    }

    public override void EndDrag()
    {
        controller.DisableScroll(false);
        controller.HideOrbTarget();
        base.EndDrag();
    }

    /// <summary>Hands it to the friend on whom it was dropped. A pause drops it too, but hands over nothing.</summary>
    public override bool Detect()
    {
        if (level.IsPausing || controller.characters.Find(character => IsIntersects(character.col!)) is not { } receiver)
        {
            return base.Detect();
        }

        receiver.ReceiveOrb();
        controller.IsOrb = false;
        Object.Destroy();
        return true;
    }
}
