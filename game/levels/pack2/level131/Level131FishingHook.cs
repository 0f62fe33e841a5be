using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>A hook that swings out of the water when it comes up empty. Pepe can be hung on it there, and hugs the book when he gets to it.</summary>
public sealed class Level131FishingHook : FishingHook
{
    /// <summary>Its local place while it hangs in the air.</summary>
    public Vector2 AirPos;

    /// <summary>Pepe on the hook, and the book in his arms.</summary>
    public SceneObject pepe = null!;
    public SceneObject book = null!;
    public Level131Pepe pepeSleeping = null!;

    /// <summary>Pepe's reach, and the book on the bottom.</summary>
    public BoxCollider hitCol = null!;
    public BoxCollider bookCol = null!;

    /// <summary>The portrait shows the skeleton while the hook is at the lower of these two heights, and Simon at the upper.</summary>
    public Vector2 simonRange;
    public SpriteRenderer simon = null!;
    public SpriteRenderer skelton = null!;
    public Sound simonSound = null!;

    public SceneObject bubbleTemplate = null!;

    /// <summary>The seconds between two of Pepe's bubbles.</summary>
    public float bubbleInterval = 2;

    /// <summary>The raft counts Pepe with the book as a fish of this size.</summary>
    private const int BookSize = 2;
    private const float BubbleDepth = 1;

    private Vector2 startPos;
    private float lastBubbleTime;
    private bool isSkull;
    private bool isPepe;
    private bool isBook;

    public bool isInAir { get; private set; }

    private static Level Level => GameController.Instance.level;

    private float Height => Transform.LocalPosition.Y;

    public override bool EnableBite() => !isInAir && !isPepe;

    public void SetPepe()
    {
        SoundManager.Instance.PlaySE("Solved");
        (pepe.Active, book.Active, isPepe) = (true, false, true);
    }

    public void RemovePepe()
    {
        pepe.Active = isPepe = false;
        pepeSleeping.Reset();
    }

    public override void Move(float speed)
    {
        if (!isInAir)
        {
            Sink(speed);
        }
        else if (speed < 0)
        {
            Cast();
        }
    }

    public override void CheckFishOn()
    {
        if (isInAir)
        {
            return;
        }

        FadePortrait();
        if (isPepe && !isBook && hitCol.Bounds.Overlaps(bookCol.Bounds))
        {
            GameController.Instance.VibrationNope();
            SoundManager.Instance.PlaySE("Solved2");
            (bookCol.Object.Active, book.Active, isBook) = (false, true, true);
        }

        if (Height >= moveRange.Y)
        {
            Surface();
        }
    }

    protected override void CreateStep() => startPos = new Vector2(Transform.LocalPosition.X, Height);

    private void Cast()
    {
        if (!isPepe)
        {
            raft.StartFishing();
        }

        Transform.LocalPosition = new Vector3(startPos, 0);
        isInAir = false;
    }

    private void Sink(float speed)
    {
        float before = Height;
        Transform.LocalPosition = Transform.LocalPosition with { Y = MathF.Max(before + (World.FrameTime * speed), moveRange.X) };
        if (!isPepe && before > moveRange.X && Height <= moveRange.X)
        {
            Level.Announce("Scrape");
        }

        if (isPepe && World.Time - lastBubbleTime >= bubbleInterval)
        {
            lastBubbleTime = World.Time;
            if (Height < moveRange.Y - BubbleDepth)
            {
                SceneObject bubble = bubbleTemplate.Clone(pepe.Parent);
                (bubble.Transform.Position, bubble.Active) = (pepe.Transform.Position, true);
                SoundManager.Instance.PlaySE("Water");
            }
        }
    }

    private void FadePortrait()
    {
        float t = Math.Clamp((Height - simonRange.X) / (simonRange.Y - simonRange.X), 0, 1);
        simon["_MixOpacity"] = t;
        skelton["_MixOpacity"] = 1 - t;
        if (isSkull ? t >= 1 : t <= 0)
        {
            isSkull = !isSkull;
            SoundManager.Instance.PlaySE(simonSound);
        }
    }

    private void Surface()
    {
        if (CaughtFish is not null)
        {
            isInAir = Level.IsStarMode && CaughtFish.HasStar;
            base.CheckFishOn();
        }
        else if (isBook)
        {
            pepe.Active = book.Active = Object.Active = false;
            raft.FishOn(BookSize);
        }
        else
        {
            raft.FishOn(null);
            SoundManager.Instance.PlaySE("Splash");
            RemovePepe();
            Transform.LocalPosition = new Vector3(AirPos, 0);
            isInAir = true;
            Level.Announce("Empty");
        }
    }
}
