namespace Tamsel;

/// <summary>Pepe with Kai on his hat. When the door is open and Kai has flown ahead, he can be led to the banana.</summary>
public sealed class Level226Pepe : DragAndDropUnit
{
    public SceneObject kai = null!;
    public SimpleAnimationController kaiAnim = null!;
    public Transform kaiTarget = null!;

    /// <summary>Where he stands in the doorway.</summary>
    public Transform pepePos = null!;
    public Level226Cage cage = null!;
    public BoxCollider doorCol = null!;

    private bool isComplete;

    public void Complete() => StartRoutine(CoComplete());

    public override void EndDrag()
    {
        if (isComplete && !level.IsPausing && IsIntersects(doorCol))
        {
            (IsDragging, Transform.Position) = (false, pepePos.Position);
            cage.StartAction();
        }
        else
        {
            base.EndDrag();
        }
    }

    private IEnumerator CoComplete()
    {
        yield return 0.5f;
        level.PlaySEInList("Bird");
        level.PlaySEInList("BirdVoice");
        kai.Parent = Object.Parent;
        kaiAnim.PlayAnimSimple("Flying", isHandleInputState: false);
        yield return GameController.Instance.CoMove(kai.Transform, kaiTarget.Position, 0.6f);
        level.PlaySound("Solved");
        kai.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: false);
        (IsInactive, isComplete) = (false, true);
        level.SetInputState(true);
    }
}
