namespace Tamsel;

/// <summary>Gordon's book. Its pages are empty until the light of the orb falls on them. The battle waits while he reads.</summary>
public sealed class Level329Book : VexaPopup
{
    public Level329Controller controller = null!;

    /// <summary>The pictures of the spell.</summary>
    public List<Image> pictures = [];
    public Color startColor = new(1, 1, 1, 0);
    public Color endColor = Color.White;

    /// <summary>The seconds in which the pictures appear. Until then the book stays open.</summary>
    public float timeToShow = 2;

    private const float FrameTime = 1 / 60f; // the clock of the game stands still

    private float time;
    private bool isOrb;
    private bool isShowingPicture;

    private static Level Level => GameController.Instance.level;

    public void Init(bool isOrb)
    {
        (seOpen, seClose) = ("SwitchOn", "Close");
        this.isOrb = isOrb;
        pictures.ForEach(picture => picture.Object.Active = isOrb);
    }

    public override void Show(Action? callback)
    {
        base.Show(callback);
        controller.DisableScroll(true);
        controller.pinchZoomController.IsActive = false;
        isShowingPicture = isOrb;
        if (isOrb)
        {
            pictures.ForEach(picture => picture.Color = startColor);
            time = 0;
            Level.SetInputState(false);
            Level.PlaySEInList("Book");
        }
    }

    public override void Hide()
    {
        if (!Level.disableInput)
        {
            controller.DisableScroll(false);
            controller.pinchZoomController.IsActive = true;
            base.Hide();
        }
    }

    protected override void EnableStep()
    {
        base.EnableStep();
        World.TimeScale = 0;
    }

    protected override void DisableStep()
    {
        base.DisableStep();
        World.TimeScale = 1;
    }

    protected override void FrameStep()
    {
        if (isShowingPicture)
        {
            time += FrameTime;
            pictures.ForEach(picture => picture.Color = Color.Lerp(startColor, endColor, MathF.Min(time / timeToShow, 1)));
            if (time >= timeToShow)
            {
                isShowingPicture = false;
                Level.SetInputState(true);
            }
        }
    }
}
