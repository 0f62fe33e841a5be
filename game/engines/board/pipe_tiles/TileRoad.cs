namespace Tamsel;

/// <summary>A board whose tiles are a road. As soon as it leads to the goal the hero walks it, and meets what stands on it in that order: the key
/// (tile id 1), the chest with his weapon (2), the foe (3). Whoever looks for the star can lead him to another chest (4),
/// which wants the key too.</summary>
public abstract class TileRoad : TileGameController
{
    private const int Key = 1;
    private const int Treasure = 2;
    private const int Enemy = 3;
    private const int StarTreasure = 4;
    private const float StepTime = 0.5f;

    /// <summary>So long the beaten hero is seen before the failure banner covers him.</summary>
    private const float LastLook = 0.6f;

    public ClipPlayer treasure = null!;
    public ClipPlayer key = null!;
    public SimpleAnimationController starTreasureAnim = null!;
    public Star star = null!;

    protected abstract ClipPlayer Walker { get; }

    protected abstract ClipPlayer Foe { get; }

    /// <summary>The state in which he walks until he has his weapon.</summary>
    protected abstract string UnarmedMove { get; }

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
        (bool hasKey, bool isArmed) = (false, false);
        foreach (Tile tile in path)
        {
            game.PlayAnimation(Walker, isArmed ? "Move" : UnarmedMove);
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
                    isArmed = true;
                    break;
                case Enemy when isArmed:
                    yield return CoMeet("FightWin", Foe, "FightLose");
                    break;
                case Enemy:
                    yield return CoMeet("FightLose", Foe, "FightWin");
                    yield return LastLook;
                    game.level.Failed(game.ReloadLevel);
                    yield break;
                case StarTreasure when !hasKey && game.level.IsStarMode:
                    yield return CoMeet("Lose", starTreasureAnim.Get<ClipPlayer>()!, "Shake");
                    game.level.Failed(game.ReloadLevel);
                    yield break;
                case StarTreasure when game.level.IsStarMode:
                    game.PlayAnimation(Walker, "GetItem");
                    starTreasureAnim.PlayAnim("Open", () => star.FoundStar(isShowPopup: true));
                    Walker.Transform.Position += Vector3.UnitY;
                    yield break;
            }
        }

        game.PlayAnimation(Walker, "Complete");
        game.level.Complete();
    }

    /// <summary>He looks where he goes.</summary>
    private IEnumerator CoWalk(Vector3 to)
    {
        Vector3 from = Walker.Transform.Position;
        if (MathF.Abs(to.X - from.X) > 1)
        {
            Walker.Transform.LocalAngles = new Vector3(0, to.X < from.X ? 180 : 0, 0);
        }

        return GameController.Instance.CoTimeAction(StepTime, t => Walker.Transform.Position = Vector3.Lerp(from, to, MathF.Min(t, 1)));
    }

    private IEnumerator CoMeet(string state, ClipPlayer other, string otherState)
    {
        GameController.Instance.PlayAnimation(Walker, state);
        GameController.Instance.PlayAnimation(other, otherState);
        yield return 1f;
    }
}
