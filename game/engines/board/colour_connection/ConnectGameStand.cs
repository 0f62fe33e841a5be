namespace Tamsel;

/// <summary>A tap on it brings up the hidden table with a <see cref="ConnectGameController"/>. When that is solved, the table goes and a door opens.
/// It announces (<see cref="PuzzleShow"/>) "Show" with the table, and "Solved" after the door.</summary>
public sealed class ConnectGameStand : Unit
{
    /// <summary>It has the states "Show" and "Hide".</summary>
    public SimpleAnimationController tableAnim = null!;

    /// <summary>It has the state "Open".</summary>
    public SimpleAnimationController doorAnim = null!;

    public ConnectGameController controller = null!;

    public override bool Detect()
    {
        controller.completeCallback = OnComplete;
        controller.IsInactive = true;

        // Another tap would take the table from under the player's hand and bring it up again.
        IsInactive = true;
        tableAnim.Object.Active = true;
        GameController.Instance.VibrationNope();
        PlaySound("OpenDoor");
        tableAnim.PlayAnim("Show", () => controller.IsInactive = false, isHandleInputState: true);
        level.Announce("Show");
        return true;
    }

    /// <summary>What belongs to it may open it as well.</summary>
    public override void StartAction(int id, Unit? invoker)
    {
        base.StartAction(id, invoker);
        if (!IsInactive)
        {
            Detect();
        }
    }

    public void OnComplete()
    {
        SetInputState(false);
        StartRoutine(CoComplete());
    }

    private IEnumerator CoComplete()
    {
        tableAnim.PlayAnimSimple("Hide", isHandleInputState: false);
        yield return 1f;
        doorAnim.PlayAnimSimple("Open", isHandleInputState: false);
        yield return 1f;
        level.CompleteAfter("Solved");
    }
}
