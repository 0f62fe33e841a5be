using Quorvik.Module;

namespace Tamsel;

/// <summary>A tile with a number for a <see cref="CalcGameController"/>: one picture, and a label on it. Its states are "Default" beside the
/// sums, "Taken", and in a sum "Placed" until that is full, then "Right" or "Wrong".</summary>
public sealed class CalcGameDragCell : DragAndDropOrderUnit
{
    public int num;
    public CalcGameController controller = null!;
    public Label label = null!;

    /// <summary>The blank that it lies in.</summary>
    public CalcGameAnswerCell? answerCell { get; set; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        controller.StartDrag(this);
    }

    public override void EndDrag()
    {
        IsDragging = false;
        GameController.Instance.SortSprites(Object, defaultOrder);
        if (!level.IsPausing && controller.EndDrag(this)) // a dialog takes the tile out of the hand: that is no move
        {
            GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Pop);
            return;
        }

        BackToDefaultPosition();
        PlaySound("Reset");
        PlayAnim("Default");
    }

    protected override void StartStep()
    {
        base.StartStep();
        label.Text = $"{num}";
    }
}
