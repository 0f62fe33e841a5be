using Platform.Sounds;

namespace Tamsel;

/// <summary>The fallen chandelier, afloat with its candles burning.</summary>
public sealed class Level73Boat : SceneComponent
{
    private const float Recoil = 5;

    public Sound fireSound = null!;

    /// <summary>Its least and greatest x in the hall. It stops just before the banks, for they shake and would kick it away.</summary>
    public Vector2 waters;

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

    /// <summary>Whether it has just been pushed.</summary>
    public bool IsUnderWay => MathF.Abs(rb.Velocity.X) > 1;

    public void Stop() => rb.Velocity = Vector2.Zero;

    /// <param name="dir">Where the fireball goes: 1 is to the right, -1 to the left.</param>
    public void AddForce(int dir) => rb.AddImpulse(new Vector2(-Recoil * dir, 0));

    protected override void FixedStep()
    {
        (float x, float speed) = (Transform.LocalPosition.X, rb.Velocity.X);
        if ((x <= waters.X && speed < 0) || (x >= waters.Y && speed > 0))
        {
            Stop();
        }
    }
}
