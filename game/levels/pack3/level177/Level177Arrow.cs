using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>Flies straight to a point of the sky and becomes a star there, which takes the place of the gap's outline. It announces "Placed" or "Astray".</summary>
public sealed class Level177Arrow : SceneComponent
{
    /// <summary>Units a second.</summary>
    public float speed = 10;
    public LineSnapPoint targetStar = null!;
    public Sound hitSound = null!;
    public SceneObject particle = null!;
    public Level177Sky sky = null!;
    public BoxCollider targetStarCol = null!;

    private const float StrayScale = 0.7f;

    private Vector3 startPos;
    private Vector3 targetPos;

    /// <summary>The seconds of the whole flight, and those flown.</summary>
    private float time;
    private float t;

    public void Shoot(Vector3 start, Vector3 target)
    {
        Object.Active = true;
        (startPos, targetPos, t, time) = (start, target, 0, Vector3.Distance(start, target) / speed);
        Transform.Position = start;
        Transform.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(target.Y - start.Y, target.X - start.X)));
    }

    protected override void FrameStep()
    {
        t += World.FrameTime;
        if (t < time)
        {
            Transform.Position = Vector3.Lerp(startPos, targetPos, t / time);
            return;
        }

        targetStar.Transform.Position = particle.Transform.Position = targetPos;
        targetStar.Object.Active = particle.Active = true;
        Object.Active = false;
        sky.AddSnapPoint(targetStar);
        GameController.Instance.SoundAndVibration(hitSound, Vibration.Mode.Nope);
        bool isPlaced = targetStarCol.Bounds.Contains(targetPos);
        if (isPlaced)
        {
            targetStarCol.Get<SpriteRenderer>()!.Enabled = false;
        }
        else
        {
            targetStar.Transform.LocalScale = new Vector3(StrayScale);
        }

        if (!sky.level.disableInput)
        {
            sky.level.Announce(isPlaced ? "Placed" : "Astray");
        }
    }
}
