namespace Tamsel;

/// <summary>The sleeping Charlotte. Her dream grows while a finger rests on her, and shrinks when it does not.</summary>
public sealed class Level259Princess : DragAndDropUnit
{
    public Level259Controller controller = null!;

    /// <summary>The smallest and the largest scale of the bubble.</summary>
    public Vector2 maskScale;

    /// <summary>By how much that scale changes in a second.</summary>
    public float scaleFactor = 1;
    public SceneObject mask = null!;
    public NoiseDead dead = null!;

    private bool isFinished;

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => false;

    protected override void FrameStep()
    {
        if (isFinished)
        {
            return;
        }

        float size = mask.Transform.LocalScale.X;
        if (IsDragging && size == 0)
        {
            level.PlaySEInList("Dream");
        }

        size += (IsDragging ? scaleFactor : -scaleFactor) * World.FrameTime;
        mask.Transform.LocalScale = new Vector3(Math.Clamp(size, maskScale.X, maskScale.Y));
        if (IsDragging && size >= maskScale.Y)
        {
            isFinished = IsInactive = true;
            level.CancelDrag(this);
            controller.OnDream();
        }
    }
}
