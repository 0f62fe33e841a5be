using Quorvik.Module;

namespace Tamsel;

/// <summary>The heap of daisies on the coffin. Each shake throws one of them to the floor, from the top down.</summary>
public sealed class Level156Flowers : SceneComponent
{
    private const float FlightTime = 0.45f;
    private const float FlightHeight = 3;

    public GyroController gyro = null!;
    public Level156CoffinTop coffinTop = null!;

    /// <summary>Where they land.</summary>
    public List<BoxCollider> floors = [];

    /// <summary>Turns an even chance into a share of a floor's width. The second floor mirrors it.</summary>
    public Curve scatterCurve = null!;

    private List<SpriteRenderer> flowers = [];
    private int numFlowers;
    private int index;

    public bool isFinished { get; private set; }

    protected override void StartStep()
    {
        flowers = Object.GetAllBelow<SpriteRenderer>();
        Util.Shuffle(flowers);
        flowers = [.. flowers.OrderByDescending(flower => flower.Order)];
        numFlowers = flowers.Count;
    }

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        if (level.IsPausing || !gyro.UpdateShakeCount(isFirstTime: false))
        {
            return;
        }

        if (isFinished)
        {
            if (coffinTop.IsOpened && !level.disableInput)
            {
                level.Announce("Rocked");
            }

            return;
        }

        int k = Util.Rand(floors.Count);
        Bounds floor = floors[k].Bounds;
        float share = scatterCurve.At(Util.RandF(1));
        Vector3 place = new(float.Lerp(floor.Min.X, floor.Max.X, k == 1 ? 1 - share : share), Util.RandF(floor.Min.Y, floor.Max.Y), 0);
        StartRoutine(CoThrow(flowers[index], place, index));
        if (++index == numFlowers)
        {
            isFinished = true;
            GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Pop);
            coffinTop.StartDragMode();
        }
    }

    /// <summary>The flower leaves the heap, so that it does not wobble with it any more.</summary>
    private IEnumerator CoThrow(SpriteRenderer flower, Vector3 place, int order)
    {
        SoundManager.Instance.PlaySE("Pluck");
        flower.Object.Parent = Object.Parent;
        Vector3 start = flower.Transform.Position;
        yield return GameController.Instance.CoTimeAction(FlightTime, t =>
            flower.Transform.Position = Vector3.Lerp(start, place, MathF.Min(t, 1)) + (Vector3.UnitY * (4 * FlightHeight * t * MathF.Max(1 - t, 0))));
        flower.Order = order;
    }
}
