namespace Tamsel;

/// <summary>A light that moves as the finger moves, wherever that is. The level is won when it has revealed all creatures.</summary>
public sealed class Level106Controller : SceneComponent
{
    private const float StarRange = 0.4f;
    private const int Headline = 93;

    /// <summary>The light. Its scale is also its least distance from the edges of the screen.</summary>
    public SceneObject target = null!;
    public List<Level106Target> targets = [];

    /// <summary>How near the light must be to every eye of a creature.</summary>
    public float range;
    public Star star = null!;

    private Vector3 lastTouchPoint;
    private bool isTouching;
    private bool isFinished;

    private static Level level => GameController.Instance.level;

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        if (isFinished || level.disableInput || input.State == InputManager.TouchState.Up)
        {
            isTouching = false;
        }
        else if (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject())
        {
            (isTouching, lastTouchPoint) = (true, input.WorldTouchPosition);
        }

        if (isTouching)
        {
            MoveLight(input.WorldTouchPosition);
            Reveal(target.Transform.Position);
        }

        if (!isFinished && !level.disableInput && CheckComplete())
        {
            isFinished = true;
            level.EndAfter("AllSeen", () => level.CompleteDark(Headline));
        }
    }

    private bool CheckComplete() => targets.TrueForAll(creature => creature.IsShowEnd);

    private void MoveLight(Vector3 finger)
    {
        Transform light = target.Transform;
        Vector3 limit = (level.ScreenBounds().Extents - light.LocalScale) with { Z = 0 };
        light.Position = Vector3.Min(Vector3.Max(light.Position + finger - lastTouchPoint, -limit), limit);
        lastTouchPoint = finger;
    }

    private void Reveal(Vector3 light)
    {
        foreach (Level106Target creature in targets)
        {
            if (creature.CheckOpen(light, range))
            {
                creature.Open();
                GameController.Instance.VibrationNope();
            }
        }

        if (level.IsStarMode && Vector3.Distance(light, star.Transform.Position) <= StarRange)
        {
            isFinished = true;
            star.SetMaskInteraction(MaskMode.None);
            star.StartAction(0, null);
        }
    }
}
