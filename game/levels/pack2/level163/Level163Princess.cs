/*
 * Carries the princess through two phases, parted by isGargoyleDead. Before it is set, dropping
 * her in the gargoyles' box plays her capture and reloads the level. The cloud calls
 * SetGargoyleDead after its last strike, and she runs to her next place; from then on, dropping
 * her at the statue swaps her for the pushing double and frees the statue to slide. The statue
 * calls Complete when it has gone far enough, which swaps her back and ends the level.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The princess, who must keep away from the gargoyles and then pushes the statue. The level announces "Guarded" when she is put
/// behind them too early.</summary>
public sealed class Level163Princess : DragAndDropUnit
{
    /// <summary>Where she reaches the statue.</summary>
    public BoxCollider statueCol = null!;

    /// <summary>Her double who leans against the statue; its parent is shown while she pushes.</summary>
    public SimpleAnimationController pushAnim = null!;

    /// <summary>Her own figure.</summary>
    public SceneObject sr = null!;

    public Level163Statue statue = null!;
    public TouchScrollController touchScrollController = null!;

    /// <summary>Where the gargoyles get her.</summary>
    public BoxCollider gargoyleCol = null!;

    /// <summary>
    /// The order matters: those still shown are paired with headPositions one by one.
    /// </summary>
    public List<SceneObject> gargoyles = [];

    /// <summary>Where each gargoyle leaps to.</summary>
    public List<Transform> headPositions = [];

    /// <summary>Where she stands once the gargoyles are gone.</summary>
    public Transform nextPosition = null!;

    /// <summary>Where the view ends.</summary>
    public Transform statuePos = null!;

    private const float LeapTime = 0.8f;

    private bool isGargoyleDead;
    private Vector3 dragStartPos;

    private SimpleAnimationController Anim => sr.Get<SimpleAnimationController>()!;

    public void SetGargoyleDead()
    {
        isGargoyleDead = true;
        StartRoutine(CoGargoyleDead());
    }

    public void Complete()
    {
        touchScrollController.ScrollTo(statuePos.Position, 1);
        pushAnim.PauseAnim();
        // She takes the double's place before the swap, so she reappears where the pushing was
        // seen.
        Transform.Position = pushAnim.Transform.Position;
        ShowPushing(false);
        PlaySound("Solved2");
        Anim.PlayAnimSimple("Joy");
        level.EndAfter("Solved", level.CompleteWithUIVictory);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        dragStartPos = Transform.Position;
        base.StartDrag(point, offset);
        touchScrollController.DisableScroll(true);
        GameController.Instance.SortSprites(Object, 100);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = AdjustPosition(point + offset + draggingOffset);
        return false;
    }

    public override void EndDrag()
    {
        GameController.Instance.SortSprites(Object, 1);
        touchScrollController.DisableScroll(false);
        // Cleared by hand, because only the last branch below reaches base.EndDrag.
        IsDragging = false;
        if (level.IsPausing)
        {
            BackToDefaultPosition();
        }
        else if (isGargoyleDead && IsIntersects(statueCol))
        {
            Push();
        }
        else if (!isGargoyleDead && IsIntersects(gargoyleCol))
        {
            StartRoutine(CoFailed());
        }
        else
        {
            // Here the gargoyles must still be alive, as the push branch would have taken her
            // otherwise.
            if (IsIntersects(statueCol))
            {
                level.Announce("Guarded");
            }

            base.EndDrag();
        }
    }

    private void Push()
    {
        GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Pop);
        BackToDefaultPosition();
        ShowPushing(true);
        // The statue can be moved only while this animation plays. When it ends without Complete,
        // the swap is undone and she has to be dropped at the statue again.
        pushAnim.PlayAnim("Push", () => ShowPushing(false));
    }

    /// <summary>
    /// Her IsInactive and the statue's are set to opposite values, so only one of the two can be
    /// dragged at a time.
    /// </summary>
    private void ShowPushing(bool isPushing)
    {
        pushAnim.Object.Parent!.Active = IsInactive = isPushing;
        sr.Active = !isPushing;
        statue.IsInactive = !isPushing;
    }

    private IEnumerator CoGargoyleDead()
    {
        // She can't be dragged during the run and the joy after it, about two seconds together.
        IsInactive = true;
        Vector3 start = Transform.Position;
        Anim.PlayAnimSimple("Run");
        touchScrollController.ScrollTo(statuePos.Position, 1);
        // Capping t at 1 keeps her from being carried past nextPosition if the last step
        // overshoots.
        yield return GameController.Instance.CoTimeAction(1, t => SetPosition(Vector3.Lerp(start, nextPosition.Position, MathF.Min(t, 1))));
        Anim.PlayAnimSimple("Joy");
        yield return 1f;
        Anim.PlayDefault();
        IsInactive = false;
    }

    private IEnumerator CoFailed()
    {
        GameController game = GameController.Instance;
        // She keeps the x where she was caught but returns to the height at which the drag began,
        // so she isn't left hanging in the air. The view scrolls to this corrected place.
        Transform.Position = Transform.Position with { Y = dragStartPos.Y };
        SetInputState(false);
        touchScrollController.cameraScrollController.ScrollTo(Transform.Position, 1, null);
        Anim.PlayAnimSimple("Surprise");
        // Hidden gargoyles are dropped before the pairing, so if the first is gone, the second
        // leaps to the first head position. A gargoyle without a partner in headPositions does not
        // leap.
        foreach ((SceneObject gargoyle, Transform head) in gargoyles.Where(gargoyle => gargoyle.Active).Zip(headPositions))
        {
            Vector3 start = gargoyle.Transform.Position;
            gargoyle.Transform.Angles = new Vector3(0, 180, 0);
            game.SortSprites(gargoyle, 200);
            gargoyle.Get<PatrolCharacter>()?.IsPausing = true;
            gargoyle.GetBelow<SimpleAnimationController>()!.PlayAnimSimple("Attack");
            // Not waited for, so all the leaps run side by side; the single wait of LeapTime below
            // lets them land before she vanishes.
            game.TimeAction(LeapTime, t => gargoyle.Transform.Position = Vector3.Lerp(start, head.Position, MathF.Min(t, 1)));
        }

        game.SoundAndVibration("Monster1", Vibration.Mode.Nope);
        yield return LeapTime;
        Get<NoiseDead>()!.Dead(1, 0, isSetInactive: false);
        yield return 1f;
        level.FailAndReloadLevel();
    }
}
