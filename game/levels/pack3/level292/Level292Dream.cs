/*
 * Shows the dream with a short swell, during which input is off, and turns a touch on it into a
 * drag of the heart.
 */
namespace Tamsel;

/// <summary>Abel's dream of his mother. A touch takes the heart out of it.</summary>
public sealed class Level292Dream : Unit
{
    public Level292Heart heart = null!;

    private const float Swelling = 1.1f;

    public void Show()
    {
        Object.Active = true;
        StartRoutine(CoShow());
    }

    public override bool Detect()
    {
        heart.Object.Active = true;
        // The heart must be active before the drag is forced on it. It hides itself when dropped,
        // so another touch can bring it out again.
        level.ForceStartDrag(heart);
        level.PlaySEInList("Heart");
        return base.Detect();
    }

    private IEnumerator CoShow()
    {
        level.SetInputState(false);
        level.PlaySEInList("Dream");
        yield return CoScale(1, Swelling, 0.1f);
        yield return CoScale(Swelling, 1, 0.2f);
        level.SetInputState(true);
    }

    private IEnumerator CoScale(float from, float to, float time) =>
        GameController.Instance.CoTimeAction(time, t => Transform.LocalScale = new Vector3(float.Lerp(from, to, MathF.Min(t, 1))));
}
