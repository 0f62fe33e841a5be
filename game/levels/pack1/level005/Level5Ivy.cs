namespace Tamsel;

/// <summary>Ivy in several layers. Rubbing takes one after the other away, and then the trigger tells who stands behind it.</summary>
public sealed class Level5Ivy : RubbingUnit
{
    /// <summary>The layers. The first one goes first.</summary>
    public List<SceneObject> ivies = [];

    /// <summary>How many rubs in all it takes until each layer is gone.</summary>
    public List<int> rubCounts = [];

    private readonly List<SpriteRenderer> mats = [];
    private int idx;

    public override void Init(Level level)
    {
        base.Init(level);
        mats.AddRange(ivies.Select(ivy => ivy.Get<SpriteRenderer>()!));
        mats.ForEach(mat => mat["_MixOpacity"] = 1);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        PlayAnim("Rustle");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        int need = rubCounts[idx];
        mats[idx]["_MixOpacity"] = MathF.Max(0, 1 - ((float)currentRubCount / need));
        if (currentRubCount < need)
        {
            return false;
        }

        ivies[idx].Active = false;
        idx++;
        if (idx < ivies.Count)
        {
            return false;
        }

        Object.Active = false;
        SoundManager.Instance.PlaySE("Solved");
        Detect();
        return true;
    }

    /// <summary>What has been rubbed away stays away.</summary>
    public override void EndDrag()
    {
    }
}
