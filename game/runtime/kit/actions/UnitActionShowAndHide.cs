namespace Tamsel;

/// <summary>Shows the thing and hides it by turns.</summary>
public sealed class UnitActionShowAndHide : UnitAction
{
    /// <summary>Whether the last run has shown it, so that the next one hides it.</summary>
    public bool isShow;

    public override void Execute(Unit unit, Unit? invoker) => SetForce(!isShow);

    public void SetForce(bool isShow) => Object.Active = this.isShow = isShow;
}
