using Platform.Scene;

namespace Platform.Input;

/// <summary>What lies in front of the level while it is shown. A play-through looks there first for what it names.</summary>
public interface IDialog
{
    SceneObject Object { get; }
}
