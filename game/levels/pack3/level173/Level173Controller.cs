/*
 * Turns one finger stroke into a cut and judges it. FrameStep follows the touch: Down stores the
 * start, Move redraws the line, and Up passes the stroke to Cut unless it was a mere tap. A right
 * cut starts CoComplete, which plays the director, and OnComplete then continues with CoComplete2.
 * A wrong one is only announced, and the player may cut again.
 */
namespace Tamsel;

/// <summary>One straight cut must halve the leaning cake. A cut that does not is announced as "Upright", "Flat" or "Unfinished".</summary>
public sealed class Level173Controller : SceneComponent
{
    public LineRenderer line = null!;
    public Color lineColor;

    /// <summary>The King's verdict on the right cut.</summary>
    public SceneObject board = null!;

    /// <summary>Where the left end of the cut must lie, and where the right one.</summary>
    public List<BoxCollider> dragAreas = [];
    public Timeline director = null!;
    public FadeCanvas fade = null!;
    public SceneObject world = null!;
    public SceneObject completeImage = null!;

    /// <summary>A finger that has moved less than so many units has only tapped.</summary>
    private const float ShortestCut = 0.4f;

    /// <summary>Cuts that rise between these degrees lean like the cake.</summary>
    private const float FlattestLean = 50;
    private const float SteepestLean = 78;

    /// <summary>
    /// Null while no stroke is under way. Move and Up need a value here, so a touch that began over
    /// the interface draws and cuts nothing.
    /// </summary>
    private Vector3? startTouchPoint;
    private Vector3 currentTouchPoint;
    /// <summary>
    /// Follows the latest Move: a finger that went 2 units away but came back to 0.3 from its start
    /// counts as a tap.
    /// </summary>
    private bool isLine;

    private static Level level => GameController.Instance.level;

    /// <summary>
    /// Passed to PlayDirector as its callback, to run the second half of the ending.
    /// </summary>
    public void OnComplete() => StartRoutine(CoComplete2());

    protected override void StartStep() => DropLine();

    protected override void FrameStep()
    {
        if (level.disableInput)
        {
            // Forgets a stroke that was under way, so it cannot be finished once input returns.
            DropLine();
            return;
        }

        Vector3 finger = level.TouchPosition() with { Z = 0 };
        switch (InputManager.Instance.State, startTouchPoint)
        {
            case (InputManager.TouchState.Down, _) when !InputManager.Instance.IsPointerOverUIObject():
                (startTouchPoint, isLine) = (finger, false);
                break;
            case (InputManager.TouchState.Move, { } start):
                currentTouchPoint = finger;
                isLine = Vector3.Distance(start, finger) >= ShortestCut;
                line.SetPoints(start, finger);
                break;
            case (InputManager.TouchState.Up, { } start):
                if (isLine)
                {
                    Cut(start, currentTouchPoint);
                }

                DropLine();
                break;
        }
    }

    protected override void CreateStep() => line.StartColor = line.EndColor = lineColor;

    private void DropLine()
    {
        startTouchPoint = null;
        line.SetPoints();
    }

    /// <summary>
    /// Sorting the ends by x makes a stroke count the same in either direction, and keeps the angle
    /// between -90 and 90 degrees.
    /// </summary>
    private void Cut(Vector3 from, Vector3 to)
    {
        (Vector3 left, Vector3 right) = from.X <= to.X ? (from, to) : (to, from);
        if (dragAreas[0].Bounds.Contains(left) && dragAreas[1].Bounds.Contains(right))
        {
            StartRoutine(CoComplete());
            return;
        }

        SoundManager.Instance.PlaySE("Cancel");
        // A rise of 45 degrees gives "Flat", and 85 gives "Upright". A slope of -30 is "Flat" too,
        // but -60 is "Upright". What lies from 50 to 78 has the right lean but misses an area, so
        // it is "Unfinished".
        level.Announce(float.RadiansToDegrees(MathF.Atan2(right.Y - left.Y, right.X - left.X)) switch
        {
            > SteepestLean or < -FlattestLean => "Upright",
            < FlattestLean => "Flat",
            _ => "Unfinished",
        });
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        level.Announce("Fair");
        board.Active = true;
        SoundManager.Instance.PlaySE("Solved2");
        yield return 0.5f;
        director.Enabled = true;
        GameController.Instance.PlayDirector(director, OnComplete);
    }

    private IEnumerator CoComplete2()
    {
        yield return fade.CoFadeOut(0.5f);
        world.Active = false;
        completeImage.Active = true;
        level.Complete();
        fade.FadeIn(0.5f);
    }
}
