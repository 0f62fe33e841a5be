namespace Tamsel;

/// <summary>One of three mad monkeys. An arrow fells him and all who have reached their places.</summary>
public sealed class Level96MadMonkey : ArrowTarget
{
    private const float SecondsPerUnit = 0.5f;
    private const float HopTime = 0.5f;
    private const float HopHeight = 5;

    /// <summary>After a way to the right that is shorter than this, he turns to the left.</summary>
    private const float TurnBackDistance = 0.22f;

    public Level96Controller controller = null!;
    public List<Level96MadMonkey> others = [];

    /// <summary>He runs to this place plus the offset.</summary>
    public Transform moveTarget = null!;
    public Vector3 moveTargetOffset;

    /// <summary>The height of one hop, as a share of 5 units.</summary>
    public Curve jumpCurve = null!;

    /// <summary>The figure that hops.</summary>
    public SceneObject body = null!;

    /// <summary>Whether he has reached his place.</summary>
    public bool IsMoved { get; private set; }
    public BoxCollider MyCol => field ??= Get<BoxCollider>()!;

    private SimpleAnimationController Anim => body.Get<SimpleAnimationController>()!;

    public void StartMove()
    {
        StartRoutine(CoJump());
        StartRoutine(CoMove());
    }

    public void Attack(Level96Monkey monkey)
    {
        SoundManager.Instance.PlaySE("Monster1");
        monkey.level.SetInputState(false);
        Anim.PlayAnim("Attack", monkey.level.FailAndReloadLevel);
        Face(1); // where his victim is put
        monkey.Transform.Position = Transform.Position + new Vector3(2, 0, 0);
        monkey.DeadAndHide();
    }

    public void Dead()
    {
        StopAllRoutines();
        Get<MadMonkey>()!.Dead();
    }

    protected override void OnArrowHit()
    {
        // The first hit decides: arrows that still fly pass through all three.
        others.ForEach(other => other.IsDead = true);
        List<Level96MadMonkey> fallen = [this, .. others.FindAll(other => other.IsMoved)];
        fallen.ForEach(mad => mad.Dead());
        controller.Judge(fallen.Count);
    }

    private IEnumerator CoMove()
    {
        Vector3 start = Transform.Position;
        Vector3 target = moveTarget.Position + moveTargetOffset;
        float time = SecondsPerUnit * Vector3.Distance(start, target);
        Face(target.X - start.X);
        for (float t = 0; t < time;)
        {
            t += World.FrameTime;
            Transform.Position = Vector3.Lerp(start, target, MathF.Min(t / time, 1));
            yield return null;
        }

        Face(target.X - start.X - TurnBackDistance);
        Anim.PlayAnimSimple("Attack", isHandleInputState: false);
        SoundManager.Instance.PlaySE("Landing2");
        Transform.Position = target;
        IsMoved = true;
    }

    private IEnumerator CoJump()
    {
        float t = 0;
        while (true)
        {
            t = (t + World.FrameTime) % HopTime;
            body.Transform.LocalPosition = new Vector3(0, HopHeight * jumpCurve.At(t / HopTime), 0);
            yield return null;
        }
    }

    private void Face(float way) => Transform.LocalAngles = new Vector3(0, way > 0 ? 0 : 180, 0);
}
