namespace Tamsel;

/// <summary>A hero or a monster of an <see cref="RCPController"/>. A monster needs a <see cref="SimpleAnimationController"/> with the state
/// "Attack"; a hero plays "Ambushed", if he has it.</summary>
public sealed class RCPUnit : DragAndDropUnit
{
    public RCPController controller = null!;
    public int Weight = 1;

    /// <summary>Whether it is a hero.</summary>
    public bool IsPlayer;

    /// <summary>What a hero shows when he is attacked.</summary>
    public SceneObject? sweat;

    /// <summary>What shows its weight while it is dragged.</summary>
    public SceneObject? weightView;

    /// <summary>Whether it is on the far bank, or on its way there.</summary>
    public bool IsOtherSide { get; set; }

    /// <summary>From there on a drag lifts it, and so many units later its feet are at the finger. So it stands where the player points.</summary>
    private const float LiftStart = 0.3f;
    private const float LiftWay = 1.5f;

    /// <summary>Who is let go so many units beside his bank wades ashore.</summary>
    private const float WadingReach = 1.5f;

    /// <summary>How near a monster comes to its victim, in units, and how many seconds that takes.</summary>
    private const float StrikeReach = 1.6f;
    private const float ChargeTime = 0.25f;

    /// <summary>The share of the way that it runs, so that several monsters do not end on one spot.</summary>
    private const float ChargeShare = 0.7f;

    private Vector3 grip;
    private float lift;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        (grip, lift) = (point, 0);
        defaultPos = Transform.LocalPosition;
        base.StartDrag(point, offset);
        weightView?.Active = true;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        lift = Math.Clamp((Vector3.Distance(point, grip) - LiftStart) / LiftWay, lift, 1);
        return base.UpdateDrag(point, offset * (1 - lift));
    }

    public override void EndDrag()
    {
        IsDragging = false;
        weightView?.Active = false;
        RCPRaft raft = controller.raft;
        Bounds bank = (IsOtherSide ? controller.area2Col : controller.area1Col).Bounds;
        Vector3 ashore = Vector3.Clamp(Transform.Position, bank.Min, bank.Max);
        if (IsOtherSide == raft.IsOtherSide && raft.col!.Bounds.Contains(Transform.Position))
        {
            if (!raft.PutUnit(this))
            {
                GoBack(raft.IsFull ? "Crowded" : "Overloaded");
            }
        }
        else if (Vector3.Distance(Transform.Position, ashore) < WadingReach)
        {
            Transform.Position = ashore;
            bool wasAboard = raft.IsUnit(this);
            raft.RemoveUnit(this);
            if (IsOtherSide == raft.IsOtherSide && IsTapped(defaultPos))
            {
                level.Announce("Tapped");
            }
            else if (!wasAboard)
            {
                PlaySound("Landing2");
            }
        }
        else
        {
            GoBack("Misplaced");
        }
    }

    public void Lose()
    {
        sweat?.Active = true;
        PlayAnimIfAny("Ambushed");
    }

    /// <summary>Runs up to the nearest hero of its bank and strikes at him.</summary>
    public void Attack()
    {
        Vector3 from = Transform.Position;
        Vector3 victim = controller.units.Where(unit => unit.IsPlayer && unit.IsOtherSide == IsOtherSide)
            .Select(unit => unit.Transform.Position).MinBy(place => Vector3.Distance(place, from));
        bool isLeft = victim.X < from.X;
        Vector3 to = Vector3.Lerp(from, victim + (Vector3.UnitX * (isLeft ? StrikeReach : -StrikeReach)), ChargeShare);
        Transform.LocalAngles = new Vector3(0, isLeft ? 180 : 0, 0);
        StartRoutine(GameController.Instance.CoTimeAction(ChargeTime, share => Transform.Position = Vector3.Lerp(from, to, MathF.Min(share, 1))));
        Get<SimpleAnimationController>()!.PlayAnimSimple("Attack", false);
    }

    private void GoBack(string reason)
    {
        BackToDefaultPosition();
        level.Announce(reason);
    }
}
