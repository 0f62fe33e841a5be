namespace Tamsel;

/// <summary>What happens to one object.</summary>
public sealed class AnimationCallbackNode
{
    public SceneObject target = null!;
    public AnimationCallback.Type type;
}
