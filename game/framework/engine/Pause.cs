/*
 * Begin stops time and switches off the running scripts among the components it is given; Resume
 * restores both from what Begin has noted. The derived class chooses the components. Calls do not
 * nest: one Resume ends the pause.
 */
namespace Quorvik.Engine;

/// <summary>Freezes scripts, and time with them. What the platform does (drawing, buttons) goes on.</summary>
public abstract class Pause : SceneComponent
{
    private readonly List<SceneComponent> pausingBehaviors = [];
    private float lastTimeScale;

    public bool IsPausing { get; private set; }

    /// <summary>Undoes exactly what the pause has done.</summary>
    public void Resume()
    {
        if (IsPausing)
        {
            IsPausing = false;
            World.TimeScale = lastTimeScale;
            pausingBehaviors.FindAll(script => script != null).ForEach(script => script.Enabled = true);
            pausingBehaviors.Clear();
        }
    }

    private protected void Begin(IEnumerable<SceneComponent> components)
    {
        // A second Begin would note a time scale of 0, and Resume would then leave time standing.
        if (!IsPausing)
        {
            IsPausing = true;
            (lastTimeScale, World.TimeScale) = (World.TimeScale, 0);
            // Scripts that were off already are not noted, so Resume does not wake them.
            pausingBehaviors.AddRange(components.Where(component => component.Enabled && IsScript(component)));
            pausingBehaviors.ForEach(script => script.Enabled = false);
        }
    }

    private static bool IsScript(SceneComponent component) => component.GetType().Assembly != typeof(SceneComponent).Assembly;
}
