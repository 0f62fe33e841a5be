namespace Tamsel;

/// <summary>A block of a <see cref="SlideGameController"/>. Its object stands in the middle of its lower left cell and needs a box collider.
/// It may have the states "Taken" and "Blocked". An enemy faces right, and has a <see cref="SimpleAnimationController"/> with the state
/// "Attack" on or below it.</summary>
public sealed class SlideGameTile : SceneComponent
{
    /// <summary>The rectangle around it, in cells.</summary>
    public Cell size = new(1, 1);

    /// <summary>Which cells of the rectangle belong to it, row by row from the bottom. Left out, all do.</summary>
    public List<bool> data = [];

    public bool IsPlayer;
    public bool IsEnemy;

    private const int OrdersPerUnit = 100;

    private static readonly Cell[] Sides = [new(0, -1), new(-1, 0), new(1, 0), new(0, 1)];

    private SlideGameController controller = null!;
    private List<SpriteRenderer> sprites = [];
    private List<Color> spriteColors = [];
    private List<(Renderer Picture, int Order)> ownOrders = [];

    /// <summary>Its lower left cell. During a drag, the one it was taken from.</summary>
    public Cell pos { get; private set; }

    public BoxCollider col => Get<BoxCollider>()!;

    internal Cell NearestCell => controller.PointToIndex(new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y));

    protected override string? Mistake => Get<BoxCollider>() is null ? "a SlideGameTile needs a BoxCollider" : null;

    public void Init(SlideGameController controller)
    {
        this.controller = controller;
        UpdatePosition(isInit: true, isCheckComplete: false);
    }

    // Rules: cells only.

    public bool IsContentsPoint(Cell pt)
    {
        (int x, int y) = pt - pos;
        return x >= 0 && y >= 0 && x < size.X && y < size.Y && (data.Count == 0 || data[x + (y * size.X)]);
    }

    /// <summary>Loses the level if the hero would have an enemy beside him on that cell.</summary>
    public bool CheckEnemy(Cell pos) => Neighbours(pos).FirstOrDefault(tile => tile.IsEnemy) is { } enemy && enemy.Attack(pos.X < enemy.pos.X);

    /// <summary>Loses the level if this enemy would have the hero beside him on that cell.</summary>
    public bool CheckPlayer(Cell pos) => Neighbours(pos).FirstOrDefault(tile => tile.IsPlayer) is { } hero && Attack(hero.pos.X < pos.X);

    internal bool CheckContact(Cell pos) => IsPlayer ? CheckEnemy(pos) : IsEnemy && CheckPlayer(pos);

    /// <summary>The cells of its rectangle if it stood on that cell, row by row.</summary>
    internal IEnumerable<Cell> Rectangle(Cell corner) =>
        Enumerable.Range(0, size.X * size.Y).Select(index => corner + new Cell(index % size.X, index / size.X));

    private IEnumerable<SlideGameTile> Neighbours(Cell pos) => Sides.Select(side => controller.GetTile(pos + side)).OfType<SlideGameTile>();

    // View: places, colours and sounds.

    /// <summary>Snaps it to the nearest cell.</summary>
    /// <param name="isInit">Whether that is no move of the player, and so silent.</param>
    /// <param name="isCheckComplete">Whether the new cell may end the puzzle.</param>
    public void UpdatePosition(bool isInit, bool isCheckComplete)
    {
        Cell old = pos;
        pos = NearestCell;
        if (!isInit && pos != old)
        {
            SoundManager.Instance.PlaySE(IsPlayer ? "Select2" : "DoorClose");
            GameController.Instance.VibrationPop();
        }

        Move(Vector2.Zero);
        if (isCheckComplete && !CheckContact(pos) && IsPlayer)
        {
            controller.CheckArrival(pos);
        }
    }

    /// <summary>Shows it so far from its cell.</summary>
    public void Move(Vector2 mv)
    {
        Transform.LocalPosition = controller.IndexToPoint(pos) + new Vector3(mv, 0);
        UpdateSpriteOrder();
    }

    /// <summary>Lower blocks are drawn in front of higher ones.</summary>
    public void UpdateSpriteOrder()
    {
        foreach ((Renderer picture, int order) in ownOrders)
        {
            picture.Order = (int)(-OrdersPerUnit * Transform.LocalPosition.Y) + order;
        }
    }

    public void ResetColor()
    {
        for (int i = 0; i < sprites.Count; i++)
        {
            sprites[i].Color = spriteColors[i];
        }
    }

    internal void PlayIfAny(string state) => Get<ClipPlayer>()?.PlayIfAny(state);

    protected override void CreateStep()
    {
        sprites = Object.GetAllBelow<SpriteRenderer>(hiddenToo: true);
        spriteColors = sprites.ConvertAll(sprite => sprite.Color);
        Painter.Renumber<Renderer>(Object, 0);
        ownOrders = Object.GetAllBelow<Renderer>(hiddenToo: true).ConvertAll(picture => (picture, picture.Order));
    }

    private bool Attack(bool isHeroToTheLeft)
    {
        if (isHeroToTheLeft)
        {
            Transform.LocalAngles = new Vector3(0, 180, 0);
        }

        Object.GetBelow<SimpleAnimationController>()!.PlayAnimSimple("Attack", isHandleInputState: false);
        controller.IsFinished = true;
        GameController.Instance.level.FailAfter("Caught");
        return true;
    }
}
