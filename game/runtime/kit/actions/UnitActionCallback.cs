namespace Tamsel;

/// <summary>Does all steps of the <see cref="AnimationCallback"/> beside it.</summary>
public sealed class UnitActionCallback : UnitAction
{
    public override void Execute(Unit unit, Unit? invoker)
    {
        base.Execute(unit, invoker);
        Get<AnimationCallback>()!.AnimationCallbackAll();
    }
}
