namespace Tamsel;

/// <summary>The gargoyle with the key. The crown makes it faster, the wing lifts its round, and the sun makes a target of it.</summary>
public sealed class Level167Gargoyle : Level167Unit
{
    private static readonly Vector3 Lift = new(0, 3, 0);

    public SceneObject key = null!;

    private PatrolCharacter Walker => Get<PatrolCharacter>()!;

    public override void GetCrown() => Walker.ChangeSpeed(3 * Walker.speed);

    public override void GetWing() => StartRoutine(CoGetWing());

    public void RemoveKey() => key.Active = false;

    private IEnumerator CoGetWing()
    {
        Walker.IsPausing = true;
        Vector3 from = Transform.Position;
        yield return GameController.Instance.CoTimeAction(0.5f, t => Transform.Position = from + (Lift * t));
        Walker.moveTargets.ForEach(point => point.Position += Lift);
        Walker.UpdateTargetPosition();
        Walker.IsPausing = false;
    }
}
