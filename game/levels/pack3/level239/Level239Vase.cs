namespace Tamsel;

/// <summary>A vase that cracks at two taps and breaks at the third.</summary>
public sealed class Level239Vase : Unit
{
    /// <summary>Its picture after each of the first taps.</summary>
    public List<SceneObject> cracks = [];

    /// <summary>What is left standing when it breaks.</summary>
    public SceneObject content = null!;

    /// <summary>The bump that its shards make under the carpet.</summary>
    public SceneObject lump = null!;

    private int tapCount;

    public override bool Detect()
    {
        if (tapCount < cracks.Count)
        {
            cracks[tapCount++].Active = true;
            PlayAnim("Cracked");
            level.Announce("Cracked");
        }
        else
        {
            IsInactive = content.Active = true;
            PlayAnim("Broken", () => lump.Active = true);
            level.Announce("Broken");
        }

        return base.Detect();
    }
}
