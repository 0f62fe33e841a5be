namespace Tamsel;

/// <summary>The safe behind the picture of the ship. It takes a tap once the picture has been slid far enough to the right.</summary>
public sealed class Level145Picture : Unit
{
    public SlidingUnit picture = null!;

    /// <summary>From this local x on the picture slides on by itself, to <see cref="fixedX"/> in the world.</summary>
    public float targetX = 5;
    public float fixedX = 5.2f;

    public Level145Controller controller = null!;
    public SpriteRenderer sr = null!;

    /// <summary>What it looks like after the tap.</summary>
    public Sprite spriteComplete = null!;

    private bool isUnlocked;

    public override bool Detect()
    {
        sr.Sprite = spriteComplete;
        controller.OpenSafe(this);
        return true;
    }

    protected override void FrameStep()
    {
        if (!isUnlocked && picture.Transform.LocalPosition.X >= targetX)
        {
            isUnlocked = true;
            picture.Transform.Position = picture.Transform.Position with { X = fixedX };
            controller.Uncover(this, picture);
        }
    }
}
