using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The chart on which a finger draws the route of one ship at a time. Whenever a route ends, all ships sail the last one drawn for
/// them, at the pace at which it was drawn. Land is in the layer Floor, and the goal has the tag Finish too.</summary>
public sealed class Level128DrawingBoard : SceneComponent
{
    /// <summary>Whether a voyage that goes wrong fails the level, instead of starting over.</summary>
    public bool IsFailedAndReloadLevel;

    public List<Level128Ship> ships = [];
    public List<Level128Vortex> vortices = [];

    /// <summary>One more vortex, in star mode.</summary>
    public Level128Vortex? starVortex;

    /// <summary>The size of the chart around the board's place, in pixels.</summary>
    public int width = 1300;
    public int height = 1800;

    /// <summary>The width of a route, in pixels. All of it must lie on the chart.</summary>
    public int brushSize = 30;

    /// <summary>A route grows only when the finger enters another square of so many pixels.</summary>
    public int checkGridSize = 50;

    /// <summary>The seconds between two points of a route.</summary>
    public float RecordInterval = 0.1f;

    public int MaxRecordNum = 600;
    public Sound startSound = null!;
    public Sound swallowSound = null!;

    /// <summary>The marker under the finger.</summary>
    public SceneObject brushTip = null!;

    /// <summary>Shows how a route is drawn, until the first one is.</summary>
    public SceneObject? lesson;

    /// <summary>Where a route ends that has touched the goal.</summary>
    public Transform goalPos = null!;

    private const float PixelsPerUnit = 100;
    private const int DrawingOrder = 30;
    private const int SailingOrder = -10;

    private Level128Ship? selectedShip;
    private (int X, int Y) lastPoint;
    private Vector3 lastTouchPoint;
    private float recordTime;
    private bool isStarInit;

    /// <summary>Whether the player's route reaches the goal. That holds until it is drawn anew.</summary>
    public bool IsGoaled { get; private set; }

    public bool isPlaying { get; private set; }

    private static Level Level => GameController.Instance.level;

    /// <summary>Starts over once the last ship has stopped.</summary>
    public void FinishVoyage()
    {
        if (!ships.Exists(ship => ship.IsPlaying))
        {
            Reset();
        }
    }

    /// <summary>Stops all ships where they are, so that none spoils a voyage that is decided.</summary>
    public void DropAnchors() => ships.ForEach(ship => ship.StopAllRoutines());

    /// <summary>Everything goes back to its start, and the routes stay, faded.</summary>
    public void Reset()
    {
        if (IsFailedAndReloadLevel)
        {
            DropAnchors();
            Level.FailAndReloadLevel();
            return;
        }

        vortices.ForEach(vortex => vortex.Reset());
        ships.ForEach(ship => ship.Reset());
        UpdateCanvas(isAlphaLine: true);
        Level.SetInputState(true);
        isPlaying = false;
    }

    protected override void StartStep() => brushTip.Active = false;

    protected override void FrameStep()
    {
        if (!isStarInit && Level.IsStarMode && starVortex is not null)
        {
            vortices.Add(starVortex);
        }

        isStarInit = true;
        if (isPlaying || Level.disableInput)
        {
            return;
        }

        InputManager input = InputManager.Instance;
        Vector3 point = input.WorldTouchPosition with { Z = 0 };
        if (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject())
        {
            StartDrawing(point);
        }
        else if (selectedShip is not null && (!input.IsTouching || !Extend(selectedShip, point)))
        {
            EndDrawing(selectedShip);
        }

        if (selectedShip is not null)
        {
            Record(selectedShip);
        }
    }

    private (int X, int Y) PointToPixel(Vector3 point)
    {
        Vector3 corner = Transform.Position - (new Vector3(width, height, 0) / (2 * PixelsPerUnit));
        Vector3 pixel = (point - corner) * PixelsPerUnit;
        return ((int)pixel.X, (int)pixel.Y);
    }

    private void StartDrawing(Vector3 point)
    {
        if (ships.FindLast(ship => ship.drawStartCol.Bounds.Contains(point)) is not { } touched)
        {
            SoundManager.Instance.PlaySE("Denied");
            Level.Announce("Astray");
            return;
        }

        selectedShip = touched;
        lesson?.Active = false;
        IsGoaled &= !touched.IsPlayer;
        brushTip.Active = true;
        brushTip.Transform.Position = point;
        brushTip.Transform.LocalScale = new Vector3(touched.brushTipSize);
        brushTip.GetBelow<SpriteRenderer>()!.Color = touched.lineColor;
        touched.lines.Points.Clear();
        touched.ShowRoute(touched.lineColor, DrawingOrder);
        Draw(touched, point);
        touched.Path = [point];
        recordTime = 0;
    }

    /// <summary>Leads the route on to the finger. Returns false if it has met land, the goal or the edge of the chart.</summary>
    private bool Extend(Level128Ship ship, Vector3 point)
    {
        brushTip.Transform.Position = point;
        (int x, int y) = PointToPixel(point);
        if (x / checkGridSize == lastPoint.X / checkGridSize && y / checkGridSize == lastPoint.Y / checkGridSize)
        {
            return true;
        }

        Vector3 way = point - lastTouchPoint;
        float radius = ship.brushTipSize >= 1 ? ship.brushTipSize / 2 : 0;
        if (World.CircleRay(lastTouchPoint, new Vector2(way.X, way.Y), way.Length(), radius, "Floor") is not { } land)
        {
            return Draw(ship, point);
        }

        if (ship.IsPlayer && land.Collider.Object.Tag == "Finish")
        {
            IsGoaled = true;
            Draw(ship, goalPos.Position);
        }
        else
        {
            Level.Announce("Aground");
        }

        return false;
    }

    /// <summary>Makes the point the end of the route. Returns whether it lies on the chart.</summary>
    private bool Draw(Level128Ship ship, Vector3 point)
    {
        (lastTouchPoint, lastPoint) = (point, PointToPixel(point));
        ship.lines.Points.Add(point);
        (int left, int bottom) = (lastPoint.X - (brushSize / 2), lastPoint.Y - (brushSize / 2));
        return left >= 0 && bottom >= 0 && left + brushSize < width && bottom + brushSize < height;
    }

    private void Record(Level128Ship ship)
    {
        recordTime += World.FrameTime;
        if (recordTime < RecordInterval)
        {
            return;
        }

        recordTime -= RecordInterval;
        ship.Path.Add(lastTouchPoint);
        if (ship.Path.Count >= MaxRecordNum - 1)
        {
            EndDrawing(ship);
        }
    }

    private void EndDrawing(Level128Ship ship)
    {
        brushTip.Active = false;
        UpdateCanvas(isAlphaLine: false);
        ship.Path.Add(lastTouchPoint);
        selectedShip = null;
        isPlaying = true;
        StartVoyage();
    }

    private void StartVoyage()
    {
        Level.SetInputState(false);
        if (IsGoaled)
        {
            SoundManager.Instance.PlaySE("Solved");
        }
        else
        {
            SoundManager.Instance.PlaySE(startSound);
        }

        vortices.ForEach(vortex => vortex.StartActive());
        ships.ForEach(ship => ship.StartVoyage());
    }

    private void UpdateCanvas(bool isAlphaLine) =>
        ships.ForEach(ship => ship.ShowRoute(isAlphaLine ? ship.lineAlphaColor : ship.lineColor, isAlphaLine ? DrawingOrder : SailingOrder));
}
