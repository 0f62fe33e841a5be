namespace Tamsel;

/// <summary>The witch hides in one of the mirrors, and that one does not reflect Gordon. Breaking it wins only once his reflection has
/// shown it to be hers: a lucky guess finds her gone.</summary>
public sealed class Level191Controller : SceneComponent
{
    public List<IceTowerMirror> mirrors = [];

    /// <summary>Is put in the place of the mirror that breaks.</summary>
    public SceneObject brokenMirror = null!;

    /// <summary>The large witch of the ending, and how she lies in a mirror before she flies out.</summary>
    public SceneObject witch = null!;
    public Vector3 witchOffset;
    public float witchScaleRatio = 0.75f;
    public List<Sprite> crackSprites = [];

    /// <summary>The index of the crack's picture after each tap. The tap after the last one breaks the mirror.</summary>
    public List<int> crackList = [];
    public BoxCollider gordonMirroredCol = null!;

    private const float EscapeHeight = 40;

    public IceTowerMirror realMirror { get; private set; } = null!;

    private static Level Level => GameController.Instance.level;

    /// <summary>Whether the reflection has crossed this mirror, or all the others.</summary>
    public bool IsMirrorCheck(IceTowerMirror mirror) => mirror.IsMirrored || mirrors.TrueForAll(other => other == mirror || other.IsMirrored);

    public void ChangeRealMirror()
    {
        List<IceTowerMirror> others = mirrors.FindAll(mirror => mirror != realMirror);
        Util.Shuffle(others);
        realMirror = others[0];
    }

    public void Failed()
    {
        Level.SetInputState(false);
        StartRoutine(CoFailed());
    }

    public void Complete()
    {
        Level.SetInputState(false);
        StartRoutine(CoComplete());
    }

    protected override void StartStep()
    {
        realMirror = mirrors[Util.Rand(mirrors.Count)];
        mirrors.ForEach(mirror => mirror.Init(mirror == realMirror, this));
    }

    private IEnumerator CoFailed()
    {
        Level.Announce("Missed");
        yield return 0.5f;
        Level.PlaySEInList("WitchLaugh");
        realMirror.witchAnim.PlayAnimSimple("Laugh");
        yield return 1.5f;
        Level.FailAndReloadLevel();
    }

    private IEnumerator CoComplete()
    {
        Level.Announce("Escape");
        yield return 0.5f;
        SoundManager.Instance.StopBGM();
        Level.PlaySound("Freezing");
        (Transform mirror, Transform flyer) = (realMirror.Transform, witch.Transform);
        Vector3 start = mirror.Position + (witchOffset * (mirror.LocalScale.X / witchScaleRatio));
        Vector3 scale = mirror.LocalScale * witchScaleRatio;
        witch.Active = true;
        mirrors.ForEach(each => each.witch.Active = false);
        yield return GameController.Instance.CoTimeAction(1, t =>
            (flyer.Position, flyer.LocalScale) = (Vector3.Lerp(start, Vector3.Zero, MathF.Min(t, 1)), Vector3.Lerp(scale, Vector3.One, MathF.Min(t, 1))));
        Level.PlaySEInList("WitchLaugh");
        witch.GetBelow<SimpleAnimationController>()!.PlayAnimSimple("Laugh");
        yield return 1.5f;
        yield return GameController.Instance.CoTimeAction(1, t => flyer.Position = new Vector3(0, EscapeHeight * MathF.Min(t, 1), 0));
        Level.CompleteAfter("Chase");
    }
}
