namespace Tamsel;

/// <summary>Reveals a picture wherever a candle's flame has stayed long enough, by painting the <see cref="SpriteMask"/> on its object. Pixels count
/// from the lower left corner.</summary>
public abstract class CandleMask : SceneComponent
{
    public float PixelsPerUnit = 100;
    public int width = 1024;
    public int height = 815;

    /// <summary>The diameter of the flame's reach, in pixels.</summary>
    public int brushSize = 30;

    /// <summary>The part that must be revealed: its left, bottom, width and height in pixels.</summary>
    public Vector4 TargetRect;

    /// <summary>The smoke that is shown while the flame is over the picture.</summary>
    public SceneObject? smokeParticleTemplate;

    /// <summary>The flame.</summary>
    public Transform candlePosition = null!;

    private Painting tex = null!;
    private int[] brush = [];
    private int[] maskData = [];
    private bool isFinished;
    private Cell lastPoint = new(-100, -100);

    /// <summary>The heat at which a pixel is revealed.</summary>
    private int Heat => 3 * brushSize;

    protected override string? Mistake =>
        Get<SpriteMask>() is null ? $"a {GetType().Name} paints a mask, but {Object} has no <SpriteMask/>"
        : Areas.Any(area => area.X < 0 || area.Y < 0 || area.X + area.Z > width || area.Y + area.W > height || area.Z * area.W <= 0)
            ? $"TargetRect must lie in the mask of {width} by {height} pixels" : null;

    /// <summary>The parts that must be revealed.</summary>
    protected virtual IEnumerable<Vector4> Areas => [TargetRect];

    /// <summary>Called once, when <see cref="IsTargetRevealed"/> holds.</summary>
    protected abstract void Complete();

    /// <summary>Asked in each frame in which the flame is over the picture.</summary>
    protected virtual bool IsTargetRevealed() => IsRevealed(TargetRect);

    protected override void StartStep()
    {
        tex = new Painting(width, height, PixelsPerUnit);
        Get<SpriteMask>()!.Sprite = tex;
        maskData = new int[width * height];
        brush = new int[brushSize * brushSize];
        int half = brushSize / 2;
        for (int i = 0; i < brush.Length; i++)
        {
            float distance = Vector2.Distance(new Vector2(i % brushSize, i / brushSize), new Vector2(half));
            brush[i] = distance <= half ? (int)(half - distance) + 1 : 0;
        }
    }

    protected override void FrameStep()
    {
        if (!isFinished && !GameController.Instance.level.disableInput)
        {
            UpdateDrawing();
        }
    }

    /// <summary>Heats the pixels around the flame's position of the previous frame.</summary>
    private void UpdateDrawing()
    {
        Vector3 flame = candlePosition.Position;
        Cell point = PointToPixel(flame);
        bool isOver = IsInRange(point);
        if (isOver)
        {
            Draw(lastPoint);
        }

        lastPoint = point;
        if (smokeParticleTemplate is not null)
        {
            smokeParticleTemplate.Transform.Position = flame - Vector3.UnitY;
            smokeParticleTemplate.Active = isOver;
        }

        if (isOver && IsTargetRevealed())
        {
            isFinished = true;
            Complete();
        }
    }

    private Cell PointToPixel(Vector3 point)
    {
        Vector3 place = ((point - Transform.Position) * PixelsPerUnit) + (new Vector3(width, height, 0) / 2);
        return new Cell((int)place.X, (int)place.Y);
    }

    private bool IsInRange(Cell pixel) => pixel.X >= 0 && pixel.X < width && pixel.Y >= 0 && pixel.Y < height;

    private void Draw(Cell center)
    {
        Cell corner = center - new Cell(brushSize / 2, brushSize / 2);
        for (int i = 0; i < brush.Length; i++)
        {
            Cell pixel = corner + new Cell(i % brushSize, i / brushSize);
            if (brush[i] > 0 && IsInRange(pixel))
            {
                ref int heat = ref maskData[pixel.X + (pixel.Y * width)];
                heat = Math.Min(heat + brush[i], Heat);
                if (heat == Heat)
                {
                    tex[pixel.X, pixel.Y] = Color.White;
                }
            }
        }
    }

    protected bool IsRevealed(Vector4 area)
    {
        for (int y = (int)area.Y; y < area.Y + area.W; y++)
        {
            for (int x = (int)area.X; x < area.X + area.Z; x++)
            {
                if (maskData[x + (y * width)] < Heat)
                {
                    return false;
                }
            }
        }

        return true;
    }
}
