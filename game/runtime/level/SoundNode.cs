using Platform.Sounds;

namespace Tamsel;

/// <summary>What a level calls one of its sounds.</summary>
public sealed class SoundNode
{
    public string key = "";
    public Sound? audioClip;
}
