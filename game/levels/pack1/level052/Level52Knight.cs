namespace Tamsel;

/// <summary>Abel, who may pick Charlotte up once Dalua has spoken. He is caught when Dalua is in view, and at the gate in any case.</summary>
public sealed class Level52Knight : LandingKnight
{
    private const float FadeSeconds = 0.5f;
    private const float DarkSeconds = 0.6f;
    private const float BeatSeconds = 0.5f;
    private const float SwingSeconds = 0.25f;

    public Level52Princess princess = null!;
    public BoxCollider checkPrincessCol = null!;

    /// <summary>His two looks, of which one is shown.</summary>
    public SceneObject spriteWithPrincess = null!;
    public SceneObject knightSprite = null!;
    public Level52Dalua dalua = null!;
    public SlidingUnit levelContainer = null!;
    public FadeCanvas fade = null!;

    /// <summary>Where he is put when Dalua takes the gate.</summary>
    public Transform movePos = null!;

    /// <summary>The x in the hall at which he has reached the gate.</summary>
    public float outSideX = 15;

    /// <summary>The floor below the window.</summary>
    public BoxCollider belowWindowCol = null!;

    private bool isWithPrincess;

    private bool IsAtGate => Transform.LocalPosition.X >= outSideX;

    public override void EndDrag()
    {
        if (!dalua.IsMoved && IsIntersects(dalua.col!))
        {
            dalua.Talk();
        }

        bool isAtPrincess = checkPrincessCol.Bounds.Overlaps(princess.col!.Bounds);
        if (dalua.IsShownBalloon && !dalua.IsMoved && !isWithPrincess && isAtPrincess)
        {
            ShowCarrying(true);
            PlaySound("PickItem");
            isWithPrincess = true;
        }

        base.EndDrag();
        if (!dalua.IsShownBalloon)
        {
            dalua.Talk(); // nobody walks past him without being spoken to
        }
        else if (!isWithPrincess && AnswerToDrop(isAtPrincess) is { } state)
        {
            level.Announce(state);
        }
    }

    protected override void FrameStep()
    {
        // Dalua finishes his speech first: its end would unlock the input in the middle of the capture.
        if (!isWithPrincess || level.disableInput)
        {
            return;
        }

        bool isSeen = level.IsInScreen(dalua.col!.Bounds);
        if (isSeen || IsAtGate)
        {
            isWithPrincess = false;
            StartRoutine(isSeen ? CoCaptured() : CoCapturedAtEntrance());
        }
    }

    /// <summary>The state in which the scene answers a drop that has achieved nothing.</summary>
    private string? AnswerToDrop(bool isAtPrincess) =>
        IsAtGate ? (dalua.IsMoved ? "Blocked" : "Alone")
        : IsIntersects(belowWindowCol) ? "TooHigh"
        : isAtPrincess && dalua.IsMoved ? "Stays"
        : null;

    private void ShowCarrying(bool isCarrying)
    {
        (spriteWithPrincess.Active, knightSprite.Active) = (isCarrying, !isCarrying);
        if (isCarrying)
        {
            princess.Hide();
        }
        else
        {
            princess.Show();
        }
    }

    private void SlideHallTo(float x) => levelContainer.SetAdjustedPosition(new Vector3(x, levelContainer.Transform.Position.Y, 0));

    private void Scold()
    {
        dalua.Angry();
        PlaySound("Denied");
    }

    private IEnumerator CoCaptured()
    {
        SetInputState(false);
        yield return BeatSeconds;

        float from = levelContainer.Transform.Position.X;
        float to = from - dalua.Transform.Position.X;
        yield return GameController.Instance.CoTimeAction(SwingSeconds, share => SlideHallTo(float.Lerp(from, to, float.Min(share, 1))));
        Scold();
        yield return BeatSeconds;

        fade.FadeOut(FadeSeconds);
        yield return DarkSeconds;

        SlideHallTo(from);
        ShowCarrying(false);
        fade.FadeIn(FadeSeconds);
        yield return FadeSeconds;

        SetInputState(true);
    }

    private IEnumerator CoCapturedAtEntrance()
    {
        GameController.Instance.VibrationNope();
        SetInputState(false);
        IsDragging = false;
        fade.FadeOut(FadeSeconds);
        yield return DarkSeconds;

        dalua.MoveToEntrance();
        SetPosition(movePos.Position);
        Face(right: true);
        ShowCarrying(false);
        SlideHallTo(levelContainer.Transform.Position.X - Transform.Position.X);
        fade.FadeIn(FadeSeconds);
        yield return FadeSeconds;

        Scold();
        SetInputState(true);
    }
}
