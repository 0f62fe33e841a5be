namespace Tamsel;

/// <summary>The second safe, with the star in it. It takes a tap once the picture of the moon has been slid far enough up.</summary>
public sealed class Level145StarPicture : Star
{
    public SlidingUnit picture = null!;

    /// <summary>From this local y on the picture slides on by itself, to <see cref="fixedY"/>.</summary>
    public float targetY = 2.3f;
    public float fixedY = 2.7f;

    public Level145Controller controller = null!;
    public SpriteRenderer sr = null!;

    /// <summary>What it looks like after the tap.</summary>
    public Sprite spriteComplete = null!;

    public Star star = null!;

    private bool isUnlocked;

    /// <summary>Whether the square was opened from here.</summary>
    public bool IsSelected => controller.OpenedBy == this;

    public override bool Detect()
    {
        sr.Sprite = spriteComplete;
        controller.OpenSafe(this);
        return true;
    }

    public void Complete() => star.StartAction(0, null);

    protected override void FrameStep()
    {
        if (!isUnlocked && picture.Transform.LocalPosition.Y >= targetY)
        {
            isUnlocked = true;
            picture.Transform.LocalPosition = picture.Transform.LocalPosition with { Y = fixedY };
            controller.Uncover(this, picture);
        }
    }
}
