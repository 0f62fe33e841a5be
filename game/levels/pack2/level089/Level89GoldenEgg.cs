/*
 * A tap starts a routine that locks input, sets off the egg's dissolve and hands over to the star.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Cracks at a tap and gives up the star.</summary>
public sealed class Level89GoldenEgg : Unit
{
    private const float DissolveTime = 0.5f;

    public Star star = null!;

    public override bool Detect()
    {
        StartRoutine(CoBreak());
        return true;
    }

    private IEnumerator CoBreak()
    {
        SetInputState(false);
        IsInactive = true;
        GameController.Instance.SoundAndVibration("Crack", Vibration.Mode.Pop);
        Get<NoiseDead>()!.Dead(DissolveTime, 0, isSetInactive: false);
        // Waits one frame, not DissolveTime, so the star starts while the dissolve is under way.
        yield return null;
        star.StartAction(0, null);
    }
}
