using Platform.Sounds;

namespace Tamsel;

/// <summary>Whoever looks out of one tree: a mad monkey, one with the star, or Pepe. Arrows count only while he is out.</summary>
public sealed class Level100TreeMonkey : ArrowTarget
{
    private const float timeToShow = 0.2f;
    private const float timeLeafShake = 0.3f;
    private const float ShakeDistance = 0.02f;
    private const int FoundStarOrder = 100;

    public Level100Controller controller = null!;

    /// <summary>The leaves that shake before he comes out.</summary>
    public SceneObject targetLeaf = null!;
    public Sound madSound = null!;

    /// <summary>His local position when he hides, and when he is out.</summary>
    public Vector3 startPos = new(0, 3, 0);
    public Vector3 endPos;
    public Star star = null!;

    /// <summary>The friend's face when he is hit.</summary>
    public SceneObject soreFace = null!;

    private Vector3 leafPos;
    private bool isMonkey;
    private bool hasStar;

    /// <summary>Whether the tree is taken. After a hit it stays so.</summary>
    public bool IsShowing { get; private set; }

    private SpriteRenderer sr => field ??= Get<SpriteRenderer>()!;

    /// <param name="isMonkey">Whether it is the friend.</param>
    /// <param name="sprite">His picture.</param>
    /// <param name="time">The seconds for which he stays out.</param>
    public void StartShowing(bool isMonkey, Sprite sprite, float time)
    {
        // The tree may be taken, or its last monkey hit: the new one begins afresh.
        Retire();
        Get<MadMonkey>()!.StopAllRoutines();
        sr.Enabled = false;
        hp = 1;
        hasStar = false;
        star.Object.Active = false;
        star.SetOrder(sr.Order - 1);
        this.isMonkey = isMonkey;
        sr.Sprite = sprite;
        StartRoutine(CoShowing(time));
    }

    public void SetStar() => star.Object.Active = hasStar = GameController.Instance.level.IsStarMode;

    /// <summary>Ends an appearance at once, unless he has been hit already.</summary>
    public void Retire()
    {
        StopAllRoutines();
        if (!IsDead)
        {
            Hide();
        }
    }

    protected override void StartStep()
    {
        leafPos = targetLeaf.Transform.Position;
        Hide();
    }

    protected override void OnArrowHit()
    {
        StopAllRoutines();
        if (hasStar)
        {
            controller.RetireAll();
            star.SetOrder(FoundStarOrder);
            star.StartAction(0, null);
        }
        else if (isMonkey)
        {
            soreFace.Active = true;
            controller.RetireAll();
            GameController.Instance.level.Announce("Friend");
            GameController.Instance.level.FailAndReloadLevel();
        }
        else
        {
            controller.RemoveMadMonkey();
            Get<MadMonkey>()!.Dead();
            SoundManager.Instance.PlaySE("Monster2");
        }
    }

    private static float Jitter() => Util.RandF(-ShakeDistance, ShakeDistance);

    private IEnumerator CoShowing(float showTime)
    {
        IsShowing = true;
        if (!isMonkey)
        {
            SoundManager.Instance.PlaySE(madSound);
        }

        Transform.LocalPosition = startPos;
        targetLeaf.Get<ClipPlayer>()?.Play("Rustle");
        for (float t = 0; t < timeLeafShake; t += World.FrameTime)
        {
            targetLeaf.Transform.Position = leafPos + new Vector3(Jitter(), Jitter(), 0);
            yield return null;
            yield return null;
        }

        targetLeaf.Transform.Position = leafPos;
        sr.Enabled = true;
        sr.Color = new Color(1, 1, 1, 1);
        IsDead = false;
        yield return CoSlide(startPos, endPos);
        yield return showTime;
        yield return CoSlide(endPos, startPos);
        Hide();
    }

    private IEnumerator CoSlide(Vector3 from, Vector3 to) =>
        GameController.Instance.CoTimeAction(timeToShow, share => Transform.LocalPosition = Vector3.Lerp(from, to, share));

    private void Hide()
    {
        Transform.LocalPosition = startPos;
        star.Object.Active = false;
        IsDead = true;
        sr.Enabled = false;
        IsShowing = false;
    }
}
