using Platform.Sounds;

namespace Tamsel;

/// <summary>A sound, and the key by which a level's scripts ask for it.</summary>
public sealed class SoundNode
{
    public string key = "";
    public Sound? audioClip;
}
