using Platform.Sounds;

namespace Tamsel;

/// <summary>The rush of the water, as loud as the outlets are full.</summary>
public sealed class MineWaterSound : SceneComponent
{
    public List<MineWaterOutlet> outlets = [];
    public AudioSource audioSource = null!;
    public float maxVolume = 1;

    protected override void FrameStep()
    {
        float sum = 0;
        foreach (MineWaterOutlet outlet in outlets)
        {
            sum += outlet.WaterAmount;
        }

        audioSource.Volume = Math.Clamp(maxVolume * sum / Math.Max(outlets.Count, 1), 0, 1);
    }
}
