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

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        defaultPos = Transform.LocalPosition;
        base.StartDrag(point, offset);
        weightView?.Active = true;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        weightView?.Active = false;
        RCPRaft raft = controller.raft;
        if (IsOtherSide == raft.IsOtherSide && raft.col!.Bounds.Contains(Transform.Position))
        {
            if (!raft.PutUnit(this))
            {
                GoBack(raft.IsFull ? "Crowded" : "Overloaded");
            }
        }
        else if ((IsOtherSide ? controller.area2Col : controller.area1Col).Bounds.Contains(Transform.Position))
        {
            raft.RemoveUnit(this);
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

    public void Attack() => Get<SimpleAnimationController>()!.PlayAnimSimple("Attack", false);

    private void GoBack(string reason)
    {
        BackToDefaultPosition();
        level.Announce(reason);
    }
}
