/*
 * Carries the key away from the King one flight at a time. MoveToNext starts CoMoveToNext while
 * hiding places are left, then CoMoveFinal, which hides the key at the dummy button and leads him
 * out by finalPosition. Each flight begins with Vanish, which sets isMoving, and further calls are
 * refused until it is cleared. The lists share the index state, so moveTime and dir need an entry
 * for each of moveTargets.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>It flees from the King with the key: to each hiding place in turn, and at last into the header.</summary>
public sealed class Level250Ghost : Unit
{
    public Level250Controller controller = null!;

    /// <summary>For each hiding place: where it is, the seconds of the flight, and the degrees about the vertical axis there.</summary>
    public List<Transform> moveTargets = [];
    public List<float> moveTime = [];
    public List<float> dir = [];
    public NoiseDead dead = null!;
    public SceneObject key = null!;
    public Transform finalPosition = null!;

    private const float FadeTime = 0.5f;

    /// <summary>
    /// Once true, MoveToNext does nothing, and the King no longer tests for him on a drop and holds
    /// his head halfway.
    /// </summary>
    public bool IsFinished { get; private set; }

    /// <summary>The index of the next hiding place.</summary>
    public int state { get; private set; }

    public bool isMoving { get; private set; }

    public override bool Detect()
    {
        GameController.Instance.SoundAndVibration("Denied", Vibration.Mode.Pop);
        return base.Detect();
    }

    public void MoveToNext()
    {
        if (!isMoving && !IsFinished)
        {
            StartRoutine(state < moveTargets.Count ? CoMoveToNext() : CoMoveFinal());
        }
    }

    private void Vanish()
    {
        isMoving = true;
        level.PlaySEInList("Move");
        dead.Reset();
        dead.Dead(FadeTime, 0, isSetInactive: false);
    }

    private void Appear(float degrees)
    {
        Transform.LocalAngles = new Vector3(0, degrees, 0);
        dead.Reset();
        dead.Appear(FadeTime, 0);
    }

    private IEnumerator CoMove(Transform end, float time)
    {
        Vector3 start = Transform.Position;
        // The end is read anew at each step, so a target that shifts during the flight is still
        // met. The cap at 1 keeps him from flying past it.
        return GameController.Instance.CoTimeAction(time, t => Transform.Position = Vector3.Lerp(start, end.Position with { Z = 0 }, MathF.Min(t, 1)));
    }

    private IEnumerator CoMoveToNext()
    {
        Vanish();
        yield return CoMove(moveTargets[state], moveTime[state]);
        level.PlaySEInList("Laugh");
        Appear(dir[state]);
        isMoving = false;
        // Raised last, because the place, the time and the angle above are all read at the old
        // index.
        state++;
    }

    private IEnumerator CoMoveFinal()
    {
        level.SetSpriteSortingLayer(Object, SortingLayer.Overlay);
        Vanish();
        controller.ShowDummyButton();
        yield return CoMove(controller.dummyHintButton.Transform, 0.5f);
        level.PlaySEInList("Hide");
        level.Announce("KeyHidden");
        // Gone before he fades in again, so he reappears at the button without it.
        key.Active = false;
        Appear(0);
        yield return 0.5f;
        level.PlaySEInList("Laugh");
        yield return CoMove(finalPosition, 1);
        (isMoving, IsFinished) = (false, true);
        state++;
        Object.Active = false;
    }
}
