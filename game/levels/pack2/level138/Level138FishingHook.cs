/*
 * Runs a baited hook that must be nibbled bare before it can catch a fish. Fish call Peek, which
 * counts nibbles and turns them into bite marks through Bite; index is the number of marks made,
 * and the bait is gone when it reaches the number of masks. From then on fish bite with full
 * chance and the hook has its second range. CheckFishOn waits for a catch at the top of that range
 * and starts the ending, during which isFinished stops movement and further bites.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>A hook that no fish takes until the bait has been nibbled off it.</summary>
public sealed class Level138FishingHook : FishingHook
{
    /// <summary>The bite marks, in the order in which they are made.</summary>
    public List<SceneObject> masks = [];
    public SceneObject beit = null!;

    /// <summary>Its range with the bait on it, and without.</summary>
    public Vector2 startMoveRange;
    public Vector2 fishedMoveRange;
    public Transform completeScrollTarget = null!;
    public SceneObject buttons = null!;

    /// <summary>The nibbles that make one bite mark.</summary>
    private const int maxCount = 3;
    private const float LiftedY = 3;
    private const int Headline = 3003;

    private int index;
    private int count;
    private bool isFinished;

    private static Level Level => GameController.Instance.level;

    private bool HasBait => index < masks.Count;

    /// <summary>
    /// While there is bait, fish aim at the next mark to be made; past the last one there is no
    /// mask to index.
    /// </summary>
    public override Vector3 bitePosition() => HasBait ? masks[index].Transform.Position : bitePos.Position;

    public void Bite()
    {
        if (HasBait)
        {
            // The index goes up first, so HasBait in the next line already tells whether this was
            // the last mark.
            masks[index++].Active = true;
            Level.Announce(HasBait ? "Bitten" : "EatenUp");
        }
    }

    public override void CatchFish(Fish fish)
    {
        CaughtFish?.Object.Destroy();
        CaughtFish = fish;
    }

    public override void Peek(Fish fish)
    {
        // Every third nibble makes a mark, so two masks last for six nibbles. Later calls go on
        // counting, but Bite then does nothing.
        if (++count >= maxCount)
        {
            Bite();
            count -= maxCount;
        }

        fish.SetBitePer(HasBait ? 0 : 100);
        if (!HasBait)
        {
            (beit.Active, moveRange) = (false, fishedMoveRange);
        }
    }

    public override void Move(float speed)
    {
        if (isFinished)
        {
            return;
        }

        base.Move(speed);
        // Move runs again and again while the hook is held at the top, so the message is not
        // repeated while it shows.
        if (HasBait && Transform.LocalPosition.Y >= moveRange.Y && !Level.IsShowing("TooSoon"))
        {
            Level.Announce("TooSoon");
        }
    }

    public override void CheckFishOn()
    {
        if (!isFinished && CaughtFish is not null && Transform.LocalPosition.Y >= moveRange.Y)
        {
            // Set before the routine starts, so that a later check cannot start a second ending.
            isFinished = true;
            StartRoutine(CoComplete(CaughtFish));
        }
    }

    /// <summary>What has been lifted out of the water is safe from bigger fish.</summary>
    public override bool EnableBite() => !isFinished;

    protected override void StartStep()
    {
        moveRange = startMoveRange;
        Transform.Position = Transform.Position with { Y = moveRange.Y };
        base.StartStep();
    }

    private IEnumerator CoComplete(Fish fish)
    {
        Level.SetInputState(false);
        SoundManager.Instance.PlaySE("Splash");
        buttons.Active = false;
        (raft.patrickFishing.Active, raft.patrickFished.Object.Active, raft.line.root) = (false, true, raft.fishedTip);
        Level.Announce("Lifted");
        // Not waited for, so the camera scrolls while the hook rises.
        cameraScrollController.ScrollTo(new Vector3(0, completeScrollTarget.Position.Y, 0), 1, null);
        Vector3 start = Transform.Position;
        yield return GameController.Instance.CoTimeAction(1, t => Transform.Position = start with { Y = float.Lerp(start.Y, LiftedY, MathF.Min(t, 1)) });
        yield return null;
        if (Level.IsStarMode && fish.HasStar)
        {
            fish.Object.GetBelow<FishStar>()!.ShowStar();
        }
        else
        {
            Level.EndAfter("Complaint", () => Level.CompleteDark(Headline));
        }
    }
}
