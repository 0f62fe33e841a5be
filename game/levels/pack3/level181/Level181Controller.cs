using Quorvik.Engine;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The duel with the bewitched King: ten blows, each sooner than the one before.</summary>
public sealed class Level181Controller : SceneComponent
{
    /// <summary>The share of a blow, at each of its ends, in which it cannot hit.</summary>
    private const float marginTime = 0.2f;

    public FadeCanvas fade = null!;
    public Timeline director = null!;
    public SceneObject game = null!;
    public SceneObject darkCastleFinal = null!;
    public Level181Abel abel = null!;
    public Level181King king = null!;

    /// <summary>The seconds of the first pause and the first aim, and by how much each blow shortens them.</summary>
    public float startIdleTime = 1.5f;
    public float startAimTime = 1.5f;
    public float upIdleTime = 0.1f;
    public float upAimTime = 0.1f;
    public int MaxAttackCount = 10;

    /// <summary>The first blow that goes the other way than the King looks.</summary>
    public int DevilAttackCount = 5;

    /// <summary>Each gives one order of high and low blows.</summary>
    public List<int> seeds = [];

    /// <summary>One for each blow; it bursts when that is dodged.</summary>
    public List<ClipPlayer> seals = [];

    private bool isStarted;

    private static Level level => GameController.Instance.level;

    private bool IsHit => king.anim.NormalizedTime is >= marginTime and < 1 - marginTime && king.state switch
    {
        Level181King.State.AttackUp => abel.state != Level181Abel.State.Squat,
        Level181King.State.AttackDown => abel.state != Level181Abel.State.Jump,
        _ => false,
    };

    protected override void FrameStep()
    {
        if (!isStarted)
        {
            isStarted = true;
            StartRoutine(CoAction());
        }
    }

    private IEnumerator CoAction()
    {
        RandomEx directions = new(seeds[Util.Rand(seeds.Count)]);
        (float idleTime, float aimTime) = (startIdleTime, startAimTime);
        for (int attackCount = 1; attackCount <= MaxAttackCount; attackCount++)
        {
            if (attackCount == DevilAttackCount)
            {
                king.StartDevil();
            }

            yield return idleTime;
            king.AimAndAttack(directions.Range(0, 100) < 50, aimTime);
            while (king.state != Level181King.State.Idle)
            {
                if (IsHit)
                {
                    Lose();
                    yield break;
                }

                yield return null;
            }

            seals[attackCount - 1].Play("Burst");
            yield return null;
            (idleTime, aimTime) = (idleTime - upIdleTime, aimTime - upAimTime);
        }

        yield return CoEnding();
    }

    private IEnumerator CoEnding()
    {
        level.SetInputState(false);
        king.Down();
        abel.Finish();
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Shock");
        while (king.state == Level181King.State.Down)
        {
            yield return null;
        }

        yield return fade.CoFadeOut(1);
        (game.Active, director.Object.Active) = (false, true);
        yield return fade.CoFadeIn(1);
        yield return GameController.Instance.CoPlayDirector(director, null);
        yield return fade.CoFadeOut(1);
        (director.Object.Active, darkCastleFinal.Active) = (false, true);
        yield return fade.CoFadeIn(0.5f);
        level.EndAfter("Metered", level.CompleteWithDarkSound);
    }

    private void Lose()
    {
        level.SetInputState(false);
        king.AttackFinish();
        abel.Dead();
        SoundManager.Instance.PlaySE("Sword4");
        GameController.Instance.SoundAndVibration("Shock2", Vibration.Mode.Nope);
        GameController.Instance.DelayedAction(level.FailAndReloadLevel, 1);
    }
}
