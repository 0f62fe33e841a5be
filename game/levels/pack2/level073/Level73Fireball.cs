namespace Tamsel;

/// <summary>A fireball that flies straight to one side and hits nothing.</summary>
public sealed class Level73Fireball : SceneComponent
{
    public float speed = 8;

    /// <summary>The seconds until it is gone.</summary>
    public float duration = 3;

    private int dir;

    /// <param name="dir">1 is to the right, -1 to the left.</param>
    public void SetDir(int dir)
    {
        this.dir = dir;
        Transform.LocalAngles = new Vector3(0, dir > 0 ? 0 : 180, 0);
    }

    protected override void FrameStep()
    {
        Transform.Position += new Vector3(speed * dir * World.FrameTime, 0, 0);
        duration -= World.FrameTime;
        if (duration < 0)
        {
            Object.Destroy();
        }
    }
}
