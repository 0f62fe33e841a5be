namespace Tamsel;

/// <summary>Tints a picture from one colour to another and back, one second each way.</summary>
public sealed class MagicTarget : SceneComponent
{
    private const float transitionTime = 1;

    public Color color1 = Color.White;
    public Color color2 = Color.White;

    private SpriteRenderer sr = null!;
    private float time;
    private bool isUp = true;

    protected override void CreateStep() => sr = Get<SpriteRenderer>()!;

    protected override void FrameStep()
    {
        time += World.FrameTime;
        if (time >= transitionTime)
        {
            isUp = !isUp;
            time -= transitionTime;
        }

        sr.Color = Color.Lerp(color1, color2, isUp ? time : transitionTime - time);
    }
}
