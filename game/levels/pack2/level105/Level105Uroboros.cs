using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>A serpent made of the bodies below its object, with the head at the right end. When its tail is let go at its head, it eats itself.</summary>
public class Level105Uroboros : SceneComponent
{
    private const float DemonOpacity = 0.65f;
    private const float PullTime = 0.3f;
    private const float SwallowTime = 0.2f;
    private const int PointsPerBend = 4;
    private const int Headline = 94;

    public List<SceneObject> demons = [];

    /// <summary>The body up to the last node but one, and the tail from there on.</summary>
    public LineRenderer lineRenderer = null!;
    public LineRenderer lineTail = null!;

    /// <summary>The head, with its pictures below it.</summary>
    public BoxCollider headCol = null!;
    public BoxCollider tailCol = null!;

    /// <summary>Plays "Eat".</summary>
    public SimpleAnimationController anim = null!;
    public Sound eatSound = null!;

    /// <summary>The burst that each bite shows at the mouth.</summary>
    public SceneObject particleTemplate = null!;
    public Transform mousePos = null!;

    /// <summary>From the head to the tail.</summary>
    private List<RopeNode> nodes = [];

    private static Level level => GameController.Instance.level;

    protected override void StartStep()
    {
        foreach (SpriteRenderer picture in demons.SelectMany(demon => demon.GetAllBelow<SpriteRenderer>(hiddenToo: true)))
        {
            picture["_MixOpacity"] = DemonOpacity;
        }

        nodes = RopeNode.Below(Object, place => place.X);
    }

    protected override void FrameStep()
    {
        UpdateLines();
        if (!level.disableInput && InputManager.Instance.State == InputManager.TouchState.Up && headCol.Bounds.Overlaps(tailCol.Bounds))
        {
            StartRoutine(CoEating());
        }
    }

    /// <summary>The body's corners are rounded, from the middle of one link to the middle of the next.</summary>
    protected virtual void UpdateLines()
    {
        lineRenderer.SetPoints();
        lineTail.SetPoints();
        if (nodes.Count < 2)
        {
            return;
        }

        lineRenderer.Points.Add(nodes[0].Position);
        for (int i = 1; i < nodes.Count - 1; i++)
        {
            Vector3 corner = nodes[i].Position;
            (Vector3 from, Vector3 to) = ((nodes[i - 1].Position + corner) / 2, (corner + nodes[i + 1].Position) / 2);
            for (float k = 1; k <= PointsPerBend; k++)
            {
                float t = k / PointsPerBend;
                lineRenderer.Points.Add(Vector3.Lerp(Vector3.Lerp(from, corner, t), Vector3.Lerp(corner, to, t), t));
            }
        }

        lineTail.SetPoints(lineRenderer.Points[^1], nodes[^1].Position);
    }

    private IEnumerator CoEating()
    {
        level.SetInputState(false);
        level.Announce("Bitten");
        anim.PlayAnimSimple("Eat", isHandleInputState: false);
        do
        {
            GameController.Instance.ShowParticle(particleTemplate, mousePos.Position);
            yield return CoPull(nodes[^1].rb, nodes[^2].rb);
            nodes[^1].joint?.Enabled = false;
            nodes[^1].rb.Object.Active = false;
            nodes.RemoveAt(nodes.Count - 1);
            GameController.Instance.SoundAndVibration(eatSound, Vibration.Mode.Peek);
            yield return SwallowTime;
        }
        while (nodes.Count > 2);

        nodes.RemoveAt(1);
        List<SpriteRenderer> head = headCol.Object.GetAllBelow<SpriteRenderer>(hiddenToo: true);
        yield return GameController.Instance.CoTimeAction(1, t => head.ForEach(picture => picture.Color = new Color(1, 1, 1, 1 - t)));
        level.EndAfter("Cured", () => level.CompleteDark(Headline));
        Object.Active = false;
    }

    /// <summary>Draws the last two nodes into the head; the rest of the chain follows by its hinges.</summary>
    private IEnumerator CoPull(Body last, Body next)
    {
        last.Type = next.Type = BodyType.Kinematic;
        (last.Velocity, next.Velocity, last.Spin, next.Spin) = (default, default, 0, 0);
        (Vector3 lastFrom, Vector3 nextFrom) = (last.Transform.Position, next.Transform.Position);
        return GameController.Instance.CoTimeAction(PullTime, t =>
        {
            last.Transform.Position = Vector3.Lerp(lastFrom, headCol.Transform.Position, t);
            next.Transform.Position = Vector3.Lerp(nextFrom, headCol.Transform.Position, t);
        });
    }
}
