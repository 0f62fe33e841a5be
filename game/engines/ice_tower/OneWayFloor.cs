namespace Tamsel;

/// <summary>A floor that bears the mage once his feet are above it. Until then he passes in front of it, so that no shelf snags him and no table
/// comes down on his hat.</summary>
public sealed class OneWayFloor : SceneComponent
{
    /// <summary>His feet must come this near to its top.</summary>
    private const float CatchDepth = 0.1f;

    /// <summary>A rising table may press so far into his feet and still bear him.</summary>
    private const float LoseDepth = 0.6f;

    /// <summary>Let go with his feet at most so far below its top, he steps up onto it, if he could have been lifted there.</summary>
    private const float StepUpDepth = 2;

    private bool wasCarried;

    private BoxCollider surface => field ??= Get<BoxCollider>()!;

    private IceTowerMage mage => field ??= World.FindAll<IceTowerMage>().First();

    protected override void FixedStep()
    {
        (Vector3 feet, float top) = (mage.Transform.Position, surface.Bounds.Max.Y);
        float depth = top - feet.Y;
        bool isLetGo = wasCarried && !mage.isDragging && !InputManager.Instance.IsTouching;
        wasCarried = mage.isDragging;
        if (isLetGo && depth is > 0 and < StepUpDepth && top <= mage.Reach && feet.X > surface.Bounds.Min.X && feet.X < surface.Bounds.Max.X)
        {
            (mage.Transform.Position, depth) = (feet with { Y = top }, 0);
        }

        if (surface.Trigger ? depth < CatchDepth : depth > LoseDepth)
        {
            surface.Trigger = !surface.Trigger;
        }
    }
}
