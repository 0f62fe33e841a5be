namespace Tamsel;

/// <summary>An order, and the patience that is left for it.</summary>
public sealed class Level169Balloon : SceneComponent
{
    public Level169Plate plate = null!;
    public Image gauge = null!;

    /// <summary>The colour of the gauge, by the share of patience that is left.</summary>
    public Gradient gradient = null!;

    public Level169Controller controller = null!;

    private Level169Meal meal = new();
    private float t;
    private float time;

    public bool IsActive { get; private set; }

    /// <summary>The share of patience that is used up.</summary>
    public float CurrentT => t / time;

    /// <param name="meal">What is ordered.</param>
    /// <param name="time">The patience in seconds.</param>
    public void SetMeal(Level169Meal meal, float time)
    {
        IsActive = Object.Active = true;
        (this.meal, this.time, t) = (meal, time, 0);
        plate.SetMeal(meal);
        UpdateGauge();
    }

    public void Remove()
    {
        plate.Reset();
        IsActive = Object.Active = false;
    }

    public bool IsSamePlate(Level169Plate plate) => plate.CurrentFoodIds.Order().SequenceEqual(meal.types.Order());

    protected override void FrameStep()
    {
        if (controller.IsFinished || GameController.Instance.level.disableInput)
        {
            return;
        }

        t += World.FrameTime;
        UpdateGauge();
        if (t >= time)
        {
            controller.Failed(this);
        }
    }

    private void UpdateGauge()
    {
        float left = float.Clamp(1 - CurrentT, 0, 1);
        gauge.Transform.LocalScale = new Vector3(left, 1, 1);
        gauge.Color = gradient.At(left);
    }
}
