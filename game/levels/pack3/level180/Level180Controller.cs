/*
 * Deals the desserts at the start, brings more down when Abel bumps into Bocco, and plays both
 * endings. Desserts are not created or destroyed: StartStep gathers those below this object and
 * marks the surplus dead, Bocco's meals mark more, and FallFood revives dead ones in their places.
 * IsTableEmpty lets Bocco announce that nothing is left.
 */
using Platform.Sounds;
using Quorvik.Engine;
using Quorvik.Module;

namespace Tamsel;

/// <summary>Lays the dessert stand, refills it and ends the level.</summary>
public sealed class Level180Controller : SceneComponent
{
    public Level180Bocco bocco = null!;
    public List<Sprite> foodSprites = [];
    public int startFoodCount = 8;
    public SceneObject princess = null!;
    public Sound? screamSound;

    /// <summary>What is seen in the hamper, the uppermost first.</summary>
    public List<SceneObject> spares = [];

    private const int SparesPerBump = 2;

    private readonly RandomEx rand = new(0);
    private List<Level180Food> foods = [];

    public bool IsTableEmpty => foods.TrueForAll(food => food.IsDead);

    private static Level level => GameController.Instance.level;

    /// <summary>Up to so many empty places on the stand are filled from above.</summary>
    public void FallFood(int n)
    {
        List<Level180Food> missing = foods.FindAll(food => food.IsDead);
        // Shuffled so that the places refilled vary; if fewer than n are empty, all of them are
        // filled.
        rand.Shuffle(missing);
        foreach (Level180Food food in missing.Take(n))
        {
            food.Appear();
        }

        // Hides the first two still visible, so five spares would go as 2, 2 and 1.
        foreach (SceneObject spare in spares.FindAll(spare => spare.Active).Take(SparesPerBump))
        {
            spare.Active = false;
        }
    }

    public void Lose() => StartRoutine(CoLose());

    public void Complete() => StartRoutine(CoComplete());

    protected override void StartStep()
    {
        foods = Object.GetAllBelow<Level180Food>();
        rand.Shuffle(foods);
        int dealt = 0;
        foreach (Level180Food food in foods)
        {
            // Must come before SetSprite, which reads the pictures through this controller.
            food.InitGame(this);
            if (!food.IsOnDish)
            {
                // Surplus desserts get a picture too, ready for when they fall.
                food.SetSprite(rand.Range(0, foodSprites.Count));
                // The list is shuffled, so which desserts begin on the stand varies. Those marked
                // IsOnDish are not counted in startFoodCount.
                if (dealt++ >= startFoodCount)
                {
                    food.Dead();
                }
            }
        }
    }

    private IEnumerator CoLose()
    {
        level.SetInputState(false);
        GameController.Instance.SoundAndVibration("Shock", Vibration.Mode.Nope);
        level.Announce("Caught");
        princess.Get<NoiseDead>()!.Dead(1, 0, false);
        yield return 1f;
        level.FailAndReloadLevel();
    }

    private static IEnumerator CoComplete()
    {
        level.SetInputState(false);
        level.Announce("Unmasked");
        yield return 1f;
        level.EndAfter("Hiccup", level.CompleteWithDarkSound);
    }
}
