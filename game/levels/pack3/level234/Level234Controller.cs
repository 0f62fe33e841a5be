/*
 * Judges the statue puzzle and plays its ending. Level234Statue changes its own Pos and, after a
 * drop on a free cell, asks first for IsComplete and then for IsAllPlaced, so a full but wrong
 * board is only announced.
 */
namespace Tamsel;

/// <summary>The mossy door, which opens when every statue stands on its own cell.</summary>
public sealed class Level234Controller : SceneComponent
{
    public List<Level234Statue> statues = [];
    public SimpleAnimationController doorAnim = null!;
    public Vector2 finalScrollPos;
    public CameraScrollController scrollController = null!;

    public bool IsComplete => statues.TrueForAll(statue => statue.Pos == statue.AnswerPos);

    public bool IsAllPlaced => statues.TrueForAll(statue => statue.Pos.X >= 0);

    /// <summary>
    /// A statue being dropped does not find itself here, since its StartDrag has already set Pos to
    /// OffBoard.
    /// </summary>
    public Level234Statue? GetStatue(Cell pos) => statues.Find(statue => statue.Pos == pos);

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        level.PlaySound("Solved2");
        scrollController.ScrollTo(new Vector3(finalScrollPos, 0), 1, null);
        yield return 1f;
        doorAnim.PlayAnim("Open", null);
        level.PlaySound("DoorClose");
        yield return 1f;
        level.CompleteAfter("Ashamed");
    }
}
