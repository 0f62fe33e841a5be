namespace Tamsel;

/// <summary>Hides the target for some seconds. The target may be the unit itself.</summary>
public sealed class UnitActionTemporarilyHide : UnitAction
{
    public SceneObject target = null!;
    public float time;

    private bool isHiding;

    public override void Execute(Unit unit, Unit? invoker)
    {
        if (!isHiding)
        {
            SetHiding(true);
            GameController.Instance.DelayedAction(() => SetHiding(false), time);
        }
    }

    private void SetHiding(bool isHiding)
    {
        this.isHiding = isHiding;
        target.Active = !isHiding;
    }
}
