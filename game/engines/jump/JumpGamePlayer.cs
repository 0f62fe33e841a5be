using Platform.Sounds;

namespace Tamsel;

/// <summary>
/// The hero of the jump game. A <see cref="JumpGameButton"/> sends him straight up, and he falls until a collider of the layer "Floor" is under
/// him. He wins on the goal <see cref="JumpGamePlatform"/> once the door is open.
/// <para>All that scrolls lies below <see cref="defaultParent"/>, so patrols walk by local positions. He may begin as the child of a platform.
/// There must be a floor below every place he can reach: water is a floor inside one of <see cref="colFailed"/>. He has the state "Jump".</para>
/// <para>He announces "Unlocked", "Failed" and "Solved" (see <see cref="PuzzleShow"/>).</para>
/// </summary>
public sealed class JumpGamePlayer : SceneComponent
{
    public SimpleAnimationController anim = null!;
    public float jumpHeight;

    /// <summary>The seconds for which he follows <see cref="jumpCurve"/>.</summary>
    public float jumpTime;

    /// <summary>The share of <see cref="jumpHeight"/> over the share of <see cref="jumpTime"/>.</summary>
    public Curve jumpCurve = null!;

    /// <summary>Units a second at the start of a fall. It grows by <see cref="fallUpVal"/> each frame, up to ten times as much.</summary>
    public float fallSpeed = 5;
    public float fallUpVal = 1.02f;

    /// <summary>The world that scrolls, and his parent in the air.</summary>
    public SceneObject defaultParent = null!;

    /// <summary>What the view keeps in its middle.</summary>
    public Transform scrollTarget = null!;
    public bool IsScrollX;

    /// <summary>Whether the view follows during jumps too.</summary>
    public bool IsScrollAlways;
    public bool IsDoorLocked;

    /// <summary>A landing in this box takes the key, and <see cref="doorDead"/> dissolves.</summary>
    public BoxCollider? keyCol;
    public NoiseDead? doorDead;

    /// <summary>Whether the ending waits until the view has reached the goal.</summary>
    public bool ScrollAndComplete;

    /// <summary>A bird with a <see cref="NoiseDead"/>, who flies from the first of <see cref="kaiPositions"/> to the second in the ending.</summary>
    public SceneObject? kai;
    public SimpleAnimationController? kaiAnim;
    public List<Transform> kaiPositions = [];
    public Sound? FlyingSound;
    public Sound? birdSound;

    /// <summary>A landing in one of these boxes fails the level.</summary>
    public List<BoxCollider> colFailed = [];

    private bool isFailed;

    public bool IsJumping { get; private set; }

    public bool IsGoaled { get; private set; }

    protected override string? Mistake =>
        IsDoorLocked && (keyCol is null || doorDead is null) ? $"{Object} needs keyCol and doorDead for a locked door"
        : kai is not null && (kaiAnim is null || kaiPositions.Count < 2 || FlyingSound is null || birdSound is null) ? $"{Object} lacks a part of Kai's flight"
        : null;

    private static Level Level => GameController.Instance.level;

    private JumpGamePlatform? Carrier => Object.Parent?.Get<JumpGamePlatform>();

    public void Jump()
    {
        if (!IsGoaled && !IsJumping)
        {
            StartRoutine(CoJump());
        }
    }

    public void Complete() => StartRoutine(CoComplete());

    protected override void StartStep() => Carrier?.OnPlayer();

    protected override void FrameStep()
    {
        if (!IsJumping || IsScrollAlways)
        {
            Scroll();
        }
    }

    /// <summary>Moves the world a little towards its aim, and returns how far away that was.</summary>
    private float Scroll()
    {
        Vector3 target = defaultParent.Transform.ToLocal(scrollTarget.Position);
        Vector3 way = new Vector3(IsScrollX ? -target.X : 0, -MathF.Max(target.Y, 0), 0) - defaultParent.Transform.Position;
        defaultParent.Transform.Position += way * Math.Clamp(World.FrameTime, 0, 1);
        return way.Length();
    }

    private IEnumerator CoJump()
    {
        IsJumping = true;
        Level.SetInputState(false);
        SoundManager.Instance.PlaySE("Bound");
        anim.PlayAnim("Jump", null);
        Carrier?.OffPlayer();
        Object.Parent = defaultParent;
        Vector3 start = Transform.LocalPosition;
        yield return GameController.Instance.CoTimeAction(jumpTime, t =>
            Transform.LocalPosition = start + (Vector3.UnitY * jumpCurve.At(MathF.Min(t, 1)) * jumpHeight));
        yield return CoFall();
    }

    private IEnumerator CoFall()
    {
        for (float speed = fallSpeed; ; speed = MathF.Min(speed * World.Growth(fallUpVal), 10 * fallSpeed))
        {
            Transform.LocalPosition -= Vector3.UnitY * speed * World.FrameTime;
            if (CheckStand())
            {
                break;
            }

            yield return null;
        }

        Level.SetInputState(!IsGoaled && !isFailed);
        IsJumping = false;
    }

    /// <summary>Lands him if there is a floor just below his feet.</summary>
    private bool CheckStand()
    {
        if (World.Ray(Transform.Position, -Vector2.UnitY, 1, "Floor") is not { } floor
            || World.Ray(Transform.Position + Vector3.UnitY, -Vector2.UnitY, 2, "Floor") is not { } top)
        {
            return false;
        }

        Transform.Position = top.Point with { Z = 0 };
        anim.PlayDefault();
        Object.Parent = floor.Collider.Object;
        SoundManager.Instance.PlaySE("Landing2");
        Carrier?.OnPlayer();
        if (Carrier?.type == JumpGamePlatform.Goal && !IsDoorLocked)
        {
            IsGoaled = true;
            StartRoutine(ScrollAndComplete ? CoScrollToGoal() : CoComplete());
        }

        if (IsDoorLocked && keyCol!.Bounds.Contains(Transform.Position))
        {
            IsDoorLocked = keyCol.Object.Active = false;
            doorDead!.Dead(0.5f, 0, isSetInactive: true);
            SoundManager.Instance.PlaySE("Solved2");
            Level.Announce("Unlocked");
        }

        CheckFailed();
        return true;
    }

    private void CheckFailed()
    {
        if (!isFailed && colFailed.Exists(box => box.Bounds.Contains(Transform.Position)))
        {
            isFailed = true;
            Level.FailAfter("Failed");
        }
    }

    private IEnumerator CoScrollToGoal()
    {
        Level.SetInputState(false);
        while (Scroll() > 1)
        {
            yield return null;
        }

        Complete();
    }

    private IEnumerator CoComplete()
    {
        Level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        Get<NoiseDead>()?.Dead(0.5f, 0, isSetInactive: false);
        SoundManager.Instance.PlaySE("Solved2");
        yield return 0.2f;
        if (kai is not null)
        {
            (Vector3 from, Vector3 to) = (kaiPositions[0].LocalPosition, kaiPositions[1].LocalPosition);
            kai.Active = true;
            kaiAnim!.PlayAnim("Flying", null);
            SoundManager.Instance.PlaySE(FlyingSound!);
            yield return GameController.Instance.CoTimeAction(2, t => kai.Transform.LocalPosition = Vector3.Lerp(from, to, MathF.Min(t, 1)));
            kai.Get<NoiseDead>()!.Dead(0.5f, 0, isSetInactive: true);
            SoundManager.Instance.PlaySE(birdSound!);
            yield return 0.2f;
        }

        Level.CompleteAfter("Solved");
    }
}
