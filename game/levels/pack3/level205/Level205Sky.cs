namespace Tamsel;

/// <summary>The sky behind the windows. A drag that begins on a star in a window draws a line, and any other drag turns the sky.</summary>
public sealed class Level205Sky : LineDrawer
{
    /// <summary>The degrees by which the sky turns for each unit of a drag.</summary>
    private const float rotateRatio = 4;
    private const int LastStarId = 4;

    public Transform sky = null!;
    public SpriteRenderer skySprite = null!;
    public Color DayColor;
    public List<BoxCollider> windowCols = [];
    public Level205Controller controller = null!;

    /// <summary>The points on the witch, where a line may end but not begin. Each is reached anywhere in its <see cref="BoxCollider"/>.</summary>
    public List<LineSnapPoint> additionalSnapPoints = [];

    private Vector3 lastPoint;
    private bool isDrawingLine;
    private bool isRotate;

    public override void Init(Level level)
    {
        base.Init(level);
        snapPoints.AddRange(additionalSnapPoints);
    }

    public void UpdateSnapPoints()
    {
        foreach (LineSnapPoint star in snapPoints.Where(snap => snap.id <= LastStarId))
        {
            star.IsActive = windowCols.Exists(window => window.Bounds.Contains(star.Transform.Position));
        }
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        UpdateSnapPoints();
        List<LineSnapPoint> ends = additionalSnapPoints.FindAll(end => end.IsActive);
        ends.ForEach(end => end.IsActive = false);
        base.StartDrag(point, offset);
        ends.ForEach(end => end.IsActive = true);
        (lastPoint, isDrawingLine) = (point, points.Count > 0);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (!isDrawingLine)
        {
            Turn(point);
            return false;
        }

        LineSnapPoint? end = additionalSnapPoints.Find(spot => spot.IsActive && spot.Get<BoxCollider>()!.Contains(point));
        point = end?.Transform.Position ?? point;
        int corners = points.Count;
        bool isOver = base.UpdateDrag(point, offset);
        if (points.Count > corners && controller.CheckAnswer(currentSnapPoints))
        {
            ClearLine();
            isDrawingLine = false;
            return true;
        }

        return isOver;
    }

    public override void EndDrag()
    {
        if (isDrawingLine && !level.IsFinished)
        {
            base.EndDrag();
        }
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        skySprite.SetColor("_Color1", DayColor);
        (skySprite["_Step"], skySprite["_Size"]) = (80, 0.0015f);
    }

    private void Turn(Vector3 point)
    {
        float dx = point.X - lastPoint.X;
        if (dx == 0)
        {
            return;
        }

        sky.LocalAngles -= new Vector3(0, 0, dx * rotateRatio);
        lastPoint = point;
        if (!isRotate)
        {
            GameController.Instance.VibrationPop();
            isRotate = true;
        }
    }
}
