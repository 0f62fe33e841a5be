using Platform.Sounds;

namespace Tamsel;

/// <content>The sounds of a level. They are found by their names in the file beside its scene; the list is for those that the level calls
/// otherwise.</content>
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

    /// <summary>Plays it again and again.</summary>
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

    /// <summary>Ends that sound at once. All others that are repeated end with their present round.</summary>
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
