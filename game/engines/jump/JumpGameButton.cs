/*
 * A touch makes the hero jump and shows the pressed picture for 0.2 seconds, in which further
 * touches start nothing.
 */
namespace Tamsel;

/// <summary>The one button of the jump game.</summary>
public sealed class JumpGameButton : Unit
{
    public JumpGamePlayer player = null!;
    public SpriteRenderer sr = null!;
    public Sprite spriteOn = null!;
    public Sprite spriteOff = null!;

    private bool isPressing;

    public override bool Detect()
    {
        if (!isPressing && !player.IsJumping)
        {
            StartRoutine(CoPressed());
            // Jump does nothing once he has reached the goal, though the button still lights up.
            player.Jump();
        }

        return base.Detect();
    }

    private IEnumerator CoPressed()
    {
        (isPressing, sr.Sprite) = (true, spriteOn);
        yield return 0.2f;
        (isPressing, sr.Sprite) = (false, spriteOff);
    }
}
