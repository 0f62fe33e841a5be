using Platform.Sounds;

namespace Tamsel;

/// <summary>The speed patrol. It watches the runner for one wave, and dives at him if he is faster than at the start.
/// Only a speeder is shown what it costs. Its own clip player acts the verdict: "Excused" or "Caught".</summary>
public sealed class Level158Gargoyles : SceneComponent
{
    private const float SpeedLimit = 1.1f;

    public MathGameController controller = null!;

    /// <summary>Its place out of view, and in view.</summary>
    public Vector3 startPos;
    public Vector3 targetPos;
    public List<MathGameEnemy> enemies = [];
    public MathGamePlayer player = null!;
    public Sound appearSound = null!;

    /// <summary>The wave after which it appears.</summary>
    public int startId = 4;

    /// <summary>The signs by the road, which show that the limit is over once the patrol has left.</summary>
    public List<ClipPlayer> speedTraps = [];

    private Patrol state;
    private float startScrollSpeed;

    private enum Patrol
    {
        Waiting,
        Shown,
        Retreating,
        Attacking,
    }

    private bool IsSpeeding => MathF.Abs(controller.scrollSpeed) >= SpeedLimit * MathF.Abs(startScrollSpeed);

    protected override void StartStep()
    {
        enemies.ForEach(gargoyle => gargoyle.Object.Active = false);
        startScrollSpeed = controller.scrollSpeed;
    }

    protected override void FrameStep()
    {
        switch (state)
        {
            case Patrol.Waiting when controller.FinishedId >= startId:
                Appear();
                break;
            case Patrol.Shown when controller.FinishedId > startId:
                Judge();
                break;
            case Patrol.Attacking when enemies.TrueForAll(gargoyle => gargoyle.IsDead):
                Object.Active = false;
                break;
        }
    }

    private void Appear()
    {
        foreach (MathGameEnemy gargoyle in enemies)
        {
            gargoyle.Object.Active = true;
            gargoyle.ShowOwnNumber();
            gargoyle.Get<ClipPlayer>()!.Play(IsSpeeding ? "Default" : "Watch");
        }

        state = Patrol.Shown;
        Fly(startPos, targetPos);
        SoundManager.Instance.PlaySE(appearSound);
    }

    private void Judge()
    {
        if (!IsSpeeding)
        {
            state = Patrol.Retreating;
            speedTraps.ForEach(trap => trap.Play("OffDuty"));
            Get<ClipPlayer>()!.Play("Excused");
            Fly(targetPos, startPos);
            return;
        }

        state = Patrol.Attacking;
        enemies.ForEach(gargoyle => gargoyle.Get<ClipPlayer>()!.Play("Default"));
        if (!controller.IsFinished)
        {
            Get<ClipPlayer>()!.Play("Caught");
            StartRoutine(CoAttack());
        }
    }

    private void Fly(Vector3 from, Vector3 to) =>
        GameController.Instance.TimeAction(1, t => Transform.Position = Vector3.Lerp(from, to, MathF.Min(t, 1)));

    private IEnumerator CoAttack()
    {
        foreach (MathGameEnemy gargoyle in enemies)
        {
            yield return 0.5f;
            StartRoutine(CoAttack(gargoyle));
        }
    }

    private IEnumerator CoAttack(MathGameEnemy gargoyle)
    {
        yield return player.CoChargedBy(gargoyle.Transform, 0.25f);
        gargoyle.GetItem(player, controller);
    }
}
