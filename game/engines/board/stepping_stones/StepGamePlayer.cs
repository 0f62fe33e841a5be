using Platform.Sounds;

namespace Tamsel;

/// <summary>The hero who jumps over the stones of a <see cref="StepGameController"/>.</summary>
public sealed class StepGamePlayer : SceneComponent
{
    public StepGameController controller = null!;

    /// <summary>The height over the course of a jump, in units of <see cref="jumpRatio"/>.</summary>
    public Curve jumpCurve = new([(0, 0), (0.5f, 0.15f), (1, 0)]);

    /// <summary>His figure: a child that faces right, and is lifted and turned round.</summary>
    public Transform body = null!;

    /// <summary>The take-off and the landing.</summary>
    public List<Sound> sounds = [];

    /// <summary>His cell. During a jump it is the one he lands on.</summary>
    public Cell pos;

    /// <summary>The seconds of a jump.</summary>
    public float moveTime = 0.5f;

    /// <summary>From the place of a stone to his feet.</summary>
    public Vector3 playerOffset = new(0, 0.15f, 0);
    public float jumpRatio = 10;

    /// <summary>A jump that goes less far to a side, in units, does not turn him round.</summary>
    private const float TurnDistance = 0.1f;

    private StepGamePoint Stone => controller.GetStep(pos)!;

    public void SetPos() => Transform.Position = Stone.Transform.Position + playerOffset;

    public void Move(Cell next)
    {
        pos = next;
        StartRoutine(CoMove(Stone.Transform.Position + playerOffset));
    }

    private IEnumerator CoMove(Vector3 target)
    {
        Vector3 start = Transform.Position;
        SoundManager.Instance.PlaySE(sounds[0]);
        if (MathF.Abs(target.X - start.X) > TurnDistance)
        {
            body.LocalAngles = new Vector3(0, target.X < start.X ? 180 : 0, 0);
        }

        for (float t = 0; t < moveTime;)
        {
            t = MathF.Min(t + World.FrameTime, moveTime);
            Transform.Position = Vector3.Lerp(start, target, t / moveTime);
            body.LocalPosition = new Vector3(0, jumpCurve.At(t / moveTime) * jumpRatio, 0);
            yield return null;
        }

        body.LocalPosition = Vector3.Zero;
        SoundManager.Instance.PlaySE(sounds[1]);
        GameController.Instance.VibrationPeek();
        Stone.PlayAnimIfAny("Landed");
        if (!controller.CheckComplete())
        {
            controller.UpdateSteps();
        }
    }
}
