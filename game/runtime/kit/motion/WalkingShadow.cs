namespace Tamsel;

/// <summary>A patrolling shadow that dissolves as the hero comes near. In star mode it may drop the star then.</summary>
public sealed class WalkingShadow : PatrolCharacter
{
    /// <summary>The opacity below which it drops the star.</summary>
    private const float DropOpacity = 0.1f;

    public Transform player = null!;

    /// <summary>The hero's distance at which it is wholly dissolved, and at which it begins to dissolve.</summary>
    public Vector2 vanishRange = new(1, 3);
    public SpriteRenderer sprite = null!;

    /// <summary>Whether it carries the star.</summary>
    public bool HasStar;
    public Star? star;

    private Vector3[] targets = [];

    public WalkingShadow() => isFlip = true;

    protected override void StartStep()
    {
        targets = [.. moveTargets.Select(target => target.Position)];
        base.StartStep();
    }

    protected override Vector3 PlaceOf(int index) => targets[index];

    protected override void FrameStep()
    {
        base.FrameStep();
        float distance = Vector3.Distance(Transform.Position, player.Position);
        if (distance < vanishRange.Y)
        {
            float left = (distance - vanishRange.X) / (vanishRange.Y - vanishRange.X);
            sprite["_MixOpacity"] = left;
            if (left < DropOpacity && HasStar && GameController.Instance.level.IsStarMode)
            {
                HasStar = false;
                DropStar(star!);
            }
        }
        else if (distance > 1.2f * vanishRange.Y)
        {
            sprite["_MixOpacity"] = 1;
        }
    }

    private static void DropStar(Star star)
    {
        star.SetOrder(100);
        star.SetMaskInteraction(MaskMode.None);
        star.Transform.LocalAngles = Vector3.Zero;
        star.StartAction(0, null);
    }
}
