/*
 * Turns touches into marks on the patches gathered at the start, and judges them once. A touch on
 * a patch flips it and sets chalk, which the rest of the drag gives to the patches it passes. The
 * cut button sets isFinished, which ends the marking, and starts CoCut, which completes or fails
 * the level.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The quilt. It is cut once, and the marked patches must be exactly one of its two halves.</summary>
public sealed class Level126Controller : SceneComponent
{
    private const float CutTime = 0.5f;

    private List<Level126Tile> tiles = [];
    private bool isFinished;

    /// <summary>Whether the finger that is down marks the patches that it passes, or takes their marks off. Null if it began elsewhere.</summary>
    private bool? chalk;

    private static Level Level => GameController.Instance.level;

    public void OnPressCutButton()
    {
        if (!isFinished)
        {
            isFinished = true;
            StartRoutine(CoCut());
        }
    }

    public bool CheckComplete()
    {
        // The first patch tells which half must be marked: in group 1 and unmarked, false == false
        // gives 0, so every patch of group 0 needs a mark and none of group 1 may have one.
        int expected = (tiles[0].group == 0) == tiles[0].IsSelected ? 0 : 1;
        return tiles.TrueForAll(tile => tile.group is not (0 or 1) || tile.IsSelected == (tile.group == expected));
    }

    protected override void StartStep() => tiles = Object.GetAllBelow<Level126Tile>();

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        if (isFinished || Level.disableInput || !input.IsTouching)
        {
            chalk = null;
        }
        else if (tiles.Find(tile => Level.IsTouchObject(tile.col)) is { } touched)
        {
            touched.Select();
            chalk = touched.IsSelected;
            Level.Announce("Chalk");
        }
        else if (tiles.Find(tile => tile.IsSelected != chalk && tile.IsNearMiddle(input.WorldTouchPosition)) is { } passed && chalk is not null)
        {
            // Only a patch that differs from chalk gets here, so a finger that rests on it flips
            // it once.
            passed.Select();
        }
    }

    private IEnumerator CoCut()
    {
        // Judged before the wait, as the music depends on it; isFinished keeps touches from
        // changing the marks meanwhile.
        bool isRight = CheckComplete();
        SoundManager.Instance.PlaySE("Switch");
        Level.Announce("Cut");
        if (isRight)
        {
            SoundManager.Instance.StopBGM();
            SoundManager.Instance.PlaySE("Solved2");
        }

        yield return CutTime;
        List<Level126Tile> marked = tiles.FindAll(tile => tile.IsSelected);
        marked.ForEach(tile => tile.selecter.Active = false);
        if (isRight)
        {
            Level.CompleteAfter("Hoist");
            yield break;
        }

        marked.ForEach(tile => tile.Get<ClipPlayer>()?.Play("BlowAway"));
        Level.FailAfter(marked.Count == 0 ? "CutNothing" : "CutWrong");
    }
}
