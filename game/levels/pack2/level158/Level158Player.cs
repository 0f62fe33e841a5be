using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>Abel in the bathtub. Two hands of bath water slap every enemy away, and wash him at the goal.</summary>
public sealed class Level158Player : MathGamePlayer
{
    public SimpleAnimationController handsAnim = null!;
    public Transform goalPos = null!;

    /// <summary>The last picture, and the water that covers it at first.</summary>
    public SceneObject finalHands = null!;
    public SpriteRenderer handsWater = null!;
    public Sound handsSound = null!;

    public override bool Attacked()
    {
        base.Attacked();
        handsAnim.Object.Active = true;
        handsAnim.PlayAnim("Attack", handsAnim.PlayDefault);
        return true;
    }

    public override void Complete()
    {
        SetDisactive();
        StartRoutine(CoComplete());
    }

    private IEnumerator CoComplete()
    {
        GameController game = GameController.Instance;
        game.SoundAndVibration("Solved2", Vibration.Mode.Pop);
        yield return CoLeave(goalPos, 2);

        game.SoundAndVibration(handsSound, Vibration.Mode.Peek);
        finalHands.Active = true;
        Color water = handsWater.Color;
        yield return game.CoTimeAction(2, t => handsWater.Color = water with { A = water.A * (1 - MathF.Min(t, 1)) });
        yield return 0.5f;
        game.level.Complete();
    }
}
