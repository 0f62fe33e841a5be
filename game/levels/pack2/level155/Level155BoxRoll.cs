namespace Tamsel;

/// <summary>A tumbler of the box. A tap rolls it on to its next symbol.</summary>
public sealed class Level155BoxRoll : Unit
{
    private const float RollTime = 0.2f;

    public Level155Box box = null!;
    public List<Sprite> sprites = [];

    /// <summary>The index of the symbol that it shows.</summary>
    public int id;

    /// <summary>Where <see cref="roll"/> is when the next symbol has come into the window.</summary>
    public Vector3 targetPos = new(0, -1.28f, 0);
    public SpriteRenderer sr = null!;
    public SpriteRenderer srNext = null!;
    public SceneObject roll = null!;
    public Sprite starSprite = null!;

    public override void Init(Level level)
    {
        base.Init(level);
        if (level.IsStarMode)
        {
            sprites = [.. sprites, starSprite];
        }
    }

    public override bool Detect()
    {
        Next();
        return true;
    }

    public void Next()
    {
        id = (id + 1) % sprites.Count;
        StartRoutine(CoNext());
    }

    private IEnumerator CoNext()
    {
        level.SetInputState(false);
        PlaySound("Switch3");
        srNext.Sprite = sprites[id];
        yield return GameController.Instance.CoTimeAction(RollTime, t => roll.Transform.LocalPosition = targetPos * MathF.Min(t, 1));

        sr.Sprite = sprites[id];
        roll.Transform.LocalPosition = Vector3.Zero;
        if (!box.CheckComplete() && !(level.IsStarMode && box.CheckStarComplete()))
        {
            level.SetInputState(true);
        }
    }
}
