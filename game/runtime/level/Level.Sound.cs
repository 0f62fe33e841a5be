using Platform.Sounds;

namespace Tamsel;

/// <content>The sounds of a level. They are found by name in the .sounds file beside its scene, or among the shared ones;
/// <see cref="soundList"/> gives a sound another key.</content>
public partial class Level
{
    public List<SoundNode> soundList = [];

    private readonly List<Routine> soundLoops = [];

    public void PlaySound(string name) => SoundManager.Instance.PlaySE(name);

    public Sound? GetSEInList(string key) => soundList.Find(node => node.key == key)?.audioClip ?? World.Content.Sound(key, Object);

    public void PlaySEInList(string key)
    {
        if (GetSEInList(key) is { } clip)
        {
            SoundManager.Instance.PlaySE(clip);
        }
        else
        {
            World.MissSound(key);
        }
    }

    /// <summary>Repeats a sound until <see cref="StopSEInListLoop"/> is called.</summary>
    public void PlaySEInListLoop(string key)
    {
        if (GetSEInList(key) is { } clip)
        {
            soundLoops.Add(StartRoutine(CoPlaySEInListLoop(clip)));
        }
        else
        {
            World.MissSound(key);
        }
    }

    /// <summary>Stops that sound at once. All other repeating sounds play to their end and stop too.</summary>
    public void StopSEInListLoop(string key)
    {
        SoundManager.Instance.StopSE(GetSEInList(key));
        soundLoops.ForEach(loop => loop.Stop());
        soundLoops.Clear();
    }

    private static IEnumerator CoPlaySEInListLoop(Sound clip)
    {
        while (true)
        {
            if (!SoundManager.Instance.IsSEPlaying(clip))
            {
                SoundManager.Instance.PlaySE(clip);
            }

            yield return null;
        }
    }
}
