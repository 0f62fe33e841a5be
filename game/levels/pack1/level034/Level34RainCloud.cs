using Platform.Sounds;

namespace Tamsel;

/// <summary>A cloud that rains itself empty over the hollow, where a lake grows. The scene answers with the states "Raining" and "Full".</summary>
public sealed class Level34RainCloud : SceneComponent
{
    public SceneObject lake = null!;

    /// <summary>From where to where in the world it is over the hollow.</summary>
    public Vector2 hitRangeX;

    /// <summary>The seconds of rain that fill the lake, and the scale of the full lake.</summary>
    public float timeToScale = 3;
    public float targetScale = 1;
    public AudioSource audioSource = null!;

    /// <summary>The drops, which are shown while it rains.</summary>
    public SceneObject rain = null!;

    /// <summary>Shrinks the cloud as the lake grows.</summary>
    public ScaleHandler body = null!;

    private float time;
    private bool isAudioPlaying;
    private bool isStopped;

    public void StopRaining()
    {
        SetRaining(false);
        isStopped = true;
    }

    protected override void FrameStep()
    {
        SetRaining(!isStopped && Transform.Position.X >= hitRangeX.X && Transform.Position.X <= hitRangeX.Y);
        if (!isAudioPlaying)
        {
            return;
        }

        time += World.FrameTime;
        float share = MathF.Min(time / timeToScale, 1);
        lake.Active = true;
        lake.Transform.LocalScale = new Vector3(share * targetScale);
        body.UpdateScale(share);
        if (time >= timeToScale)
        {
            StopRaining();
            Object.Active = false;
            GameController.Instance.level.Announce("Full");
        }
    }

    private void SetRaining(bool isRaining)
    {
        if (isRaining == isAudioPlaying)
        {
            return;
        }

        rain.Active = isAudioPlaying = isRaining;
        if (isRaining)
        {
            audioSource.Play();
            GameController.Instance.level.Announce("Raining");
        }
        else
        {
            audioSource.Stop();
        }
    }
}
