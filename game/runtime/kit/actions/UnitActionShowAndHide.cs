namespace Tamsel;

/// <summary>Shows the thing and hides it by turns.</summary>
public sealed class UnitActionShowAndHide : UnitAction
{
    /// <summary>What was done last.</summary>
    public bool isShow;

    public override void Execute(Unit unit, Unit? invoker) => SetForce(!isShow);

    public void SetForce(bool isShow) => Object.Active = this.isShow = isShow;
}
