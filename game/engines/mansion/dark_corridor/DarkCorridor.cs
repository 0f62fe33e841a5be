namespace Tamsel;

/// <summary>A long corridor that a <see cref="CorridorKing"/> walks in short steps. After each step it slides until he is back at his place on
/// the screen. All that slides, he too, lies below <see cref="world"/>; the template CorridorDarkness lies outside it.</summary>
public abstract class DarkCorridor : SceneComponent
{
    public SceneObject world = null!;

    /// <summary>Units a second.</summary>
    public float ScrollSpeed = 10;

    /// <summary>The lowest and the highest x of the corridor.</summary>
    public Vector2 worldScrollXRange;

    private Vector2 kingDefaultPos;

    protected abstract CorridorKing Walker { get; }

    protected static Level Level => GameController.Instance.level;

    protected override void CreateStep() => kingDefaultPos = Walker.Transform.Position.AsVector2();

    /// <summary>Slides until the King is at his place, or the corridor at its end.</summary>
    protected IEnumerator CoScrollToKing()
    {
        float dir = Walker.Transform.Position.X > kingDefaultPos.X ? -1 : 1;
        float end = dir < 0 ? worldScrollXRange.X : worldScrollXRange.Y;
        while ((kingDefaultPos.X - Walker.Transform.Position.X) * dir > 0)
        {
            Slide(dir);
            if ((world.Transform.LocalPosition.X - end) * dir >= 0)
            {
                world.Transform.LocalPosition = world.Transform.LocalPosition with { X = end };
                yield break;
            }

            yield return null;
        }
    }

    /// <summary>Moves the corridor by one frame's way: to the right for 1, to the left for -1.</summary>
    protected void Slide(float dir) => world.Transform.LocalPosition += Vector3.UnitX * dir * ScrollSpeed * World.FrameTime;
}
