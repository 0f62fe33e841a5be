using Quorvik.UI;

namespace Tamsel;

/// <summary>A popup of this game: the device gives a short shake, and its window pops up or slides in. Both are counted in frames,
/// since time often stands still behind it.</summary>
public class VexaPopup : Popup
{
    /// <summary>The window that moves.</summary>
    public Transform popup = null!;
    public bool isAnim = true;

    /// <summary>Whether it slides in from below.</summary>
    public bool IsSlidingAnim;

    public override void Show(Action? callback)
    {
        base.Show(callback);
        GameController.Instance?.VibrationPop();
        if (isAnim)
        {
            StartRoutine(IsSlidingAnim ? CoSlidingShow() : CoShow());
        }
    }

    private IEnumerator CoShow() => CoSteps(8, done => popup.LocalScale = new Vector3(float.Lerp(0.9f, 1, done)));

    private IEnumerator CoSlidingShow()
    {
        Vector3 place = popup.LocalPosition;
        Vector3 start = place with { Y = -1000 };
        return CoSteps(20, done => popup.LocalPosition = Vector3.Lerp(start, place, done));
    }

    private static IEnumerator CoSteps(int steps, Action<float> step)
    {
        for (int i = 1; i <= steps; i++)
        {
            step((float)i / steps);
            yield return null;
        }
    }
}
