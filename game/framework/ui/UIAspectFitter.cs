namespace Quorvik.UI;

/// <summary>Shrinks a control once, if it is too wide for the screen.</summary>
public sealed class UIAspectFitter : SceneComponent
{
    /// <summary>The share of the screen's width that it may take.</summary>
    public float maxScaleRatio = 0.95f;

    /// <summary>Whether only its own width counts, not that of what lies on it.</summary>
    public bool IgnoreChildren;

    private bool isUpdated;

    public void UpdateScale()
    {
        if (isUpdated)
        {
            return;
        }

        isUpdated = true;
        float room = maxScaleRatio * Canvas.Height * World.ScreenSize.X / World.ScreenSize.Y;
        float width = IgnoreChildren ? WidthOf(Object) : WidestOf(Object);
        if (width > room)
        {
            Transform.LocalScale = new(room / width);
        }
    }

    protected override void StartStep() => UpdateScale();

    private static float WidthOf(SceneObject thing) =>
        thing.Transform.HasArea ? thing.Transform.Area.SizeDelta.X * thing.Transform.LocalScale.X : 0;

    private static float WidestOf(SceneObject thing)
    {
        float widest = WidthOf(thing);
        foreach (SceneObject child in thing.Children)
        {
            widest = child.Active ? MathF.Max(widest, WidestOf(child)) : widest;
        }

        return widest;
    }
}
