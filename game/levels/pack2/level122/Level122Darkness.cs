namespace Tamsel;

/// <summary>A blot of darkness. Two fingers spread it until it swallows the room, which is the dark way to win.</summary>
public sealed class Level122Darkness : DragAndDropUnit
{
    /// <summary>The scale that it gains for each unit of a pinch.</summary>
    private const float scaleRatio = 9;
    private const float minScale = 3;

    /// <summary>The scale at which it takes over.</summary>
    private const float targetScale = 35;
    private const float ExpandTime = 0.5f;
    private const int DarkMessage = 95;
    private const int DarkOrder = 4;

    /// <summary>Where it goes, and how large it gets, while it swallows the room.</summary>
    public Vector3 targetPos;
    public float finishScale = 100;

    /// <summary>The sheet that takes its colour and its place in the end.</summary>
    public SpriteRenderer bg = null!;

    private bool isFinished;

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => InputManager.Instance.IsMultiTouch || base.UpdateDrag(point, offset);

    public void Expand() => StartRoutine(CoExpand());

    protected override void FrameStep()
    {
        if (isFinished || level.disableInput || level.IsFinished)
        {
            return;
        }

        float scale = MathF.Max(Transform.LocalScale.X + (InputManager.Instance.PinchLen() * scaleRatio), minScale);
        Transform.LocalScale = new Vector3(scale);
        if (scale >= targetScale)
        {
            isFinished = true;
            SetInputState(false);
            Expand();
        }
    }

    private IEnumerator CoExpand()
    {
        PlaySound("Monster2");
        (Vector3 from, Vector3 size) = (Transform.Position, Transform.LocalScale);
        yield return GameController.Instance.CoTimeAction(ExpandTime, t =>
        {
            Transform.Position = Vector3.Lerp(from, targetPos, Math.Clamp(t, 0, 1));
            Transform.LocalScale = Vector3.Lerp(size, new Vector3(finishScale), Math.Clamp(t, 0, 1));
        });
        bg.Color = sprite!.Color;
        bg.Order = DarkOrder;
        bg.Object.Active = true;
        level.Announce("Dark");
        yield return null;
        level.CompleteDark(DarkMessage);
        Object.Active = false;
    }
}
