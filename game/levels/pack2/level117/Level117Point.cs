namespace Tamsel;

/// <summary>The lamp of one of the sphinx's questions. A ring pulses around the present one.</summary>
public sealed class Level117Point : SceneComponent
{
    public Color activeColor;
    public Color inactiveColor;
    public SpriteRenderer point = null!;
    public SceneObject circle = null!;
    public Vector3 startScale = new(4.35f);
    public Vector3 endScale = new(6.2f);

    /// <summary>Seconds from one pulse to the next.</summary>
    private const float time = 1;

    private bool isActive;
    private float t;

    public enum State
    {
        ToCome,
        Current,
        Answered,
    }

    public void SetState(State state)
    {
        point.Color = state == State.ToCome ? inactiveColor : activeColor;
        circle.Active = isActive = state == State.Current;
    }

    protected override void FrameStep()
    {
        if (isActive)
        {
            t += World.FrameTime;
            circle.Transform.LocalScale = Vector3.Lerp(startScale, endScale, t % time);
        }
    }
}
