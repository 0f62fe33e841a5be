namespace Tamsel;

/// <summary>Runs all steps of the <see cref="AnimationCallback"/> on the same object.</summary>
public sealed class UnitActionCallback : UnitAction
{
    public override void Execute(Unit unit, Unit? invoker)
    {
        base.Execute(unit, invoker);
        Get<AnimationCallback>()!.AnimationCallbackAll();
    }
}
