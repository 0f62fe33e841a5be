namespace Tamsel;

/// <summary>The hand of the teaching stages. It drags the first friend to the middle of the board, and Charlotte onto the friend whom she can call back.</summary>
public sealed class TacticsGuide : SceneComponent
{
    public BonusTacticsGame game = null!;

    /// <summary>Its clip presses and lets go while it is led from here.</summary>
    public ClipPlayer hand = null!;

    /// <summary>The stages in which the first move is shown, and Charlotte's.</summary>
    public int firstStage;
    public int princessStage;

    /// <summary>The seconds of the hand's clip at which it sets out and arrives.</summary>
    public float setOutTime;
    public float arrivalTime;

    protected override void FrameStep()
    {
        if (Lesson() is not var (friend, tile))
        {
            hand.Object.Active = false;
            return;
        }

        hand.Object.Active = true;
        float done = Math.Clamp(((hand.Progress % 1 * hand.Length) - setOutTime) / (arrivalTime - setOutTime), 0, 1);
        hand.Transform.Position = Vector3.Lerp(friend.Transform.Position, game.GridPosToWorldPos(tile), done * done * (3 - (2 * done)));
    }

    private (TacticsUnit Friend, Cell Tile)? Lesson()
    {
        if (game.units is not [var first, ..] || game.IsAttacking || game.level.disableInput || InputManager.Instance.IsTouching)
        {
            return null;
        }

        TacticsGameState state = game.State;
        return game.level.Stage == firstStage && state.turn == 0 ? (first, new Cell(game.Size.X / 2, game.Size.Y / 2))
            : game.level.Stage == princessStage && state.turn == 1 && state.players[0].IsDown ? (game.units[^1], state.players[0].pos) : null;
    }
}
