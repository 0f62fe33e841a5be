/*
 * Turns each drag of Pepe into at most one action. The drag stores where he stood and lights the
 * door he touches; the drop puts him back to his old height, then looks for an item and after that
 * for a door. An item changes his power, while a door starts either a fight or the passage to its
 * partner. Winning the fight does not take him through, so another drag is needed. Both routines
 * set IsInactive first and clear it only where play goes on.
 */
using Quorvik.Module;
using Quorvik.UI;

namespace Tamsel;

/// <summary>Pepe with his number. He takes the thing he is put down on, or else goes through the door there, past its guard.</summary>
public sealed class Level269Pepe : DragAndDropUnit
{
    public TouchScrollController scrollController = null!;
    public Level269Controller controller = null!;
    public SceneObject body = null!;
    public SceneObject pepeIdle = null!;
    public SceneObject pepeAttack = null!;

    /// <summary>What each of his looks wears, in the order of <see cref="Level269Item.Type"/>.</summary>
    public List<SceneObject> idleEquips = [];
    public List<SceneObject> attackEquips = [];
    public SceneObject fist = null!;
    public NoiseDead dead = null!;
    public NoiseDead equipDead = null!;
    public int power;
    public AnimationNumber animNum = null!;

    private const float OutOfSight = 100;

    private Vector3 startPoint;
    private Level269Gate? selectedGate;

    protected override bool IsRoaming => true;

    /// <summary>
    /// Only the nearest door is tested, so a farther one that he also touches is not returned. With
    /// an empty list MinBy gives null, and so does this.
    /// </summary>
    public Level269Gate? GetGateOnPosition() => controller.gates.MinBy(DistanceTo) is { } gate && IsIntersects(gate.col) ? gate : null;

    public void SetAttack(bool on) => (pepeAttack.Active, pepeIdle.Active) = (on, !on);

    public void RemoveItems()
    {
        SetAttack(false);
        equipDead.Dead(1, 0, isSetInactive: false);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        startPoint = Transform.LocalPosition;
        base.StartDrag(point, offset);
        scrollController.DisableScroll(true);
        Select(GetGateOnPosition());
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        Select(GetGateOnPosition());
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        Select(null);
        if (level.IsPausing)
        {
            Transform.LocalPosition = startPoint;
            scrollController.DisableScroll(false);
            return;
        }

        // Only the sideways part of the drag is kept. This comes before the searches below, so
        // that items and doors are measured from his old height and not from where the finger let
        // go.
        Transform.LocalPosition = Transform.LocalPosition with { Y = startPoint.Y };
        // With equal X the test inside would turn him to 180, so a drop without sideways movement
        // keeps the way he looks.
        if (Transform.LocalPosition.X != startPoint.X)
        {
            body.Transform.LocalAngles = new Vector3(0, Transform.LocalPosition.X > startPoint.X ? 0 : 180, 0);
        }

        // Items go before doors. Those already taken are left out, or one of them could be the
        // nearest and hide another that is still there.
        if (controller.items.Where(item => !item.IsAquired).MinBy(DistanceTo) is { } nearest && IsIntersects(nearest.col))
        {
            Take(nearest);
        }
        else if (GetGateOnPosition() is { } gate)
        {
            // A dead guard counts like none. The return leaves scrolling disabled; after a win
            // CoBattle enables it itself.
            StartRoutine(gate.enemy is { IsDead: false } guard ? CoBattle(guard) : CoScroll(gate.other, 0.5f));
            return;
        }
        else
        {
            PlaySound("Landing2");
            if (IsTapped(startPoint))
            {
                level.Announce("Beckon");
            }
        }

        scrollController.DisableScroll(false);
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        animNum.SetNumber(power, anim: false);
    }

    private float DistanceTo(SceneComponent thing) => Vector3.DistanceSquared(thing.Transform.Position, Transform.Position);

    private void Select(Level269Gate? gate)
    {
        if (gate != selectedGate)
        {
            selectedGate?.Select(false);
            selectedGate = gate;
            gate?.Select(true);
        }
    }

    private void Take(Level269Item item)
    {
        if (item.type == Level269Item.Type.Banana)
        {
            // The order of taking matters: from power 3, a +2 and then an x2 give 10, but the
            // other way round 8.
            power *= item.val;
            level.Announce("Eaten");
        }
        else
        {
            power += item.val;
            // The enum value is the index, so both lists need the four wearable kinds in that
            // order. Both looks are dressed together because SetAttack swaps between them.
            idleEquips[(int)item.type].Active = attackEquips[(int)item.type].Active = true;
            fist.Active &= item.type != Level269Item.Type.Sword;
            PlaySound("Switch3");
            level.Announce("Dressed");
        }

        animNum.SetNumber(power, anim: true);
        item.GetItem();
        level.PlaySEInList("PowerUp");
    }

    private IEnumerator CoBattle(Level269Enemy enemy)
    {
        IsInactive = true;
        Transform.Position = enemy.playerPos.Position;
        body.Transform.Rotation = enemy.playerPos.Rotation;
        level.PlaySEInList("Bird");
        yield return enemy.crow.CoAttack(0.1f, 0.3f, new Vector3(0, -0.5f, 0));
        level.PlaySEInList("Crow");
        SetAttack(true);
        GameController.Instance.SoundAndVibration("Hit2", Vibration.Mode.Nope);
        yield return 0.5f;
        SetAttack(false);
        // Equal numbers lose, so 7 against 7 is a defeat. A win leaves power unchanged.
        if (power > enemy.power)
        {
            enemy.Dead();
            IsInactive = false;
            scrollController.DisableScroll(false);
            yield break;
        }

        level.SetInputState(false);
        level.PlaySEInList("Lose");
        level.Announce("Beaten");
        animNum.Object.Active = false;
        dead.Dead(1, 0, isSetInactive: false);
        yield return 1f;
        level.FailAndReloadLevel();
    }

    private IEnumerator CoScroll(Level269Gate gate, float time)
    {
        IsInactive = true;
        level.PlaySEInList("Gate");
        Transform.Position = Transform.Position with { Y = OutOfSight };
        scrollController.ScrollTo(gate.Transform.Position + new Vector3(0, 5, 0), time);
        yield return time;
        Transform.Position = gate.Transform.Position - new Vector3(0, 0.2f, 0);
        restrictionArea = gate.MovableArea;

        // The doors are at the ends of the rooms, so he comes out looking at the middle.
        body.Transform.LocalAngles = new Vector3(0, Transform.Position.X < 0 ? 0 : 180, 0);
        // At the goal IsInactive stays set, since the closing scene takes over from here.
        if (gate.IsGoal)
        {
            controller.Complete();
        }
        else
        {
            IsInactive = false;
        }
    }
}
