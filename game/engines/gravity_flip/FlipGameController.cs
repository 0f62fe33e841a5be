using Quorvik.Module;

namespace Tamsel;

/// <summary>A room that turns over with the device: its heroes fall to the ceiling and walk there. It is won when all have left by a door.
/// A scene begins with <c>use="FlipRoom"</c>, and holds solids on the layer "Floor", a <c>FlipHero</c> for each hero, and any of <c>FlipDoor</c>,
/// <c>FlipSpikes</c>, <c>FlipGem</c>, <c>FlipSwitch</c> and <c>FlipJar</c>. It announces "Tilted" for a tilt to the side, "Shut" for a gem in a closed
/// jar, and "Solved" before the banner (see <see cref="PuzzleShow"/>).</summary>
public sealed class FlipGameController : SceneComponent
{
    /// <summary>The solids that hold only while the room is upright, and only while it is upside down.</summary>
    public SceneObject colsA = null!;
    public SceneObject colsB = null!;

    public GyroController gyro = null!;

    /// <summary>All that turns over.</summary>
    public List<FlipGameUnit> units = [];

    /// <summary>The heroes, from front to back.</summary>
    public List<PhysicalDragUnit> players = [];

    /// <summary>The walls of a room that is one screen wide. They are put just outside of it.</summary>
    public SceneObject? WallL;
    public SceneObject? WallR;

    /// <summary>The acceleration, in g, from which the device counts as upside down or as tilted to a side.</summary>
    private const float Turned = 0.5f;

    private bool isInit;
    private bool isTilted;

    public bool IsCurrentFlip { get; private set; }

    /// <summary>How many gems are just showing what they do.</summary>
    internal int ShownGems { get; set; }

    /// <summary>Whether the view and the input belong to the player, and neither to a gem nor to the ending.</summary>
    internal bool IsInPlay => ShownGems == 0 && !CheckComplete();

    private static Level Level => GameController.Instance.level;

    public void Init()
    {
        if (WallL is not null && WallR is not null)
        {
            PlaceWall(WallL.Transform, -1);
            PlaceWall(WallR.Transform, 1);
        }

        units.ForEach(unit => unit.Init(this));
        SetSide(false);
    }

    /// <summary>Nobody is turned over in the air or in the hand. Who has left does not count.</summary>
    public bool EnableFlip() => players.TrueForAll(static player => HasLeft(player) || (!player.IsDragging && player.IsGround()));

    public void FlipWorld(bool isFlip)
    {
        if (isFlip != IsCurrentFlip && EnableFlip())
        {
            GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Pop);
            SetSide(isFlip);
        }
    }

    /// <summary>Whether every hero has left. Mere things that turn over never do.</summary>
    public bool CheckComplete() => units.TrueForAll(static unit => unit.IsGoaled || unit.player is null);

    /// <summary>Of heroes who stand in each other, a press takes only the front one whom it hits, or else the nearest.</summary>
    internal bool IsMeant(PhysicalDragUnit hero)
    {
        List<PhysicalDragUnit> touched = players.FindAll(player => !HasLeft(player) && GameController.Instance.IsTouchDown(player.touchCol!));
        return hero == (touched.Find(player => player.col.Contains(Level.TouchPosition()))
            ?? touched.MinBy(player => MathF.Abs(player.Transform.Position.X - player.touchPosition().X)));
    }

    protected override void FrameStep()
    {
        if (!isInit)
        {
            isInit = true;
            Init();
        }

        World.Device.Hand.CanStayOver = !Level.IsFinished && !CheckComplete();
        if (Level.disableInput)
        {
            return;
        }

        Vector3 pull = gyro.Acceleration;
        FlipWorld(pull.Y > (IsCurrentFlip ? 0 : Turned));
        (bool wasTilted, isTilted) = (isTilted, MathF.Abs(pull.X) > Turned);
        if (isTilted && !wasTilted && !IsCurrentFlip)
        {
            Level.Announce("Tilted");
        }
    }

    protected override void DisableStep() => World.Device.Hand.StopStayingOver();

    private static bool HasLeft(PhysicalDragUnit player) => player.flipGameUnit is { IsFinished: true };

    private static void PlaceWall(Transform wall, int side) =>
        wall.Position = new Vector3(side * (Level.ScreenBounds().Max.X + (wall.LocalScale.X / 2)), wall.Position.Y, 0);

    private void SetSide(bool isFlip)
    {
        IsCurrentFlip = isFlip;
        (colsA.Active, colsB.Active) = (!isFlip, isFlip);
        foreach (FlipGameUnit unit in units.Where(unit => !unit.IsFinished))
        {
            unit.Flip(isFlip);
        }
    }
}
