/*
 * Turns the sideways gap between two fingers into the width of both curtain halves. FrameStep
 * measures the gap, Grip begins a pull, UpdateCurtain applies the drawn length and Finish starts
 * the ending once enough is drawn. A pull lasts until a finger lifts, while currentLength outlives
 * it.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>A curtain that two fingers draw apart. What they have drawn stays, so it may take several tries until it tears open.</summary>
public sealed class Level70Curtain : SceneComponent
{
    /// <summary>The share of its width that a half keeps when the fingers have parted by <see cref="totalLength"/> units.</summary>
    private const float targetScale = 0.15f;
    private const float totalLength = 20;
    private const float detectRatio = 0.8f;

    public Transform curtainR = null!;
    public Transform curtainL = null!;

    /// <summary>The darkness behind the halves.</summary>
    public SceneObject maskR = null!;
    public SceneObject maskL = null!;
    public SimpleAnimationController darkPrincess = null!;
    public SimpleAnimationController daluaAndPrincess = null!;
    public Sound appearingSound = null!;

    private bool isMultiTouching;
    private bool isOpening;
    private bool isOpened;
    private float currentLength;
    private float lastDistanceX;
    private bool isFirstVibration;

    private static Level Level => GameController.Instance.level;

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        if (isOpened || Level.disableInput)
        {
            return;
        }

        if (!input.IsMultiTouch)
        {
            isMultiTouching = isOpening = false;
            return;
        }

        float distanceX = MathF.Abs(input.WorldTouchPosition.X - input.ToWorldPoint(input.SecondTouchPosition).X);
        // Where the fingers lie is tested only in the first frame with two touches. If either
        // misses the curtain, sliding onto it later does nothing; one must lift first.
        if (!isMultiTouching)
        {
            isMultiTouching = true;
            if (input.TouchObject2D(input.TouchPosition) == Object && input.TouchObject2D(input.SecondTouchPosition) == Object)
            {
                Grip();
            }
        }
        else if (isOpening)
        {
            // Only the change since the last frame counts: a gap going from 6 to 7.5 adds 1.5, and
            // closing the fingers takes length away again.
            currentLength = Math.Clamp(currentLength + distanceX - lastDistanceX, 0, totalLength);
            UpdateCurtain();
        }

        // Also stored in the frame of the grip, so the first pull starts from the present gap and
        // does not jump.
        lastDistanceX = distanceX;
    }

    private void Grip()
    {
        isOpening = true;
        Get<ClipPlayer>()!.Play("Gripped");
        if (!isFirstVibration)
        {
            isFirstVibration = true;
            GameController.Instance.VibrationPeek();
        }
    }

    private void UpdateCurtain()
    {
        // Both halves get the same scale; at a drawn length of 16 out of 20 it is 1 - 0.85 * 0.8 =
        // 0.32, and there the curtain tears.
        curtainL.LocalScale = curtainR.LocalScale = new Vector3(float.Lerp(1, targetScale, currentLength / totalLength), 1, 1);
        if (currentLength >= totalLength * detectRatio)
        {
            Finish();
        }
    }

    private void Finish()
    {
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Shock");
        GameController.Instance.VibrationNope();
        Level.SetInputState(false);
        // From here FrameStep returns at once, so the ending can't be started twice.
        isOpened = true;
        maskR.Active = maskL.Active = false;
        darkPrincess.PlayAnim("Break", () =>
        {
            SoundManager.Instance.PlaySE(appearingSound);
            daluaAndPrincess.Object.Active = true;
            daluaAndPrincess.PlayAnim("Show", Level.Complete);
        });
    }
}
