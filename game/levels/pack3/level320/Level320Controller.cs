/*
 * Sets up the lock, unlocks the tales and shows the player the way to the map after a missed blow.
 * StartStep has the lock read its eyes, the first FrameStep unlocks the tales, and Abel's miss
 * routine calls ShowButtonParticle.
 */
using Tamsel.Data;

namespace Tamsel;

/// <summary>The Devil's Door, whose lock waits for the friends' tales. The first visit makes the tales playable.</summary>
public sealed class Level320Controller : SceneComponent
{
    public Level320DevilLock devilLock = null!;
    public SimpleAnimationController doorAnim = null!;

    /// <summary>What glitters at the sign that points to the map.</summary>
    public SceneObject buttonPartileTemplate = null!;
    public Transform buttonParticlePos = null!;
    public Canvas dummyCanvas = null!;
    public CanvasGroup buttonCanvasGroup = null!;

    private const int TaleCount = 6;
    private const float ButtonFadeTime = 0.5f;

    private Routine? buttonRoutine;

    public bool isInit { get; private set; }

    public void ShowButtonParticle()
    {
        SceneObject particle = buttonPartileTemplate.Clone();
        particle.Transform.Position = buttonParticlePos.Position;
        particle.Active = true;
        // The fade lasts 1.5 seconds, but the next miss can get here after about 1.4, so the old
        // routine is stopped lest two set the alpha at once.
        buttonRoutine?.Stop();
        buttonRoutine = StartRoutine(CoShowButton());
    }

    protected override void StartStep()
    {
        // Needed before Abel can strike: until then the list of eyes is empty, and an empty list
        // counts as all open.
        devilLock.Init();
        dummyCanvas.Camera = World.Camera;
    }

    protected override void FrameStep()
    {
        if (!isInit)
        {
            isInit = true;
            UnlockSpLevels();
        }
    }

    private static void UnlockSpLevels()
    {
        (User user, LevelMaster master) = (User.Instance, LevelMaster.Instance);
        // This one stage stands for all the tales: once it is unlocked, nothing is unlocked or
        // saved again.
        if (!user.IsUnlocked(Season3_6SpecialStageDatabase.STAGE_START))
        {
            foreach (Season3_6SpecialStageData tale in master.season3_6SpecialDb.datas.Take(TaleCount))
            {
                user.UnlockStage(master.db.GetLevelData(tale.FirstLevel)!.stage);
            }

            user.SaveUserLevelData();
        }
    }

    private IEnumerator CoShowButton()
    {
        yield return GameController.Instance.CoTimeAction(ButtonFadeTime, t => buttonCanvasGroup.Alpha = MathF.Min(t, 1));
        yield return ButtonFadeTime;
        yield return GameController.Instance.CoTimeAction(ButtonFadeTime, t => buttonCanvasGroup.Alpha = 1 - MathF.Min(t, 1));
    }
}
