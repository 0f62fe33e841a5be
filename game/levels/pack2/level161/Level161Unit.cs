namespace Tamsel;

/// <summary>A hero of the last battle. He is dragged from one stand position to another; the standing lich knocks him back.</summary>
public abstract class Level161Unit : DragAndDropOrderUnit
{
    public Level161Controller controller = null!;
    public TouchScrollController touchScrollController = null!;
    public Level161Lich lich = null!;
    public SimpleAnimationController anim = null!;

    /// <summary>How high above his stand position he can be lifted.</summary>
    public float jumpHeight = 8;
    public List<Level161StandPosition> standPos = [];
    public Level161StandPosition currentStandPos = null!;
    public SceneObject shadow = null!;

    public Vector3 defaultWorldPos => currentStandPos.Transform.Position;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        touchScrollController.DisableScroll(true);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Vector3 pos = AdjustPosition(point + offset + draggingOffset);
        Transform.Position = pos with { Y = MathF.Min(pos.Y, defaultWorldPos.Y + jumpHeight) };
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag(); // first, because it puts only those pictures back in their order that are shown
        touchScrollController.DisableScroll(false);
        if (level.IsPausing)
        {
            BackToDefaultPosition();
        }
        else if (lich.state != Level161Lich.State.Hold && IsOnPartner())
        {
            StartThrow();
        }
        else if (lich.state == Level161Lich.State.Nom && IsIntersects(lich.col))
        {
            OnHitLich();
        }
        else
        {
            CheckNewStandPos();
            PlaySound("Landing2");
        }
    }

    public void OnHitLich()
    {
        lich.Attack();
        Lose();
    }

    public void Lose() => StartRoutine(CoLose());

    public Level161StandPosition? GetIntersectsPos() => standPos.Find(pos => IsIntersects(pos.col));

    /// <summary>Puts him on the stand position that he touches, if it is free, or else back on his own.</summary>
    public void CheckNewStandPos()
    {
        if (GetIntersectsPos() is { unit: null } free)
        {
            currentStandPos.unit = null;
            currentStandPos = free;
        }

        currentStandPos.unit = this;
        SetPosition(defaultWorldPos);
        SetDir(Transform.Position.X > lich.Transform.Position.X);
    }

    public void SetDir(bool isR) => Transform.LocalAngles = new Vector3(0, isR ? 180 : 0, 0);

    public void ShowShadow(bool isShown) => shadow.Active = isShown;

    protected abstract bool IsOnPartner();

    protected abstract void StartThrow();

    protected override void StartStep()
    {
        base.StartStep();
        CheckNewStandPos();
    }

    private IEnumerator CoLose()
    {
        level.SetInputState(false);
        ShowShadow(false);
        anim.PlayAnimSimple("Attack", isHandleInputState: false);
        yield return 0.2f;
        BackToDefaultPosition();
        ShowShadow(true);
        anim.PlayAnim("Lose", () =>
        {
            anim.PlayDefault();
            level.SetInputState(true);
            controller.ResetFire();
        });
    }
}
