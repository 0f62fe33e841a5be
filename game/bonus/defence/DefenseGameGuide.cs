using static Tamsel.DefenseGamePlayerData;

namespace Tamsel;

/// <summary>The hand that shows each kind of move in the stage where it is new. It leaves a player alone who goes his own way.</summary>
public sealed class DefenseGameGuide : SceneComponent
{
    public BonusDefenseGame game = null!;
    public SceneObject hand = null!;

    /// <summary>Its clips are "Drag", in whose middle third the hand travels, and "Tap".</summary>
    public ClipPlayer clips = null!;

    private DefenseGameMove? shown;

    /// <summary>Shows the move that the lesson has for the position on the board, if there is one.</summary>
    public void Show(DefenseGameRules rules)
    {
        DefenseGameState? state = null;
        foreach (DefenseGameMove move in LessonOf(game.level.Stage))
        {
            state ??= rules.Start();
            if (state.IsSameAs(game.State))
            {
                shown = move;
                return;
            }

            state = rules.Play(state, move);
        }
    }

    public void Hide() => (shown, hand.Active) = (null, false);

    protected override void FrameStep()
    {
        // After a loss another hand points at Undo; two at once would only confuse.
        if (shown is not { } move || game.level.IsDragging || game.level.disableInput || game.level.menuButtons.undoPointer.Active)
        {
            hand.Active = false;
            return;
        }

        if (!hand.Active)
        {
            hand.Active = true;
            clips.Play(move.IsDrag ? "Drag" : "Tap");
        }

        float way = Math.Clamp((clips.ProgressOf("Drag") % 1 * 3) - 1, 0, 1);
        Transform.Position = Vector3.Lerp(game.SlotOf(move.From).Transform.Position, game.SlotOf(move.To).Transform.Position, way);
    }

    private static DefenseGameMove[] LessonOf(int stage) => stage switch
    {
        1 => [new(ReserveSlot, 1), DefenseGameMove.Add],
        2 => [new(ReserveSlot, 0), new(0, 1)],
        3 => [new(ReserveSlot, 1), DefenseGameMove.Add, new(ReserveSlot, 1)],
        19 => [new(LaserSlot, 1), DefenseGameMove.Charge, DefenseGameMove.Charge],
        29 => [new(ReserveSlot, 0), DefenseGameMove.Charge, DefenseGameMove.Charge],
        _ => [],
    };
}
