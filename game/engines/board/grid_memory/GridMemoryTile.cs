namespace Tamsel;

/// <summary>A tile of a <see cref="GridMemoryGame"/>. It may have the state "Held", in which it waits for the other tiles of its step.</summary>
public sealed class GridMemoryTile : SceneComponent
{
    public Cell Pos;
    public SceneObject tileOn = null!;
    public SceneObject tileOff = null!;
    public SceneObject tileMiss = null!;

    public void ShowHighlight(float time, bool isMiss)
    {
        StopAllRoutines();
        StartRoutine(CoHighlight(time, isMiss));
    }

    public void ShowHeld(bool isHeld) => Get<ClipPlayer>()?.PlayIfAny(isHeld ? "Held" : "Default");

    /// <summary>A highlight that was cut short by leaving the close-up does not stay.</summary>
    protected override void EnableStep() => ShowIdle();

    private IEnumerator CoHighlight(float time, bool isMiss)
    {
        (tileOff.Active, tileOn.Active, tileMiss.Active) = (false, !isMiss, isMiss);
        yield return time;
        ShowIdle();
    }

    private void ShowIdle() => (tileOff.Active, tileOn.Active, tileMiss.Active) = (true, false, false);
}
