namespace Tamsel;

/// <summary>A seat at a paddle.</summary>
public sealed class Level127Paddler : SceneComponent
{
    /// <summary>The rower, who is shown when the seat is taken.</summary>
    public SceneObject paddler = null!;

    public bool IsActive { get; private set; }

    public void SetActive() => paddler.Active = IsActive = true;

    public void PlayPaddle() => Get<SimpleAnimationController>()!.PlayAnimSimple("Paddle", isHandleInputState: false);

    protected override void StartStep() => paddler.Active = false;
}
