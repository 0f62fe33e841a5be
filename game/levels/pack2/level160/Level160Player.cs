/*
 * Turns the hero towards the gargoyle he strikes, to the right if both have the same X, and goes
 * back to the default animation after the blow. Complete is passed on to the controller.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>A hero of the gargoyle hunt.</summary>
public sealed class Level160Player : FlipGameUnit
{
    /// <summary>Whether he can strike gargoyles.</summary>
    public bool IsSimon;

    public Level160Controller level160Controller = null!;

    public void Attack(Transform target)
    {
        player!.SetDir(target.Position.X < Transform.Position.X ? -1 : 1);
        GameController.Instance.SoundAndVibration("Hit", Vibration.Mode.Nope);
        anim!.PlayAnim("Attack", anim.PlayDefault);
    }

    public override void Complete() => level160Controller.Complete();
}
