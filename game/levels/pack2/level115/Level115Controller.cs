using Quorvik.Module;

namespace Tamsel;

/// <summary>A heap of keys, the <see cref="Level115Key"/>s below it, of which one fits the door. In star mode two halves of a key lie among them.
/// The scene answers "WrongKey" and "DoorOpens".</summary>
public sealed class Level115Controller : SceneComponent
{
    /// <summary>The keyhole.</summary>
    public BoxCollider targetCol = null!;

    /// <summary>Where the right key lies in the lock.</summary>
    public Vector2 answerPos;

    public SimpleAnimationController doorAnim = null!;
    public Star star = null!;

    /// <summary>The flash where the halves join.</summary>
    public SceneObject starEffect = null!;

    /// <summary>The height to which a key falls that is let go above it.</summary>
    public float floorY;

    private const float JoinDistance = 0.2f;

    private readonly List<Level115Key> starKeys = [];
    private List<Level115Key> keys = [];
    private bool isInit;

    private static Level level => GameController.Instance.level;

    /// <summary>Lays a key on top of the heap; the others keep their order.</summary>
    public void SortKeys(Level115Key top)
    {
        foreach ((int order, Level115Key key) in keys.OrderBy(key => key.sr.Order).Index())
        {
            key.sr.Order = order;
        }

        top.sr.Order = keys.Count + 1;
    }

    public void Complete(Level115Key key)
    {
        SoundManager.Instance.StopBGM();
        level.SetInputState(false);
        StartRoutine(CoComplete(key));
    }

    /// <summary>Joins the halves if they meet, and tells whether they do.</summary>
    public bool CheckFindStar()
    {
        bool meet = Vector3.Distance(starKeys[0].starPoint!.Position, starKeys[1].starPoint!.Position) <= JoinDistance;
        if (meet)
        {
            StartRoutine(CoFindStar());
        }

        return meet;
    }

    protected override void FrameStep()
    {
        if (!isInit)
        {
            isInit = true;
            Init();
        }
    }

    private void Init()
    {
        keys = Object.GetAllBelow<Level115Key>();
        foreach (Level115Key half in keys.FindAll(key => key.IsStarKey))
        {
            if (level.IsStarMode)
            {
                starKeys.Add(half);
            }
            else
            {
                half.Object.Active = false;
                keys.Remove(half);
            }
        }

        keys.ForEach(key => key.InitKey(this));
    }

    private IEnumerator CoComplete(Level115Key key)
    {
        GameController.Instance.SoundAndVibration("Switch2", Vibration.Mode.Nope);
        yield return 0.5f;
        level.PlaySound("Solved");
        doorAnim.PlayAnimSimple("Open");
        level.Announce("DoorOpens");
        yield return GameController.Instance.CoTimeAction(1, t => key.sr.Color = Faded(t));
        yield return 1f;
        level.Complete();
    }

    private IEnumerator CoFindStar()
    {
        GameController game = GameController.Instance;
        level.SetInputState(false);
        game.SoundAndVibration("Switch3", Vibration.Mode.Peek);
        Vector3 joint = starKeys[0].starPoint!.Position;
        Transform second = starKeys[1].Transform;
        (Vector3 from, Vector3 way) = (second.Position, joint - starKeys[1].starPoint!.Position);
        yield return game.CoTimeAction(0.2f, t => second.Position = from + (way * float.Min(t, 1)));

        starEffect.Active = true;
        starEffect.Transform.Position = joint;
        SpriteRenderer flash = starEffect.GetBelow<SpriteRenderer>()!;
        yield return game.CoTimeAction(0.5f, t =>
        {
            starEffect.Transform.LocalScale = new Vector3(float.Lerp(1, 1.5f, float.Min(t, 1)));
            flash.Color = Faded(t);
        });

        starEffect.Active = false;
        star.Object.Active = true;
        star.Transform.Position = joint;
        star.SetOrder(101);
        yield return null;
        star.Transform.Rotation = Quaternion.Identity;
        star.StartAction(0, null);
    }

    private static Color Faded(float share) => new(1, 1, 1, 1 - float.Min(share, 1));
}
