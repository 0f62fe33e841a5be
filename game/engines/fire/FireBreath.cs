namespace Tamsel;

/// <summary>How a small dragon breathes fire in a finger's hand: he draws breath when he is held still, and a second later the flame comes,
/// however he is moved meanwhile.</summary>
public sealed class FireBreath
{
    // He draws breath when he has moved less than fireMoveLen in timeToStartFire.
    private const float timeToStartFire = 0.25f;
    private const float fireMoveLen = 0.25f;
    private const float ReadyTime = 1;

    private Vector3 lastPos;
    private float moveLen;
    private float time;

    /// <summary>Whether he has drawn breath.</summary>
    public bool IsReady { get; private set; }

    public void Begin(Vector3 place) => (lastPos, moveLen, time, IsReady) = (place, 0, 0, false);

    /// <summary>To be asked in each frame of a drag: whether his flame comes now.</summary>
    /// <param name="place">Where he is.</param>
    /// <param name="anim">Plays "FireReady" when he draws breath.</param>
    public bool IsDue(Vector3 place, SimpleAnimationController anim)
    {
        moveLen += Vector3.Distance(lastPos, place);
        lastPos = place;
        time += World.Current.FrameTime;
        if (IsReady)
        {
            return time >= ReadyTime;
        }

        if (time >= timeToStartFire)
        {
            if (moveLen < fireMoveLen)
            {
                IsReady = true;
                anim.PlayAnim("FireReady", null);
            }

            (moveLen, time) = (0, 0);
        }

        return false;
    }

    /// <summary>Puts a copy of a flame, which is drawn pointing down, before the mouth of a dragon.</summary>
    /// <param name="dragon">Who breathes it. Unturned, he faces right.</param>
    /// <param name="template">The flame.</param>
    /// <param name="mouth">Where it begins.</param>
    /// <param name="isTurned">Whether it points where he looks, and not as it is drawn.</param>
    public static void Blow(Unit dragon, SceneObject template, Transform mouth, bool isTurned = true)
    {
        SceneObject fire = template.Clone(dragon.Object.Parent);
        fire.Transform.Position = mouth.Position with { Z = 0 };
        if (isTurned)
        {
            fire.Transform.LocalAngles = new Vector3(0, 0, dragon.Transform.LocalAngles.Y <= 90 ? 90 : -90);
        }

        fire.Active = true;
        dragon.PlaySEInLevel("Fire");
    }
}
