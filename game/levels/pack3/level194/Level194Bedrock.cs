/*
 * Turns shakes of the device into falling stones while the rat sleeps. FrameStep counts the shakes
 * and starts CoFallStone for each full set; that routine drops a clone of the template and, on
 * landing, wakes the rat if it is still asleep. Once the rat is awake or dead, shakes are no
 * longer counted.
 */
using Quorvik.Engine;

namespace Tamsel;

/// <summary>The loose ceiling over the sleeping rat. Shaking drops stones from it, and the first one wakes the rat.</summary>
public sealed class Level194Bedrock : SceneComponent
{
    public GyroController gyro = null!;

    /// <summary>Shakes for one stone.</summary>
    public int StoneFallCount = 5;
    public SceneObject stoneTemplate = null!;
    public BoxCollider startStoneArea = null!;

    /// <summary>The height at which a stone lands.</summary>
    public Transform finishStonePos = null!;
    public FireRat rat = null!;
    public SceneObject hitEffect = null!;

    private int count;

    private static Level level => GameController.Instance.level;

    private bool IsRatAsleep => !rat.IsDead && rat.state == FireRat.State.Sleep;

    protected override void FrameStep()
    {
        if (level.disableInput || !IsRatAsleep || !gyro.UpdateShakeCount(isFirstTime: false))
        {
            return;
        }

        if (!level.IsShowing("Shaken"))
        {
            level.Announce("Shaken");
        }

        // With a count of 5 the fifth shake drops a stone, and the next set starts from 0.
        if (++count >= StoneFallCount)
        {
            count = 0;
            StartRoutine(CoFallStone());
        }
    }

    private IEnumerator CoFallStone()
    {
        level.PlaySEInList("RockFall");
        SceneObject stone = stoneTemplate.Clone(Object.Parent);
        stone.Active = true;
        Bounds area = startStoneArea.Bounds;
        Vector3 start = new(Util.RandF(area.Min.X, area.Max.X), Util.RandF(area.Min.Y, area.Max.Y), 0);
        // Keeps the random X of the start, so the stone falls straight down to the landing height.
        Vector3 end = start with { Y = finishStonePos.Position.Y };
        stone.Transform.Position = start;
        yield return GameController.Instance.CoTimeAction(0.5f, t => stone.Transform.Position = Vector3.Lerp(start, end, Math.Clamp(t, 0, 1)));
        stone.Destroy();
        // Asked again because the rat may have woken or died during the half second of the fall,
        // for instance through an earlier stone. A late stone then just vanishes.
        if (IsRatAsleep)
        {
            rat.WakeUp();
            level.Announce("Awake");
            hitEffect.Transform.Position = end + Vector3.UnitY;
            hitEffect.Active = true;
            yield return 0.5f;
            hitEffect.Active = false;
        }
    }
}
