namespace Tamsel;

/// <summary>A bird that climbs while a finger is on the screen and sinks without one. It catches apples.</summary>
public sealed class Glider : Unit
{
    /// <summary>By how many units a second its speed changes in a second, and the most that it reaches.</summary>
    public float lift = 14;
    public float topSpeed = 5;

    /// <summary>The lowest and the highest place at which it flies.</summary>
    public Vector2 heights = new(-7, 8);

    /// <summary>How near an apple must come.</summary>
    public float reach = 1.5f;
    public DriftingApple apple = null!;
    public int applesToWin = 3;

    private float speed;
    private int caught;

    protected override void FrameStep()
    {
        if (level.disableInput)
        {
            return;
        }

        speed = Math.Clamp(speed + ((InputManager.Instance.IsTouching ? lift : -lift) * World.FrameTime), -topSpeed, topSpeed);
        float wanted = Transform.Position.Y + (speed * World.FrameTime);
        float height = Math.Clamp(wanted, heights.X, heights.Y);
        speed = height == wanted ? speed : 0;
        Transform.Position = Transform.Position with { Y = height };
        if (Vector3.Distance(apple.Transform.Position, Transform.Position) < reach)
        {
            Catch();
        }
    }

    private void Catch()
    {
        PlaySound("Select");
        apple.Enter();
        if (++caught == applesToWin)
        {
            apple.Object.Active = false;
            StartAction(0, null);
        }
    }
}
