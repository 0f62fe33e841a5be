/*
 * Takes one press as the player's answer: it marks the shared question line as finished, writes
 * the number there and, half a second later, hands the verdict to the controller.
 */
namespace Tamsel;

/// <summary>A numbered key below the quiz. Only the first one pressed counts.</summary>
public sealed class Level110Button : SceneComponent
{
    public Level110Controller controller = null!;
    public int myNum;

    /// <summary>The line with the question.</summary>
    public Level110Formula answer = null!;
    public Image buttonImage = null!;
    public Image numImage = null!;
    public Sprite buttonOnSprite = null!;

    /// <summary>
    /// Counts afresh from the question's digits. For 6810 the loops are 1 + 2 + 0 + 1, so the key
    /// numbered 4 is right.
    /// </summary>
    public bool IsRight => answer.GetAnswer() == myNum;

    public void OnPressButton()
    {
        if (!answer.IsFinished && !GameController.Instance.level.disableInput)
        {
            SoundManager.Instance.PlaySE("Switch2");
            // The mark sits on the question line, not on the key, so each key that refers to this
            // line refuses a later press.
            answer.IsFinished = true;
            GameController.Instance.level.SetInputState(false);
            buttonImage.Sprite = buttonOnSprite;
            numImage.Transform.Area.AnchoredPosition = new Vector2(0, -2);
            StartRoutine(CoAnswer());
        }
    }

    private IEnumerator CoAnswer()
    {
        answer.ShowAnswer(myNum);
        SoundManager.Instance.StopBGM();
        yield return 0.5f;
        if (IsRight)
        {
            controller.Complete();
        }
        else
        {
            controller.Failed();
        }
    }
}
