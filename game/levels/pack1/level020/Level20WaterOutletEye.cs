using Quorvik.Module;

namespace Tamsel;

/// <summary>One of the eyes above a mouth. It never leaves the food until an arrow shuts it.</summary>
public sealed class Level20WaterOutletEye : SceneComponent
{
    private const float PupilReach = 0.26f;

    /// <summary>What is seen when it has been hit.</summary>
    public SceneObject body = null!;
    public Level20WaterOutlet waterOutlet = null!;

    public Transform pupil = null!;
    public Transform food = null!;

    public bool IsDead { get; private set; }

    protected override void FrameStep() => pupil.Position = Transform.Position + ((food.Position - Transform.Position).Direction() * PupilReach);

    protected override void TriggerEnterStep(Collider other)
    {
        if (!IsDead && other.Object.Tag == "Arrow" && other.Get<Arrow>() is { IsHit: false } arrow)
        {
            arrow.IsHit = true;
            GameController.Instance.SoundAndVibration("Arrow", Vibration.Mode.Pop);
            arrow.Object.Destroy();
            body.Active = true;
            IsDead = true;
            waterOutlet.SetWaterAmount(waterOutlet.WaterAmount <= 0.9f ? -0.1f : 0.5f);
            waterOutlet.PlayAnim(waterOutlet.IsDead ? "Dead" : "Damaged");
        }
    }
}
