using System.Globalization;

namespace Tamsel;

/// <summary>The blinking box of a quiz that asks for one number. A press opens the dials, and the number entered there wins or fails the level.
/// <para>A scene holds the template <c>NumberDials</c> and, on a canvas, this box with a button that calls <see cref="OnPressButton"/>.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "TooLittle" or "TooMuch", and the ending "Solved". Level 111 is an example.</para></summary>
public sealed class MathQuizAnswerBox : SceneComponent
{
    public NumericInputCanvas inputCanvas = null!;
    public int answer;
    public UIImageBlink blink = null!;

    /// <summary>Shows the number that was entered.</summary>
    public Label text = null!;

    private const float VerdictDelay = 0.8f;

    private static Level level => GameController.Instance.level;

    public void OnPressButton()
    {
        if (!level.disableInput)
        {
            inputCanvas.Show(OnCloseInputCanvas);
        }
    }

    private void OnCloseInputCanvas()
    {
        level.SetInputState(false);
        int number = inputCanvas.Num();
        text.Text = number.ToString(CultureInfo.InvariantCulture);
        blink.StopBlink();
        blink.Object.Active = false;
        if (number == answer)
        {
            SoundManager.Instance.PlaySE("Solved2");
            GameController.Instance.DelayedAction(() => level.CompleteAfter("Solved"), VerdictDelay);
        }
        else
        {
            level.Announce(number < answer ? "TooLittle" : "TooMuch");
            GameController.Instance.DelayedAction(level.FailAndReloadLevel, VerdictDelay);
        }
    }
}
