/*
 * Runs the spell under which the knight can be pulled bigger. After StartScaling, CoScaling keeps
 * the time and the glow while FrameStep turns the pinch into currentScale. Reaching targetScale in
 * time calls Complete, and IsComplete then stops both; otherwise CoScaling puts everything back.
 * After a win IsScaling stays true, so no other spell can start.
 */
namespace Tamsel;

/// <summary>As long as a spell lasts, two fingers pull the knight bigger. A giant breaks the golem; anything less shrinks again.</summary>
public sealed class Level18PinchHandler : PinchHandler
{
    /// <summary>What he grows when the fingers spread over the whole screen.</summary>
    private const float scaleRatio = 2;

    /// <summary>The seconds of a spell.</summary>
    private const float scalingTime = 7;

    private static readonly Color Glow = new(210 / 255f, 1, 0);
    private static readonly Color DarkGlow = new(170 / 255f, 1, 0);

    public Level18Knight knight = null!;
    public SceneObject knightSweat = null!;
    public SimpleAnimationController golemAnim = null!;
    public SceneObject golemSweat = null!;

    /// <summary>How big a giant is.</summary>
    public float targetScale = 2.5f;

    private float currentScale = 1;

    /// <summary>A spell lasts.</summary>
    public bool IsScaling { get; private set; }

    public bool IsComplete { get; private set; }

    public void StartScaling()
    {
        if (!IsScaling)
        {
            IsScaling = true;
            SoundManager.Instance.PlaySE("LevelUp");
            StartRoutine(CoScaling());
        }
    }

    protected override void FrameStep()
    {
        // Without a spell, spreading the fingers only plays a clip, and only out of the default
        // one, so that it is not restarted each frame.
        if (!IsScaling && HandlePinch() > 0 && !knight.level.disableInput && knight.Get<ClipPlayer>() is { Playing: "Default" })
        {
            knight.PlayAnim("Stretch");
        }

        if (!IsScaling || IsComplete)
        {
            return;
        }

        // To get from 1 to 2.5 the pinches must add up to 0.75. Closing fingers cannot push him
        // below 1, and a targetScale under 1 would make Clamp throw.
        currentScale = Math.Clamp(currentScale + (scaleRatio * HandlePinch()), 1, targetScale);
        if (currentScale > 1)
        {
            knightSweat.Active = false;
            // Stays set even if he is pinched back to 1; the end of the spell lifts it.
            knight.DisableDrag = true;
        }

        knight.Transform.LocalScale = new Vector3(currentScale);
        if (currentScale >= targetScale)
        {
            Complete();
        }
    }

    /// <summary>He glows to and fro, two seconds each time.</summary>
    private IEnumerator CoScaling()
    {
        for (float elapsed = 0; elapsed <= scalingTime;)
        {
            elapsed += World.FrameTime;
            // The blend is 0 at 0 seconds, 1 at 1 and 0 again at 2.
            knight.SetSpriteColor(Color.Lerp(Glow, DarkGlow, 1 - MathF.Abs((elapsed % 2) - 1)), 0);
            yield return null;
            // FrameStep may have won during the wait; going on would tint him again and finally
            // shrink the giant.
            if (IsComplete)
            {
                yield break;
            }
        }

        currentScale = 1;
        knight.SetSpriteColor(Color.White, 0);
        knight.Transform.LocalScale = Vector3.One;
        knight.PlayAnim("Shrink");
        IsScaling = false;
        knightSweat.Active = true;
        knight.DisableDrag = false;
    }

    private void Complete()
    {
        IsComplete = true;
        GameController game = GameController.Instance;
        game.VibrationNope();
        SoundManager.Instance.StopBGM();
        // CoScaling quits without clearing its tint.
        knight.SetSpriteColor(Color.White, 0);
        game.level.SetInputState(false);
        knight.Get<SimpleAnimationController>()!.PlayAnimSimple("Complete");
        golemSweat.Active = true;
        golemAnim.PlayAnim("Destroy", Win, isHandleInputState: true);
    }

    private void Win()
    {
        golemSweat.Active = false;
        GameController.Instance.level.Complete();
    }
}
