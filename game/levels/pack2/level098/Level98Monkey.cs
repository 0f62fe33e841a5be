/*
 * Moves Pepe by drag through StartDrag, UpdateDrag and EndDrag, while FixedStep tests his foot box
 * against the chests. The treasure ends the level through CoComplete; the star's chest counts only
 * in star mode. Both set isFinished, after which FixedStep does nothing and EndDrag no longer
 * starts CoLand.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Pepe is lifted from step to step, and opens the chest at which he comes to stand.</summary>
public sealed class Level98Monkey : Level53Unit
{
    private const int Headline = 91;

    public SceneObject completeImage = null!;
    public BoxCollider treasureCol = null!;
    public BoxCollider myFootCol = null!;
    public SimpleAnimationController treasureAnim = null!;
    public SceneObject key = null!;

    /// <summary>The zone of the star's chest, which lies below it.</summary>
    public BoxCollider starTreasureCol = null!;
    public Star star = null!;

    /// <summary>The rock to his right, into which he cannot be carried.</summary>
    public BoxCollider cliff = null!;

    private bool isFinished;
    private Vector3 dragStartPos;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        dragStartPos = Transform.Position;
        PlayAnim("Carried");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        // Taken before the base moves him, so that the side he came from decides: past the rock's
        // left edge he is raised onto it, otherwise he is pushed back left. With that edge at 5
        // and his feet reaching 5.3, he moves by -0.3.
        bool wasOnTop = myFootCol.Bounds.Center.X > cliff.Bounds.Min.X;
        bool isOver = base.UpdateDrag(point, offset);
        (Bounds feet, Bounds rock) = (myFootCol.Bounds, cliff.Bounds);
        if (feet.Overlaps(rock))
        {
            Transform.Position += wasOnTop ? new Vector3(0, rock.Max.Y - feet.Min.Y, 0) : new Vector3(rock.Min.X - feet.Max.X, 0, 0);
        }

        return isOver;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        Transform.LocalAngles = new Vector3(0, Transform.Position.X > dragStartPos.X ? 0 : 180, 0);
        PlayAnim("Default");
        if (!isFinished)
        {
            StartRoutine(CoLand());
        }
    }

    protected override void FixedStep()
    {
        if (isFinished)
        {
            return;
        }

        base.FixedStep();
        if (IsInactive)
        {
            return;
        }

        if (myFootCol.Bounds.Overlaps(treasureCol.Bounds))
        {
            isFinished = IsInactive = true;
            level.SetInputState(false);
            StartRoutine(CoComplete());
        }
        else if (level.IsStarMode && myFootCol.Bounds.Overlaps(starTreasureCol.Bounds))
        {
            isFinished = IsInactive = true;
            starTreasureCol.Object.GetBelow<SimpleAnimationController>()!.PlayAnimSimple("Open", isHandleInputState: false);
            star.StartAction(0, null);
        }
    }

    /// <summary>The scene answers when he was lifted and has gained nothing by it.</summary>
    private IEnumerator CoLand()
    {
        // Measured before the wait, since the fall takes the height away. From a start at 0, a
        // release at 1.5 with a landing at 0.3 is announced; a landing at 0.5 is not.
        bool wasLifted = Transform.Position.Y > dragStartPos.Y + 1;
        while (!IsGround())
        {
            yield return null;
        }

        // A chest may have ended the level while he fell, hence the second look at isFinished.
        if (wasLifted && !isFinished && Transform.Position.Y < dragStartPos.Y + 0.4f)
        {
            level.Announce("Dropped");
        }
    }

    private IEnumerator CoComplete()
    {
        GameController.Instance.SoundAndVibration("Solved", Vibration.Mode.Nope);
        // Called ahead of the waits, so the ending is already requested when the key vanishes at
        // 0.2 seconds and the picture appears at 1.2.
        level.EndAfter("Treasure", () => level.CompleteSpecial(Headline));
        yield return 0.2f;
        key.Active = false;
        treasureAnim.PlayAnimSimple("Open", isHandleInputState: false);
        yield return 1f;
        completeImage.Active = true;
    }
}
