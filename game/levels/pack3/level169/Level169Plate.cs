using Quorvik.Module;

namespace Tamsel;

/// <summary>A plate for up to three things: one that is filled and served, or the picture of an order in a balloon.</summary>
public sealed class Level169Plate : DragAndDropOrderUnit
{
    /// <summary>What lies on a plate, for each <see cref="Level169Food.Type"/>.</summary>
    public List<SceneObject> foodTemplates = [];

    /// <summary>Where it is served. The plates in the balloons have neither this nor a controller.</summary>
    public BoxCollider? targetCol;

    public Level169Controller? controller;

    /// <summary>The first drawing order of the first, second and third thing.</summary>
    private static readonly int[] FoodOrders = [3, 20, 40];

    private readonly List<SceneObject> currentFoods = [];

    public List<Level169Food.Type> CurrentFoodIds { get; } = [];

    public void DropFood(Level169Food food)
    {
        bool isTaken = SetFood(food.type);
        GameController.Instance.SoundAndVibration(isTaken ? "Landing2" : "Denied", isTaken ? Vibration.Mode.Peek : Vibration.Mode.Nope);
    }

    public bool SetFood(Level169Food.Type type)
    {
        int count = currentFoods.Count;
        if (IsInactive || count == FoodOrders.Length)
        {
            return false;
        }

        SceneObject food = foodTemplates[(int)type].Clone(Object);
        food.Active = true;
        food.Transform.LocalPosition = new Vector3(0, count switch { 0 => 0, 1 => -0.36f, _ => 0.24f }, 0);
        if (count == 1)
        {
            currentFoods[0].Transform.LocalPosition = new Vector3(0, 0.53f, 0);
        }

        GameController.Instance.SortSprites(food, FoodOrders[count]);
        CurrentFoodIds.Add(type);
        currentFoods.Add(food);
        return true;
    }

    public void SetMeal(Level169Meal meal)
    {
        Reset();
        meal.types.ForEach(type => SetFood(type));
    }

    public void Reset()
    {
        CurrentFoodIds.Clear();
        currentFoods.ForEach(food => food.Destroy());
        currentFoods.Clear();
    }

    public override void EndDrag()
    {
        if (!level.IsPausing && IsIntersects(targetCol!) && controller!.StartEating(this))
        {
            IsDragging = false;
            GameController.Instance.SortSprites(Object, defaultOrder);
            Transform.Position = targetCol!.Transform.Position;
        }
        else
        {
            base.EndDrag();
        }
    }
}
