namespace Tamsel;

/// <summary>Moves its object at a steady speed.</summary>
public sealed class AutoScroll : SceneComponent
{
    /// <summary>Units a second, in the world.</summary>
    public Vector3 moveVec;
    public bool IsAwakeAndScroll = true;

    public bool IsScrolling { get; set; }

    protected override void StartStep() => IsScrolling |= IsAwakeAndScroll;

    protected override void FrameStep()
    {
        if (IsScrolling)
        {
            Transform.Position += moveVec * World.FrameTime;
        }
    }
}
