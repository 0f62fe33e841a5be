/*
 * Answers a tap on the witch by the level's State, with a laugh at 0 and the end of the duel at 2,
 * and plays her death on request.
 */
namespace Tamsel;

/// <summary>The witch laughs at a tap for as long as she has her power.</summary>
public sealed class Level204Witch : Unit
{
    public SimpleAnimationController anim = null!;

    public override bool Detect()
    {
        var duel = (Level204)level;
        // In any other state, such as 1, a tap only reaches the base method.
        if (duel.State == 0)
        {
            anim.PlayAnim("Laugh", anim.PlayDefault, isHandleInputState: true);
            level.PlaySEInList("WitchLaugh");
            level.Announce("Shielded");
        }
        else if (duel.State == 2)
        {
            duel.PlayComplete();
        }

        return base.Detect();
    }

    public void Dead()
    {
        // "Down" is passed as a callback, so it does not cut "Dead" short by starting at once.
        anim.PlayAnim("Dead", () => anim.PlayAnimSimple("Down", isHandleInputState: false));
        level.PlaySEInList("Scream");
    }
}
