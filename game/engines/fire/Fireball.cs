using Platform.Sounds;

namespace Tamsel;

/// <summary>
/// Flies straight on until it is inside one of its targets or its time is up. A scene holds a hidden one with its
/// <see cref="targets"/>, such as FireballBlue; each shot is a copy of that, sent off with <see cref="Fire"/>.
/// </summary>
public class Fireball : SceneComponent
{
    /// <summary>The <see cref="type"/> of the fire that freezes.</summary>
    public const int Blue = 0;

    /// <summary>The <see cref="type"/> of the fire that burns.</summary>
    public const int Red = 1;

    /// <summary>What it can hit. Where two overlap, the earlier one is hit.</summary>
    public List<FireballTarget> targets = [];
    public Sound? sound;
    public int type;

    private Vector3 mv;
    private float speed;
    private bool isFired;
    private float duration;
    private float time;

    /// <summary>Sends it off. The points are measured in its parent; with a negative duration it flies until it hits.</summary>
    public virtual void Fire(Vector2 start, Vector2 target, float speed, float duration)
    {
        Object.Active = true;
        if (sound is not null)
        {
            SoundManager.Instance.PlaySE(sound);
        }

        mv = new Vector3((target - start).Direction(), 0);
        this.speed = speed;
        this.duration = duration;
        isFired = true;
        time = 0;
        Transform.LocalPosition = new Vector3(start, 0);
        Transform.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(mv.Y, mv.X)));
    }

    protected override void FrameStep()
    {
        if (!isFired)
        {
            return;
        }

        Transform.LocalPosition += mv * speed * World.FrameTime;
        time += World.FrameTime;
        if (CheckHit() || (duration >= 0 && time > duration))
        {
            Object.Destroy();
        }
    }

    protected virtual bool CheckHit() => HitListedTarget();

    /// <summary>Tells the first target that it is in, and says whether there was one. Targets that are gone, such as melted ice, do not count.</summary>
    protected bool HitListedTarget()
    {
        FireballTarget? target = targets.Find(target => target != null && target.col.Bounds.Contains(Transform.Position));
        target?.Hit(this);
        return target is not null;
    }
}
