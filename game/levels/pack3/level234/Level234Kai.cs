namespace Tamsel;

/// <summary>Kai with his sponge. He follows the view whenever nobody holds him, and wipes all moss near the place where he is let go,
/// or where he is rubbed to and fro.</summary>
public sealed class Level234Kai : DragAndDropOrderUnit
{
    public SceneObject world = null!;
    public SimpleAnimationController anim = null!;
    public List<NoiseDead> mosses = [];
    public float wipeDistance = 3;

    /// <summary>After wiping higher up he sinks to this height, so that he does not hide what he has uncovered.</summary>
    public float restHeight;

    private const float StrokeLength = 1.5f;
    private const int StrokesToWipe = 3;

    private readonly Strokes strokes = new();

    /// <summary>What he rests on. It stays in the middle of the view.</summary>
    private SceneObject perch = null!;

    private int strokeCount;
    private bool isRubbed;

    protected override bool IsRoaming => true;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        strokes.Begin(point);
        (strokeCount, isRubbed) = (0, false);
        this.TakeOff(anim);
        Object.Parent = world;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        if (strokes.IsTurned(point, StrokeLength) && ++strokeCount >= StrokesToWipe)
        {
            isRubbed |= Wipe();
        }

        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        Object.Parent = perch;
        bool isWiping = !level.IsPausing && Wipe();
        if (isWiping)
        {
            anim.PlayAnim("Wipe", () => anim.PlayAnim("Flying", null), isHandleInputState: true);
        }

        if (isWiping || isRubbed)
        {
            StartRoutine(CoMakeWay());
        }
    }

    protected override void StartStep()
    {
        base.StartStep();
        perch = Object.Parent!;
    }

    protected override void LateFrameStep() => perch.Transform.Position = World.Camera.Transform.Position with { Z = 0 };

    /// <summary>Returns whether there was any moss near him.</summary>
    private bool Wipe()
    {
        List<NoiseDead> near = mosses.FindAll(moss => moss.Object.Active && Vector3.Distance(moss.Transform.Position, Transform.Position) <= wipeDistance);
        if (near.Count == 0)
        {
            return false;
        }

        near.ForEach(moss => moss.Dead(1, 0, isSetInactive: true));
        mosses.RemoveAll(near.Contains);
        PlaySEInLevel("Wipe");
        return true;
    }

    private IEnumerator CoMakeWay()
    {
        yield return 0.7f;
        if (IsDragging)
        {
            yield break;
        }

        float start = Transform.Position.Y;
        yield return Tween.Over(0.25f, t => Transform.Position = Transform.Position with { Y = float.Lerp(start, MathF.Min(start, restHeight), t) });
    }
}
