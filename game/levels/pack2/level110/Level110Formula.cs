using System.Globalization;
using Quorvik.UI;

namespace Tamsel;

/// <summary>A line of the quiz: a number, and how many closed loops its digits have.</summary>
public sealed class Level110Formula : SceneComponent
{
    public int Q;
    public AtlasNumber qa = null!;
    public AtlasNumber answerNumber = null!;
    public Color color;

    /// <summary>Whether this is the question, which draws its own number and hides its result.</summary>
    public bool IsAnswerFormula;
    public SceneObject answerSquare = null!;

    private static readonly int[] Loops = [1, 0, 0, 0, 0, 0, 1, 0, 2, 1];
    private static readonly int[] FirstLoopDigits = [6, 8, 9];
    private static readonly int[] LoopDigits = [0, 6, 8, 9];
    private static readonly int[] PlainDigits = [1, 2, 3, 4, 5, 7];

    /// <summary>Whether the player has answered.</summary>
    public bool IsFinished { get; set; }

    public int GetAnswer() => Q.ToString(CultureInfo.InvariantCulture).Sum(digit => Loops[digit - '0']);

    /// <summary>Writes the player's answer into the square, and returns the right one.</summary>
    public int ShowAnswer(int num)
    {
        answerNumber.Object.Active = true;
        answerNumber.SetNumber(num);
        return GetAnswer();
    }

    /// <summary>Draws four digits, of which at least one has a loop.</summary>
    public void CreateRandomAnswer()
    {
        int surePlace = Util.Rand(4);
        Q = 0;
        for (int place = 0; place < 4; place++)
        {
            bool hasLoop = Util.Rand(100) < 50 || place == surePlace;
            int[] pool = !hasLoop ? PlainDigits : place == 0 ? FirstLoopDigits : LoopDigits;
            Q = (Q * 10) + pool[Util.Rand(pool.Length)];
        }
    }

    protected override void StartStep()
    {
        if (IsAnswerFormula)
        {
            CreateRandomAnswer();
        }

        qa.SetNumber(Q);
        answerNumber.SetNumber(GetAnswer());
        (answerNumber.Object.Active, answerSquare.Active) = (!IsAnswerFormula, IsAnswerFormula);
        qa.SetColor(color);
        answerNumber.SetColor(color);
    }
}
