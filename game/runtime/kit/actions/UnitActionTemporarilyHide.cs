namespace Tamsel;

/// <summary>Hides an object for a while, be it the thing itself.</summary>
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
