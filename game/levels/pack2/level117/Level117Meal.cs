using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The sphinx's dinner. She eats it and asks her questions all the same; in star mode she spits out the star that was in it.</summary>
public sealed class Level117Meal : DragAndDropOrderUnit
{
    /// <summary>Where it lies while she eats.</summary>
    public Transform targetPos = null!;

    /// <summary>Her mouth.</summary>
    public BoxCollider targetCol = null!;

    public Level117Sphinx sphinx = null!;
    public Sound eatingSound = null!;
    public TouchAndFoundStar star = null!;
    public Star starInMeal = null!;

    /// <summary>Where the star lands.</summary>
    public Transform starTargetPos = null!;

    private const float EatingTime = 2;
    private const float FlightTime = 0.5f;

    public override void EndDrag()
    {
        if (IsIntersects(targetCol))
        {
            StartRoutine(CoEat());
        }
        else
        {
            base.EndDrag();
        }
    }

    private IEnumerator CoEat()
    {
        IsInactive = sphinx.IsInactive = true;
        Transform.Position = targetPos.Position;
        GameController.Instance.SoundAndVibration(eatingSound, Vibration.Mode.Nope);
        sphinx.Anim().PlayAnimSimple("Eating", isHandleInputState: false);
        Get<NoiseDead>()!.Dead(EatingTime, 0, isSetInactive: false);
        yield return EatingTime;

        sphinx.Anim().PlayDefault();
        sphinx.Laugh();
        sphinx.IsInactive = false;
        starInMeal.Object.Active = false;
        if (level.IsStarMode)
        {
            star.Object.Active = star.IsInactive = true;
            PlaySound("Solved");
            Vector3 from = star.Transform.Position;
            yield return GameController.Instance.CoTimeAction(FlightTime, t =>
            {
                star.Transform.Position = Vector3.Lerp(from, starTargetPos.Position, float.Min(t, 1));
                star.Transform.LocalAngles = new Vector3(0, 0, 180 * (1 - t));
            });
            star.IsInactive = false;
        }
    }
}
