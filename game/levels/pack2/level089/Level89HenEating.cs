/*
 * Plays the meal on an object of its own while the hen's object is hidden, then shows the egg and
 * brings her back.
 */
namespace Tamsel;

/// <summary>Stands in for the hen while she eats the corn and lays the golden egg.</summary>
public sealed class Level89HenEating : SceneComponent
{
    private const float MealTime = 2;

    public NoiseDead food = null!;
    public SceneObject egg = null!;
    public Level89Hen hen = null!;

    public void PlayAnim()
    {
        Object.Active = true;
        StartRoutine(CoPlay());
    }

    private IEnumerator CoPlay()
    {
        SimpleAnimationController anim = Object.GetBelow<SimpleAnimationController>()!;
        // Input stays off from here until the hen is back, 2 + 1 + 0.5 = 3.5 seconds later.
        hen.SetInputState(false);
        anim.PlayAnimSimple("Eating");
        food.Dead(MealTime, 0, isSetInactive: true);
        hen.PlaySound("BirdVoice");
        yield return MealTime;

        anim.PlayAnimSimple("EggDrop");
        yield return 1f;
        egg.Active = true;
        yield return 0.5f;

        hen.Object.Active = true;
        hen.SetInputState(true);
        hen.PlaySound("Solved");
        Object.Active = false;
    }
}
