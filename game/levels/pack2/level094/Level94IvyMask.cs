namespace Tamsel;

/// <summary>Ivy that a finger rubs away, by painting the <see cref="SpriteMask"/> on its object. Laying bare all around the monkey wins, and
/// all around a foe loses. The hidden ones are children of this object; pixels count from the lower left corner.</summary>
public sealed class Level94IvyMask : SceneComponent
{
    private const int EnemyRadius = 25;
    private const int FindRadius = 50;

    /// <summary>The share around the monkey that must be bare. He stands there for all to see, so the last leaves fall by themselves.</summary>
    private const float FoundShare = 0.9f;
    private const int Headline = 90;

    public float PixelsPerUnit = 100;
    public int width = 1465;
    public int height = 1980;

    /// <summary>The diameter of the brush, in pixels.</summary>
    public int brushSize = 30;
    public List<Transform> enemyPoints = [];
    public Transform monkeyPoint = null!;
    public SceneObject completeImage = null!;
    public Star star = null!;

    /// <summary>The effect that is shown at the finger while leaves come off.</summary>
    public SceneObject clippings = null!;

    private List<List<Cell>> failPoints = [];
    private List<Cell> completePoints = [];
    private List<Cell> starPoints = [];
    private Painting tex = null!;
    private Cell[] brush = [];
    private bool[] maskData = [];
    private bool isFinished;
    private bool isTouching;
    private Cell? lastStamp;
    private float nextClippingsTime;

    private static Level level => GameController.Instance.level;

    protected override void StartStep()
    {
        failPoints = enemyPoints.ConvertAll(enemy => GetPoints(CenterOf(enemy), EnemyRadius));
        completePoints = GetPoints(CenterOf(monkeyPoint), FindRadius);
        CreateStarPoints();
        Get<SpriteMask>()!.Sprite = tex = new Painting(width, height, PixelsPerUnit, isSmooth: true);
        maskData = new bool[width * height];
        brush = [.. Disc(default, brushSize / 2)];
    }

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        isTouching = input.State != InputManager.TouchState.Up && !level.disableInput
            && (isTouching || (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject()));
        if (isFinished || !isTouching)
        {
            lastStamp = null;
        }
        else if (IsStarTouched(input))
        {
            FindStar();
        }
        else if (UpdateDrawing(input.WorldTouchPosition))
        {
            Judge();
        }
    }

    /// <summary>The pixels within a radius, without the rightmost and the topmost one.</summary>
    private static IEnumerable<Cell> Disc(Cell center, int range) =>
        from y in Enumerable.Range(-range, 2 * range)
        from x in Enumerable.Range(-range, 2 * range)
        where (x * x) + (y * y) <= range * range
        select center + new Cell(x, y);

    private void Judge()
    {
        if (CheckComplete())
        {
            isFinished = true;
            completePoints.ForEach(Scrape);
            GameController.Instance.VibrationNope();
            StartRoutine(CoCompete());
        }
        else if (CheckFailed())
        {
            isFinished = true;
            GameController.Instance.VibrationNope();
            level.FailAfter("Disturbed");
        }
        else if (CheckStarFound())
        {
            FindStar();
        }
    }

    private void FindStar()
    {
        isFinished = true;
        star.StartAction(0, null);
    }

    /// <summary>A star that can be seen can be taken, though some leaves still hang around it.</summary>
    private bool IsStarTouched(InputManager input) => level.IsStarMode && input.State == InputManager.TouchState.Down
        && PointToPixel(input.WorldTouchPosition) is var pixel && starPoints.Contains(pixel) && IsBare(pixel);

    private bool CheckComplete() => completePoints.Count(IsBare) >= completePoints.Count * FoundShare;

    private bool CheckFailed()
    {
        foreach (List<Cell> enemy in failPoints)
        {
            if (IsBare(enemy))
            {
                return true;
            }
        }

        return false;
    }

    private bool CheckStarFound() => level.IsStarMode && IsBare(starPoints);

    private bool IsBare(List<Cell> points)
    {
        foreach (Cell point in points)
        {
            if (!IsBare(point))
            {
                return false;
            }
        }

        return true;
    }

    private bool IsBare(Cell pixel) => maskData[pixel.X + (pixel.Y * width)];

    private void CreateStarPoints() => starPoints = GetPoints(CenterOf(star.Transform), FindRadius);

    private List<Cell> GetPoints(Cell center, int range) => [.. Disc(center, range).Where(IsOnMask)];

    private Cell CenterOf(Transform child) =>
        new((int)((child.LocalPosition.X * PixelsPerUnit) + (width / 2)), (int)((child.LocalPosition.Y * PixelsPerUnit) + (height / 2)));

    private Cell PointToPixel(Vector3 point)
    {
        Vector3 place = ((point - Transform.Position) * PixelsPerUnit) + (new Vector3(width, height, 0) / 2);
        return new Cell((int)place.X, (int)place.Y);
    }

    private bool IsOnMask(Cell pixel) => (uint)pixel.X < width && (uint)pixel.Y < height;

    /// <summary>Stamps all the way from the last frame's place, since a quick mouse would leave only dots. Returns whether leaves came off.</summary>
    private bool UpdateDrawing(Vector3 finger)
    {
        Cell to = PointToPixel(finger);
        Cell way = (lastStamp ?? to) - to;
        lastStamp = IsOnMask(to) ? to : null;
        int stamps = lastStamp is null ? 0 : 1 + (Math.Max(Math.Abs(way.X), Math.Abs(way.Y)) * 8 / brushSize);
        bool isScraped = false;
        for (int i = 0; i < stamps; i++)
        {
            isScraped |= Draw(to + new Cell(way.X * i / stamps, way.Y * i / stamps));
        }

        if (isScraped && World.Time >= nextClippingsTime)
        {
            nextClippingsTime = World.Time + 0.15f;
            GameController.Instance.ShowParticle(clippings, finger);
        }

        return isScraped;
    }

    private bool Draw(Cell center)
    {
        bool isScraped = false;
        foreach (Cell offset in brush)
        {
            Cell pixel = center + offset;
            if (IsOnMask(pixel) && !IsBare(pixel))
            {
                Scrape(pixel);
                isScraped = true;
            }
        }

        return isScraped;
    }

    private void Scrape(Cell pixel)
    {
        maskData[pixel.X + (pixel.Y * width)] = true;
        tex[pixel.X, pixel.Y] = Color.White;
    }

    private IEnumerator CoCompete()
    {
        SoundManager.Instance.PlaySE("Solved");
        level.EndAfter("Found", () => level.CompleteSpecial(Headline));
        yield return 1f;
        completeImage.Active = true;
    }
}
