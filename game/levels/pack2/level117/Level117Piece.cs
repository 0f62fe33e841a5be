namespace Tamsel;

/// <summary>A tablet with a picture on the sphinx's board. The four answers can be dragged into the empty place of the sum; one that
/// is let go elsewhere announces "Astray" (see <see cref="PuzzleShow"/>).</summary>
public sealed class Level117Piece : DragAndDropUnit
{
    public SpriteRenderer icon = null!;

    /// <summary>The ground of the picture, which blinks.</summary>
    public SpriteRenderer bg = null!;

    /// <summary>The place of the sum.</summary>
    public BoxCollider answerCol = null!;

    public Level117Controller controller = null!;

    /// <summary>Seconds from one blink to the next.</summary>
    public float time = 0.5f;

    private float t;

    public Level117Node node { get; private set; } = null!;

    public bool IsHighlight { get; set; }

    /// <summary>Whether its picture stands for the sum that is asked.</summary>
    public bool IsSum => node.num == controller.q1.node.num + controller.q2.node.num;

    public void Show(Level117Node node) => (this.node, icon.Sprite) = (node, node.sprite);

    public void ResetHighlight() => (IsHighlight, bg.Color) = (false, controller.pieceColor);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        level.SortSprites(Object, Common.DRAGGING_SPRITE_ORDER);
    }

    public override void EndDrag()
    {
        level.SortSprites(Object, 1);
        if (!IsIntersects(answerCol) || level.IsPausing) // a pause in the middle of a drag gives no answer
        {
            base.EndDrag();
            level.Announce("Astray");
            return;
        }

        IsDragging = false;
        PlaySound("Switch2");
        Transform.Position = answerCol.Transform.Position;
        controller.CheckAnswer(this);
    }

    protected override void FrameStep()
    {
        if (IsHighlight)
        {
            t += World.FrameTime;
            bg.Color = Color.Lerp(controller.defaultColor, controller.highlightColor, float.Min(t % time, time - (t % time)));
        }
    }
}
