namespace Tamsel;

/// <summary>Kai with his sponge. He follows the view until he is first picked up, and wipes all moss near the place where he is let go.</summary>
public sealed class Level234Kai : DragAndDropOrderUnit
{
    public SceneObject world = null!;
    public SimpleAnimationController anim = null!;
    public List<NoiseDead> mosses = [];
    public float wipeDistance = 3;

    /// <summary>After wiping higher up he sinks to this height, so that he does not hide what he has uncovered.</summary>
    public float restHeight;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        this.TakeOff(anim);
        Object.Parent = world;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Roam(point, offset);
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        List<NoiseDead> near = mosses.FindAll(moss => moss.Object.Active && Vector3.Distance(moss.Transform.Position, Transform.Position) <= wipeDistance);
        if (near.Count > 0 && !level.IsPausing)
        {
            near.ForEach(moss => moss.Dead(1, 0, isSetInactive: true));
            PlaySEInLevel("Wipe");
            anim.PlayAnim("Wipe", () => anim.PlayAnim("Flying", null), isHandleInputState: true);
            StartRoutine(CoMakeWay());
        }
    }

    private IEnumerator CoMakeWay()
    {
        yield return 0.7f;
        Vector3 start = Transform.Position;
        yield return Tween.Over(0.25f, t => Transform.Position = Vector3.Lerp(start, start with { Y = MathF.Min(start.Y, restHeight) }, t));
    }
}
