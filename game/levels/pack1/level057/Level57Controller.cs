/*
 * Touches on the mage and the cloud meet here: when both are held, the cloud strikes and calls
 * back BreakTree or FallTree. The tree goes from Standing to Lying to Fallen, and the walkers read
 * that state to know whether to go on. They set out when the break animation ends. FrameStep
 * watches their positions and decides on success or failure, and IsFinished lets that be decided
 * only once.
 */
namespace Tamsel;

/// <summary>Thunder lays the tree over the gorge and then breaks it. Both heroes must get across, and no skeleton.</summary>
public sealed class Level57Controller : SceneComponent
{
    public const int Standing = 1;
    public const int Lying = 2;
    public const int Fallen = 3;

    private const float SkeletonDelaySeconds = 1;
    private const float EndingSeconds = 2;
    private const int Headline = 84;

    public Level57Mage mage = null!;
    public Level57Cloud cloud = null!;
    public SimpleAnimationController treeAnim = null!;
    public Level57Unit knight = null!;
    public Level57Unit archer = null!;
    public List<Level57Unit> skeltons = [];
    public BoxCollider GapCol = null!;
    public SceneObject completeScreen = null!;

    /// <summary>What has become of the tree.</summary>
    public int State { get; private set; } = Standing;

    public bool IsFinished { get; private set; }

    private static Level Level => GameController.Instance.level;

    private bool AreHeroesAcross => knight.Pos == Level57Unit.Across && archer.Pos == Level57Unit.Across;

    public void TouchMageOrCloud()
    {
        if (mage.IsTouching && cloud.IsTouching)
        {
            cloud.Thunder();
            GameController.Instance.VibrationPeek();
        }
        else if (State == Standing)
        {
            // The caller has just set its own flag, so if the mage is not touched it must be the
            // cloud.
            Level.Announce(mage.IsTouching ? "MageAlone" : "CloudAlone");
        }
    }

    public void BreakTree()
    {
        State = Lying;
        GameController.Instance.VibrationNope();
        treeAnim.PlayAnim("Break", OnTreeDown);
    }

    public void FallTree()
    {
        State = Fallen;
        GameController.Instance.VibrationNope();
        treeAnim.PlayAnim("Fall", OnTreeFall);
        // Fall affects only those on the bridge; the others stop walking because the state is no
        // longer Lying.
        knight.Fall();
        archer.Fall();
        skeltons.ForEach(skeleton => skeleton.Fall());
    }

    protected override void FrameStep()
    {
        if (IsFinished)
        {
            return;
        }

        // Tested before the heroes, so a skeleton that gets across loses the level even when both
        // of them are over.
        if (skeltons.Exists(skeleton => skeleton.Pos == Level57Unit.Across))
        {
            skeltons.ForEach(skeleton => skeleton.Attack());
            Fail();
        }
        else if (AreHeroesAcross && !skeltons.Exists(skeleton => skeleton.IsWalking))
        {
            IsFinished = true;
            StartRoutine(CoComplete());
        }
    }

    private void OnTreeDown()
    {
        knight.StartMove(0);
        archer.StartMove(0);
        // At the default speed of 6 units a second, this delay is worth a lead of 6 units to the
        // heroes.
        skeltons.ForEach(skeleton => skeleton.StartMove(SkeletonDelaySeconds));
    }

    private void OnTreeFall()
    {
        // With both heroes across the fall is no failure, and FrameStep settles the win.
        if (!IsFinished && !AreHeroesAcross)
        {
            Fail();
        }
    }

    private void Fail()
    {
        IsFinished = true;
        Level.FailAndReloadLevel();
    }

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.StopBGM();
        Level.PlaySound("Solved");
        Level.Announce("Rebuild");
        yield return EndingSeconds;

        completeScreen.Active = true;
        Level.CompleteSpecial(Headline);
    }
}
