namespace Platform.Draw;

/// <summary>What lies below such an object is drawn together, in the place of the group among the others.</summary>
public abstract class Group : Renderer
{
    internal List<Renderer> Members { get; } = [];

    /// <summary>Prepares the canvas for what the group holds.</summary>
    protected internal override void Draw(Brush brush)
    {
    }

    /// <summary>Undoes what was prepared.</summary>
    protected internal virtual void EndDraw(Brush brush)
    {
    }
}
