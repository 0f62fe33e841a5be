namespace Tamsel;

/// <summary>One step of an <see cref="AnimationCallback"/>: an object, and what is done to it.</summary>
public sealed class AnimationCallbackNode
{
    public SceneObject target = null!;
    public AnimationCallback.Type type;
}
