namespace Tamsel;

/// <summary>Charlotte, who makes an orb of light while a finger holds her. A finger that leaves too early is announced as "Hasty".</summary>
public sealed class Level329Princess : DragAndDropUnit
{
    public Level329Controller controller = null!;
    public Level329PrincessOrb orbTemplate = null!;

    /// <summary>Plays "Pray" and "Default".</summary>
    public SimpleAnimationController anim = null!;

    /// <summary>The orb that she makes or has made last.</summary>
    private Level329PrincessOrb? orb;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        controller.DisableScroll(true);
        anim.PlayAnimSimple("Pray", isHandleInputState: false);
        if (!controller.IsOrb)
        {
            orb = orbTemplate.Object.Clone().Get<Level329PrincessOrb>()!;
            orb.StartShow();
            level.PlaySEInList("Pray");
        }
    }

    /// <summary>She stays where she is. Her prayer ends by itself when the orb is ready.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        orb?.UpdateShow();
        return orb?.IsActive != false;
    }

    public override void EndDrag()
    {
        if (orb is { IsActive: false })
        {
            orb.Object.Destroy();
            level.Announce("Hasty");
        }

        anim.PlayDefault();
        controller.DisableScroll(false);
    }
}
