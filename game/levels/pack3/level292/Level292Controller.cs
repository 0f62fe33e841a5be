/*
 * Holds the state of the level and links its steps. Puffs register their clouds through AddCloud,
 * and a dropped cloud asks for a merge or, at the final size, for a check against Abel. A final
 * cloud over the beaten Abel gives way to the dream, whose heart leads to SetAbelBrave, and the
 * brave Abel's blow leads to Complete. The clouds list must hold the live clouds, because merging,
 * trimming and HasDream all read it.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Belphegor's snores merge into a dream for the beaten Abel, and its heart makes him brave enough to win.</summary>
public sealed class Level292Controller : SceneComponent
{
    /// <summary>The clouds of the sizes 2, 3 and 4.</summary>
    public List<Level292Cloud> cloudTemplates = [];
    public int CloudFinalLevel = 4;

    /// <summary>When the sizes of all clouds add up to more, the oldest ones vanish.</summary>
    public int MaxCloudLevelsSum = 7;
    public int currentCloudOrder = 20;
    public Level292Abel abel = null!;
    public Level292Dream dream = null!;
    public Level292BraveAbel braveAbel = null!;
    public SceneObject belphegor = null!;
    public SceneObject mist = null!;
    public SceneObject mistBelphegor = null!;
    public SceneObject sweat = null!;
    public SceneObject world = null!;
    public SceneObject complete = null!;
    public FadeCanvas fade = null!;

    private const int BraveMusic = 2;
    private const int Headline = 3028;

    private readonly List<Level292Cloud> clouds = [];

    public bool isBalloonShown { get; private set; }

    /// <summary>Whether a cloud has become large enough, or is his dream already.</summary>
    public bool HasDream => isBalloonShown || clouds.Exists(cloud => cloud.MyLevel >= CloudFinalLevel);

    private static Level level => GameController.Instance.level;

    /// <summary>
    /// Raises the counter by 3 before returning it, so from 20 the results are 23, 26 and so on,
    /// and a cloud that settles later gets a higher order.
    /// </summary>
    public int CloudOrder() => currentCloudOrder += 3;

    public void AddCloud(Level292Cloud cloud)
    {
        clouds.Add(cloud);
        // With a limit of 7, sizes 3, 3 and 1 may stay; one more 1 makes 8, so the 3 at the front
        // goes and 5 remains. The front cloud may be under the finger, so its drag is cancelled
        // before it is destroyed.
        while (clouds.Sum(each => each.MyLevel) > MaxCloudLevelsSum)
        {
            level.CancelDrag(clouds[0]);
            Remove(clouds[0]);
        }
    }

    public bool CheckCloudMerge(Level292Cloud cloud)
    {
        // Final clouds are ruled out on both sides of a merge. If several clouds overlap, Find
        // takes the one that has been in the list longest.
        if (isBalloonShown || cloud.MyLevel >= CloudFinalLevel
            || clouds.Find(each => each != cloud && each.MyLevel < CloudFinalLevel && cloud.IsIntersects(each.col!)) is not { } other)
        {
            return false;
        }

        MergeCloud(cloud, other);
        return true;
    }

    /// <summary>The largest cloud, if it is where he is.</summary>
    public Level292Cloud? DreamAt(Level292Abel abel) => clouds.Find(cloud => cloud.MyLevel >= CloudFinalLevel && abel.IsIntersects(cloud.col!));

    public void CheckCloudBalloonDrop(Level292Cloud cloud)
    {
        if (!abel.IsDown)
        {
            cloud.Refuse();
        }
        else if (!isBalloonShown && cloud.BalloonFootCol!.Bounds.Contains(abel.attackPos.Position))
        {
            // HasDream must stay true once the cloud has left the list, or the snores would not
            // stop; this flag takes over from the cloud.
            isBalloonShown = abel.IsInactive = true;
            dream.Show();
            Remove(cloud);
        }
    }

    public void SetAbelBrave()
    {
        (abel.Object.Active, braveAbel.Object.Active, dream.Object.Active, sweat.Active) = (false, true, false, true);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlayBGM(BraveMusic);
        level.PlaySEInList("Brave");
        level.Announce("Brave");
    }

    public void Complete() => StartRoutine(CoComplete());

    private void MergeCloud(Level292Cloud c1, Level292Cloud c2)
    {
        // The templates start at size 2, hence the index size - 2: 1 + 1 takes template 0, while 3
        // + 2 is capped at 4 and takes template 2.
        int size = Math.Min(c1.MyLevel + c2.MyLevel, CloudFinalLevel);
        Level292Cloud merged = cloudTemplates[size - 2].Object.Clone(c1.Object.Parent).Get<Level292Cloud>()!;
        merged.Object.Active = true;
        merged.Transform.Position = ((c1.Transform.Position + c2.Transform.Position) / 2) with { Z = 0 };
        merged.MyLevel = size;
        // InitGame sorts the cloud by its size, so MyLevel has to be set first.
        merged.InitGame(this);
        Remove(c1);
        Remove(c2);
        // Added without the trimming of AddCloud, since a merge cannot raise the sum. At the end
        // of the list, the merged cloud counts as the newest.
        clouds.Add(merged);
        GameController.Instance.SoundAndVibration("Capped", Vibration.Mode.Peek);
        if (size == CloudFinalLevel)
        {
            SoundManager.Instance.PlaySE("Solved");
        }
    }

    private void Remove(Level292Cloud cloud)
    {
        clouds.Remove(cloud);
        cloud.Object.Destroy();
    }

    private IEnumerator CoComplete()
    {
        // The two scenes are swapped between the fades, so that the change is not seen.
        yield return fade.CoFadeOut(1);
        (world.Active, complete.Active) = (false, true);
        yield return fade.CoFadeIn(1);
        level.CompleteSpecial(Headline);
    }
}
