using Platform.Sounds;

namespace Tamsel;

/// <summary>The farmer's wife. Dropped on the pigs, she calls them to the trough, or sends them back to the King.</summary>
public sealed class Level54Peasant : DragAndDropUnit
{
    private const float CallSeconds = 0.3f;
    private const float StepSeconds = 0.2f;

    public BoxCollider pigCol = null!;

    /// <summary>The herd before the King's face, and the herd at the trough.</summary>
    public SceneObject pigs1 = null!;
    public SceneObject pigs2 = null!;

    /// <summary>How she looks standing, and at work.</summary>
    public SceneObject peasant = null!;
    public SceneObject peasantAnim = null!;
    public Sound pigSound = null!;

    /// <summary>0 while the first herd is shown, 1 for the second.</summary>
    public int PigState { get; private set; }

    public override void EndDrag()
    {
        bool isOnPigs = IsIntersects(pigCol); // asked first, because the release sends her home
        base.EndDrag();
        if (isOnPigs && level is Level54 { State: 0 })
        {
            PigState = 1 - PigState;
            StartRoutine(CoChangePigs());
        }
    }

    private IEnumerator CoChangePigs()
    {
        SetInputState(false);
        PlaySound("Solved");
        GameController.Instance.VibrationNope();
        (peasant.Active, peasantAnim.Active) = (false, true);
        yield return CallSeconds;

        SoundManager.Instance.PlaySE(pigSound);
        yield return StepSeconds;

        (pigs1.Active, pigs2.Active) = (PigState == 0, PigState == 1);
        yield return StepSeconds;

        (peasant.Active, peasantAnim.Active) = (true, false);
        SetInputState(true);
    }
}
