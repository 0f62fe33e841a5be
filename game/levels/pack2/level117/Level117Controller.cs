namespace Tamsel;

/// <summary>The sphinx's board: two pictures stand for numbers, and one of four others for their sum. Three right answers win, one wrong answer
/// loses. The scene answers "Right" and "Wrong".</summary>
public sealed class Level117Controller : SceneComponent
{
    public Level117Sequence sequence = null!;
    public List<Level117Node> nodes = [];
    public Level117Piece q1 = null!;
    public Level117Piece q2 = null!;

    /// <summary>The four answers.</summary>
    public List<Level117Piece> selects = [];

    /// <summary>The right answer blinks from this colour towards <see cref="highlightColor"/>.</summary>
    public Color defaultColor;

    public Color highlightColor;

    /// <summary>The colour of a piece at rest.</summary>
    public Color pieceColor;

    public List<Level117Point> points = [];
    public SceneObject correctMark = null!;

    private const int NumQuestion = 3;
    private const int MaxDraws = 1001;

    /// <summary>The sums that are not asked any more. The first two are carved into the board as examples.</summary>
    private readonly List<Level117Question> lastQuestions = [new(2, 1), new(9, 4)];

    private int round;

    private static Level level => GameController.Instance.level;

    public Level117Piece? GetAnswerPiece() => selects.Find(piece => piece.IsSum);

    public void CheckAnswer(Level117Piece piece)
    {
        level.SetInputState(false);
        Level117Piece? answer = GetAnswerPiece();
        answer?.IsHighlight = true;
        if (piece == answer)
        {
            StartRoutine(CoShowCorrectMark());
        }
        else
        {
            level.Announce("Wrong");
            sequence.Failed();
        }
    }

    protected override void StartStep() => BeginRound();

    private void BeginRound()
    {
        ResetPiece();
        UpdatePoint();
        SetQuestion();
    }

    private void SetQuestion()
    {
        for (int draw = 0; draw < MaxDraws; draw++)
        {
            if (InitQuestion())
            {
                return;
            }
        }
    }

    /// <summary>Draws two pictures, and shows them if they make a new sum that a picture stands for.</summary>
    private bool InitQuestion()
    {
        Util.Shuffle(nodes);
        (Level117Node a, Level117Node b) = (nodes[0], nodes[1]);
        int sum = a.num + b.num;
        Level117Node? answer = nodes.Skip(2).Append(a).Append(b).FirstOrDefault(node => node.num == sum);
        List<Level117Node> wrong = nodes.FindAll(node => node.num != sum);
        if (IsSameQuestion(a.id, b.id) || answer is null || wrong.Count < 3)
        {
            return false;
        }

        Util.Shuffle(wrong);
        List<Level117Node> answers = [answer, .. wrong.Take(3)];
        Util.Shuffle(answers);
        q1.Show(a);
        q2.Show(b);
        foreach ((Level117Piece piece, Level117Node node) in selects.Zip(answers))
        {
            piece.Show(node);
        }

        lastQuestions.Add(new Level117Question(a.id, b.id));
        return true;
    }

    private bool IsSameQuestion(int id1, int id2) => lastQuestions.Contains(new(id1, id2)) || lastQuestions.Contains(new(id2, id1));

    private void UpdatePoint()
    {
        for (int i = 0; i < points.Count; i++)
        {
            points[i].SetState(i == round ? Level117Point.State.Current : i < round ? Level117Point.State.Answered : Level117Point.State.ToCome);
        }
    }

    private void ResetPiece()
    {
        foreach (Level117Piece piece in selects)
        {
            piece.BackToDefaultPosition();
            piece.ResetHighlight();
        }
    }

    private IEnumerator CoShowCorrectMark()
    {
        yield return 0.5f;
        correctMark.Active = true;
        level.PlaySound("Solved2");
        level.Announce("Right");
        yield return 1f;
        correctMark.Active = false;
        if (++round >= NumQuestion)
        {
            sequence.Complete();
        }
        else
        {
            BeginRound();
            level.SetInputState(true);
        }
    }
}
