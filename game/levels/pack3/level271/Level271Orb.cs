/*
 * Reports each tap to the Level271Controller and glows by blending the colours of orb and sign
 * together, from 0 for default to 1 for active.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>An orb of the lock, which glows up when it is tapped.</summary>
public sealed class Level271Orb : Unit
{
    public int id;
    public Level271Controller controller = null!;
    public SpriteRenderer orb = null!;

    /// <summary>The sign on it.</summary>
    public SpriteRenderer text = null!;
    public Color defaultColor;
    public Color ActiveColor;
    public Color defaultTextColor;
    public Color activeTextColor;

    public override bool Detect()
    {
        // A tap that opens the door gets no flash, because the flash ends by fading to 0 and would
        // undo the steady glow that the controller gives through Light.
        if (!controller.OrbPressed(this))
        {
            StopAllRoutines();
            StartRoutine(CoPressed());
        }

        return base.Detect();
    }

    public void Light()
    {
        // Ends a flash still running from an earlier tap, which would otherwise go on overwriting
        // the full glow.
        StopAllRoutines();
        Glow(1);
    }

    protected override void StartStep()
    {
        base.StartStep();
        Glow(0);
    }

    private void Glow(float share) =>
        (orb.Color, text.Color) = (Color.Lerp(defaultColor, ActiveColor, share), Color.Lerp(defaultTextColor, activeTextColor, share));

    private IEnumerator CoPressed()
    {
        GameController.Instance.SoundAndVibration("SwitchOn", Vibration.Mode.Peek);
        yield return GameController.Instance.CoTimeAction(0.2f, t => Glow(MathF.Min(t, 1)));
        yield return GameController.Instance.CoTimeAction(0.5f, t => Glow(1 - MathF.Min(t, 1)));
    }
}
