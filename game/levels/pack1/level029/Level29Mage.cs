namespace Tamsel;

/// <summary>Gordon sleeps until the plant is grown. Then a tap wakes him, and he makes a tree of it.</summary>
public sealed class Level29Mage : Unit
{
    /// <summary>The seconds for which the plant is hidden and shown by turns, before the tree is there.</summary>
    private static readonly float[] Blinks = [0.4f, 0.25f, 0.25f, 0.1f, 0.1f];

    public SceneObject balloon = null!;
    public SpriteRenderer balloonIcon = null!;

    /// <summary>The picture of the next step, for each flag.</summary>
    public List<Sprite> hintImages = [];
    public SceneObject mageSleeping = null!;
    public SceneObject mageComplete = null!;
    public SceneObject mageSmile = null!;
    public SceneObject bigTree = null!;
    public SpriteRenderer plantSprite = null!;
    public float balloonTime = 2;

    private bool isBalloonShowing;

    /// <summary>Whether he talks in his sleep about the next step. He does once a hint was read.</summary>
    public bool IsShowHint { get; set; }

    public override bool Detect()
    {
        if (level.Flag == Level29.GrownByRain)
        {
            SetFlag(Level29.MageWoken);
            mageSleeping.Active = false;
            mageComplete.Active = true;
            SetInputState(false);
            StartRoutine(CoComplete());
        }
        else if (level.Flag < Level29.GrownByRain)
        {
            PlaySound("Popup");
            if (IsShowHint && !isBalloonShowing)
            {
                StartRoutine(CoShowBalloon());
            }
        }

        return base.Detect();
    }

    private IEnumerator CoShowBalloon()
    {
        balloonIcon.Sprite = hintImages[level.Flag];
        balloon.Active = isBalloonShowing = true;
        yield return balloonTime;

        balloon.Active = isBalloonShowing = false;
    }

    private IEnumerator CoComplete()
    {
        StopBGM();
        PlaySound("Solved2");
        yield return 0.4f;

        foreach (float seconds in Blinks)
        {
            plantSprite.Enabled = !plantSprite.Enabled;
            yield return seconds;
        }

        mageComplete.Active = false;
        mageSmile.Active = true;
        bigTree.Active = true;
        level.CompleteAfter("Lift");
    }
}
