namespace Quorvik.Engine;

/// <summary>Freezes the whole scene but for the touch input.</summary>
public sealed class PauseManager : Pause
{
    /// <summary>What goes on, with all below it.</summary>
    public List<SceneObject> ignoreObjects = [];

    public void Pause() => Begin(World.FindAll<SceneComponent>().Except(Ignored()));

    private IEnumerable<SceneComponent> Ignored()
    {
        IEnumerable<SceneObject> input = InputManager.Instance is { } manager ? [manager.Object] : [];
        return ignoreObjects.Concat(input).SelectMany(thing => thing.GetAllBelow<SceneComponent>()).Append(this);
    }
}
