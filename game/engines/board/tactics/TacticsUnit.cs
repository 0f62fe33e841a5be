using System.Globalization;

namespace Tamsel;

/// <summary>A friend who is dragged from the reserve onto a <see cref="TacticsBoard"/>. His place is the middle of his figure.</summary>
public class TacticsUnit : DragAndDropUnit
{
    /// <summary>The hearts he takes from each foe in reach.</summary>
    public int attackPower = 1;

    /// <summary>Something that he uses up with his first blow.</summary>
    public SceneObject? attackPwIcon;

    private Vector3 homeScale;

    public TacticsUnit() => (interaction, FixedOrder) = (Interaction.Drag, true);

    public TacticsFriend friend => field ??= Get<TacticsFriend>()!;

    public TacticsPlayerData.Type id => friend.id;

    public bool IsPrincess => id == TacticsPlayerData.Type.Charlotte;

    protected TacticsBoard board { get; private set; } = null!;

    protected override string? Mistake => Get<TacticsFriend>() is null ? "a TacticsUnit stands on a template such as TacticsAbel" : null;

    /// <summary>Where he stands now becomes his place in the reserve.</summary>
    public virtual void InitUnit(TacticsBoard board)
    {
        (this.board, defaultPos, homeScale) = (board, Transform.LocalPosition, Transform.LocalScale);
        friend.attackIcon.Active = attackPower > 1 && !IsPrincess;
        friend.textAttack.Text = attackPower.ToString(CultureInfo.InvariantCulture);
        SetReady();
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        Lift();
        PlaySound("Select2");
    }

    /// <summary>Shows him carried, in front of everybody.</summary>
    public void Lift()
    {
        TacticsBoard.SetOrder(Object, Common.DRAGGING_SPRITE_ORDER);
        ShowInReserve(false);
        Act("Carried");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        board.DragUnit(this);
        return isOver;
    }

    /// <summary>A dialog that opens during the drag makes no move.</summary>
    public override void EndDrag()
    {
        IsDragging = false;
        board.EndHover();
        if (level.IsPausing || !board.DropUnit(this))
        {
            GoHome();
            PlaySound("Reset");
        }
    }

    /// <summary>The input is locked until the clip ends.</summary>
    public virtual void Attack() => friend.anim.PlayAnim("Strike", OnPlayAnim, isHandleInputState: true);

    public virtual void OnAttackEnd()
    {
    }

    public virtual void SetDefaultOrder() => TacticsBoard.SetOrder(Object, 0);

    /// <summary>Shows him waiting in the reserve.</summary>
    public void SetReady()
    {
        BackToDefaultPosition();
        (Transform.LocalScale, IsInactive) = (homeScale, false);
        SetDefaultOrder();
        ShowInReserve(true);
        Act("Default");
        PlayAnim("Default");
    }

    /// <summary>Shows him standing on a tile, as large as the board is.</summary>
    public void SetOnFloor(Cell pos)
    {
        (Transform.Position, IsInactive) = (board.GridPosToWorldPos(pos), true);
        Transform.LocalScale = board.Transform.Scale / Object.Parent!.Transform.Scale;
        board.SetSpriteOrderOnBoard(Object, pos);
        ShowInReserve(false);
        Act("Default");
        PlayAnim("Default");
    }

    /// <summary>He pops up in the reserve.</summary>
    public void GoHome()
    {
        SetReady();
        PlayAnim("Home");
    }

    /// <summary>Plays a state that lasts, such as his joy.</summary>
    public void Act(string state) => friend.anim.PlayAnim(state, null);

    /// <summary>He shakes his head.</summary>
    public void Refuse()
    {
        friend.anim.PlayAnim("Refuse", friend.anim.PlayDefault);
        PlaySound("Denied");
    }

    protected virtual void ShowInReserve(bool isWaiting) => friend.card.Active = isWaiting;

    protected void OnPlayAnim()
    {
        friend.anim.PlayDefault();
        attackPwIcon?.Active = false;
    }
}
