namespace Tamsel;

/// <summary>The stone snake on the deepest door, which comes to life when it is drawn. The <see cref="DoorPuzzle"/> is on the same object.</summary>
public sealed class Level200OneStrokeGame : OneStrokeGame
{
    public SpriteRenderer snake = null!;
    public Color snakeStartColor;
    public Color snakeEndColor;

    /// <summary>The snake as it is seen from the room, and its living picture.</summary>
    public SpriteRenderer worldDoorSymbol = null!;
    public Sprite worldDoorSprite = null!;

    public override void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        level.PlaySEInList("Complete");
        level.Announce("Solved");
        snake.Object.Active = true;
        yield return GameController.Instance.CoTimeAction(1, t => snake.Color = Color.Lerp(snakeStartColor, snakeEndColor, t));
        yield return null;
        worldDoorSymbol.Sprite = worldDoorSprite;
        Get<DoorPuzzle>()!.Complete(1);
    }
}
