/*
 * Shows the sword either for a moment or for good, and lets an arrow end the battle through it.
 * Appear starts one routine that turns and swells the body; its flag decides whether the sword is
 * then switched off or stays as a target. A hit completes the level only once the controller
 * reports that the lich is down.
 */
using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The sword in the gate. While the lich stands it only looks out for a moment; afterwards it stays, and ends the battle.</summary>
public sealed class Level161MasterSword : Level161ArrowTarget
{
    private const float AppearTime = 1.2f;

    public Transform body = null!;
    public Sound appearSound = null!;
    public SceneObject particle = null!;
    public Level161Controller controller = null!;

    private SceneObject? currentParticle;

    public bool IsAppearing { get; private set; }

    public void Appear(bool isHide)
    {
        // A call during a running appearance is ignored, whichever flag it brings.
        if (!IsAppearing)
        {
            Object.Active = IsAppearing = true;
            StartRoutine(CoAppear(isHide));
        }
    }

    public void Hide()
    {
        currentParticle?.Destroy();
        Object.Active = false;
    }

    public override bool OnAbelHit(Level161AbelArrow arrow)
    {
        base.OnAbelHit(arrow);
        if (controller.IsLichDown)
        {
            controller.Complete();
        }

        return controller.IsLichDown;
    }

    private IEnumerator CoAppear(bool isHide)
    {
        if (!isHide)
        {
            GameController.Instance.SoundAndVibration(appearSound, Vibration.Mode.Nope);
            currentParticle = GameController.Instance.ShowParticle(particle, Transform.Position);
        }

        body.LocalAngles = new Vector3(0, 0, 180);
        yield return GameController.Instance.CoTimeAction(AppearTime, t => body.LocalScale = new Vector3(float.Lerp(0.8f, 1.2f, t)));
        // After a short look both values turn false, so Appear can run again; after a lasting one
        // both stay true and further calls do nothing.
        Object.Active = IsAppearing = !isHide;
    }
}
