namespace Tamsel;

/// <summary>Answers the idea of shooting at a thing: it stops every arrow, and the level announces the state (see <see cref="PuzzleShow"/>).</summary>
public sealed class ArrowReaction : ArrowTarget
{
    public string state = "";

    public ArrowReaction() => hp = 0;

    protected override void OnArrowHit() => GameController.Instance.level.Announce(state);
}
