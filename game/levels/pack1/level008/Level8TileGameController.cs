namespace Tamsel;

/// <summary>The road of the knight. As soon as it leads to the gate he walks it, and meets what stands on it in that order: the key, the chest
/// with his sword, the goblin. Whoever looks for the star can lead him to another chest.</summary>
public sealed class Level8TileGameController : TileGameController
{
    private const int Key = 1;
    private const int Treasure = 2;
    private const int Goblin = 3;
    private const int StarTreasure = 4;
    private const float StepTime = 0.5f;

    public ClipPlayer knight = null!;
    public ClipPlayer treasure = null!;
    public ClipPlayer key = null!;
    public ClipPlayer goblin = null!;
    public SimpleAnimationController starTreasureAnim = null!;
    public Star star = null!;

    protected override void CheckComplete()
    {
        Level level = GameController.Instance.level;
        if ((ResultPath() ?? (level.IsStarMode ? ResultPathToStar() : null)) is { } path)
        {
            StartRoutine(CoMove(path));
        }
        else
        {
            level.SetInputState(true);
        }
    }

    private IEnumerator CoMove(List<Tile> path)
    {
        GameController game = GameController.Instance;
        (bool hasKey, bool hasSword) = (false, false);
        foreach (Tile tile in path)
        {
            game.PlayAnimation(knight, hasSword ? "Move" : "MoveNoSword");
            game.VibrationPeek();
            yield return CoWalk(tile.Transform.Position);
            switch (tile.id)
            {
                case Key:
                    yield return CoMeet("GetItem", key, "Get");
                    hasKey = true;
                    break;
                case Treasure when hasKey:
                    yield return CoMeet("GetItem", treasure, "Open");
                    hasSword = true;
                    break;
                case Goblin when hasSword:
                    yield return CoMeet("FightWin", goblin, "FightLose");
                    break;
                case Goblin:
                    yield return CoMeet("FightLose", goblin, "FightWin");
                    game.level.Failed(game.ReloadLevel);
                    yield break;
                case StarTreasure when hasKey && game.level.IsStarMode:
                    game.PlayAnimation(knight, "GetItem");
                    starTreasureAnim.PlayAnim("Open", () => star.FoundStar(isShowPopup: true));
                    knight.Transform.Position += Vector3.UnitY;
                    yield break;
            }
        }

        game.PlayAnimation(knight, "Complete");
        game.level.Complete();
    }

    /// <summary>He looks where he goes.</summary>
    private IEnumerator CoWalk(Vector3 to)
    {
        Vector3 from = knight.Transform.Position;
        if (MathF.Abs(to.X - from.X) > 1)
        {
            knight.Transform.LocalAngles = new Vector3(0, to.X < from.X ? 180 : 0, 0);
        }

        return GameController.Instance.CoTimeAction(StepTime, t => knight.Transform.Position = Vector3.Lerp(from, to, MathF.Min(t, 1)));
    }

    private IEnumerator CoMeet(string state, ClipPlayer other, string otherState)
    {
        GameController.Instance.PlayAnimation(knight, state);
        GameController.Instance.PlayAnimation(other, otherState);
        yield return 1f;
    }
}
