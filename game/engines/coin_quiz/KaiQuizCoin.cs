/*
 * A tap turns the coin to its next face, then has the quiz add up and judge all coins anew.
 */
namespace Tamsel;

/// <summary>A coin of a <see cref="KaiQuiz"/>.</summary>
public sealed class KaiQuizCoin : Unit
{
    /// <summary>The face it shows.</summary>
    public int currentIndex;
    public SpriteRenderer sr = null!;

    private KaiQuiz quiz = null!;

    public KaiQuizCoin() => interaction = Interaction.Touch;

    public void InitQuiz(KaiQuiz quiz) => this.quiz = quiz;

    public override bool Detect()
    {
        // With three values, face 2 wraps to 0.
        currentIndex = (currentIndex + 1) % quiz.coinNums.Count;
        sr.Sprite = quiz.coinSprites[currentIndex];
        PlaySound("Switch3");
        PlayAnimIfAny("Turned");
        // CheckComplete compares the stored sum, so this must come first.
        quiz.UpdateSum();
        quiz.CheckComplete();
        return base.Detect();
    }
}
