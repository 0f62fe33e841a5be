namespace Tamsel;

/// <summary>A short-lived flame that is used up by the first unlit <see cref="FireTarget"/> in its trigger. Copy the template Fire and show the copy.</summary>
public class Fire : SceneComponent
{
    /// <summary>The seconds that it burns.</summary>
    public float duration = 1;

    private float time;

    public bool IsDead { get; private set; }

    public void Dead()
    {
        IsDead = true;
        Object.Destroy();
    }

    protected override void FrameStep()
    {
        time += World.FrameTime;
        if (time >= duration)
        {
            Dead();
        }
    }

    protected override void TriggerEnterStep(Collider other)
    {
        if (!IsDead && other.Get<FireTarget>() is { IsFired: false } target)
        {
            target.OnFire();
            Dead();
        }
    }
}
