/*
 * Runs the patrol step each frame, then starts a scare if the hero is being dragged into this
 * object's box collider. The scare keeps IsPausing set until its end, so no second one starts
 * meanwhile.
 */
namespace Tamsel;

/// <summary>A ghost on its round. Whoever runs into it is frightened back to where he came from.</summary>
public sealed class Spook : PatrolCharacter
{
    public DragAndDropUnit hero = null!;
    public ScaleHandler size = null!;
    public ShakeController room = null!;

    protected override void FrameStep()
    {
        base.FrameStep();
        if (!IsPausing && hero.IsDragging && hero.IsIntersects(Get<Platform.Physics.BoxCollider>()!))
        {
            StartRoutine(CoScare());
        }
    }

    private IEnumerator CoScare()
    {
        IsPausing = true;
        hero.SetInputState(false);
        hero.IsDragging = false;
        hero.PlaySound("Shock");
        hero.PlayAnim("Surprise");
        room.StartShake(0.4f, 0.1f);
        yield return GameController.Instance.CoTimeAction(0.3f, size.UpdateScale);
        yield return 0.4f;
        // Runs the same scaling backwards: t = 0.25 gives 0.75.
        yield return GameController.Instance.CoTimeAction(0.3f, t => size.UpdateScale(1 - t));
        hero.BackToDefaultPosition();
        hero.PlayAnim("Default");
        // Input returns only once the hero is back at his start.
        hero.SetInputState(true);
        IsPausing = false;
    }
}
