using Platform.Sounds;

namespace Tamsel;

/// <summary>The spell that is drawn from star to star. The scene answers with the state "Solved" or "Fizzle".</summary>
public sealed class Level36LineDrawer : LineDrawer
{
    /// <summary>The numbers of the points of the spell, from one end to the other.</summary>
    public List<int> AnswerIds = [];
    public Level36Mage mage = null!;
    public Level36Water water = null!;
    public Sound magicSound = null!;

    private const float DrySeconds = 1;
    private const float FrozenSeconds = 1;

    /// <summary>A drawing can only begin at one of the two ends of the spell.</summary>
    public override bool CheckSnap(ref Vector3 point)
    {
        if (points.Count > 0)
        {
            return base.CheckSnap(ref point);
        }

        foreach (LineSnapPoint snap in snapPoints)
        {
            if ((snap.id == AnswerIds[0] || snap.id == AnswerIds[^1]) && snap.CheckSnap(point, snapDistance))
            {
                Snap(snap, ref point);
                return true;
            }
        }

        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        List<int> drawn = currentSnapPoints.ConvertAll(point => point.id);
        if (level.IsFinished)
        {
            return;
        }

        if (drawn.SequenceEqual(AnswerIds) || drawn.SequenceEqual(Enumerable.Reverse(AnswerIds)))
        {
            SetInputState(false);
            StartRoutine(CoComplete());
        }
        else
        {
            level.Announce("Fizzle");
        }
    }

    private IEnumerator CoComplete()
    {
        StopBGM();
        water.DisableFailure();
        mage.DoMagic();
        level.Announce("Solved");
        for (float t = World.FrameTime; t < DrySeconds; t += World.FrameTime)
        {
            water.SetWaterAmounts(1 - (t / DrySeconds));
            yield return null;
        }

        water.StopWater();
        SoundManager.Instance.PlaySE(magicSound);
        yield return FrozenSeconds;

        LevelComplete();
    }
}
