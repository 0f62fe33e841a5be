/*
 * Swaps the court between its day and night looks and keeps IsNight, which decides the mage's fate
 * when he is dropped on the gate. The sky calls in only when its angle enters or leaves the night
 * range, so the sound and vibration come once per change.
 */
namespace Tamsel;

/// <summary>Switches the court between day and night.</summary>
public sealed class Level120Controller : SceneComponent
{
    public Color nightColor;
    public List<SceneObject> dayObjects = [];
    public List<SceneObject> nightObjects = [];

    /// <summary>What stays in both and is tinted at night.</summary>
    public List<SpriteRenderer> colorObjects = [];
    public SpriteRenderer ground = null!;
    public Color groundDayColor;
    public Color groundNightColor;
    public Owl owl = null!;

    public bool IsNight { get; private set; }

    public void SetNight()
    {
        Switch(isNight: true, "Solved");
        owl.Chirp();
    }

    public void SetDay() => Switch(isNight: false, "Cancel");

    private void Switch(bool isNight, string sound)
    {
        SoundManager.Instance.PlaySE(sound);
        GameController.Instance.VibrationPop();
        // White leaves a picture's own colours untinted.
        colorObjects.ForEach(picture => picture.Color = isNight ? nightColor : Color.White);
        ground.Color = isNight ? groundNightColor : groundDayColor;
        dayObjects.ForEach(thing => thing.Active = !isNight);
        nightObjects.ForEach(thing => thing.Active = isNight);
        IsNight = isNight;
    }
}
