namespace Tamsel;

/// <summary>Pepe, who hops up the finished stairs while Kai flies past. He needs a <see cref="NoiseDead"/> and the state "Hop".</summary>
public sealed class TetrisGamePepe : SceneComponent
{
    /// <summary>The height and the width of a step, and how many there are.</summary>
    public float stepHeight = 1.5f;
    public float moveX = 1.5f;
    public int moveCount;

    /// <summary>What a hop adds to his height.</summary>
    public Curve jumpCurve = new([(0, 0)]);
    public SceneObject kai = null!;
    public SimpleAnimationController kaiAnim = null!;
    public Transform kaiStartPos = null!;
    public Transform kaiEndPos = null!;
    public float kaiMoveTime;
    public float kaiDelayTime;

    private const float HopTime = 0.3f;

    private static Level level => GameController.Instance.level;

    public IEnumerator CoFinish()
    {
        StartRoutine(CoKaiFinish());
        Get<ClipPlayer>()!.Play("Hop");
        for (int i = 0; i < moveCount; i++)
        {
            yield return CoHop(new Vector3(moveX, stepHeight, 0), HopTime);
        }

        yield return CoHop(new Vector3(2 * moveX, 0, 0), 2 * HopTime);
    }

    private IEnumerator CoHop(Vector3 way, float time)
    {
        Vector3 start = Transform.LocalPosition;
        level.PlaySound("Switch");
        yield return GameController.Instance.CoTimeAction(time, t =>
            Transform.LocalPosition = start + (way * Math.Clamp(t, 0, 1)) + (Vector3.UnitY * jumpCurve.At(t)));
        Transform.LocalPosition = start + way;
    }

    private IEnumerator CoKaiFinish()
    {
        kai.Parent = Object.Parent;
        kaiAnim.PlayAnimSimple("Flying", isHandleInputState: false);
        kai.Transform.Position = kaiStartPos.Position;
        yield return kaiDelayTime;
        level.PlaySEInList("Bird");
        level.PlaySEInList("BirdVoice");
        yield return GameController.Instance.CoMove(kai.Transform, kaiEndPos.Position, kaiMoveTime);
        yield return GameController.Instance.CoMove(kai.Transform, kaiEndPos.Position + new Vector3(5, 0, 0), 1);
        kai.Active = false;
    }
}
