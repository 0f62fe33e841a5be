using Platform.Sounds;

namespace Tamsel;

/// <summary>The fallen chandelier, afloat with its candles burning.</summary>
public sealed class Level73Boat : SceneComponent
{
    private const float Recoil = 5;

    public Sound fireSound = null!;

    private Body rb => field ??= Get<Body>()!;

    public void Appear()
    {
        SoundManager.Instance.PlaySE(fireSound);
        SimpleAnimationController anim = Get<SimpleAnimationController>()!;
        anim.PlayAnim("Appear", () =>
        {
            GameController.Instance.level.SetInputState(true);
            anim.Enabled = Get<ClipPlayer>()!.Enabled = false;
        });
    }

    public void Stop() => rb.Velocity = Vector2.Zero;

    /// <param name="dir">Where the fireball goes: 1 is to the right, -1 to the left.</param>
    public void AddForce(int dir) => rb.AddImpulse(new Vector2(-Recoil * dir, 0));
}
