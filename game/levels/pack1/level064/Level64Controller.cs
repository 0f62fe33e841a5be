using Platform.Sounds;

namespace Tamsel;

/// <summary>Five gargoyles pull faces in a new order each time. That order is the password.</summary>
public sealed class Level64Controller : Level
{
    private const float ShowInterval = 0.5f;

    public List<Level64Statue> statues = [];
    public Level64StandController stand = null!;

    /// <summary>The faces, by their id.</summary>
    public List<Sprite> figureSprites = [];
    public Sound showingSound = null!;

    /// <summary>Plays "Open", or "Wrong" when the password is refused.</summary>
    public SimpleAnimationController doorAnim = null!;
    public Star star = null!;

    private readonly List<int> answers = [0, 1, 2, 3, 4];

    /// <summary>Which statues wear a star in star mode.</summary>
    private readonly List<bool> starIndexes = [true, true, true, false, false];

    public void ShowTable() => stand.Show();

    public void CheckAnswer(List<int> ids)
    {
        if (ids.SequenceEqual(answers))
        {
            doorAnim.PlayAnim("Open", Complete);
        }
        else
        {
            doorAnim.PlayAnimSimple("Wrong", isHandleInputState: false);
            FailAndReloadLevel();
        }
    }

    /// <summary>Whether exactly the statues with a star have been given their faces.</summary>
    public bool CheckStarComplete(List<int> ids) =>
        IsStarMode && ids.SequenceEqual(answers.Select((id, i) => starIndexes[i] ? id : Level64StandController.Empty));

    public void ShowStar() => star.StartAction(0, null);

    protected override void StartStep()
    {
        base.StartStep();
        StartShowFigures();
    }

    private void StartShowFigures()
    {
        SetInputState(false);
        Util.Shuffle(answers);
        if (IsStarMode)
        {
            Util.Shuffle(starIndexes);
        }

        for (int i = 0; i < statues.Count; i++)
        {
            statues[i].Prepare(answers[i], IsStarMode && starIndexes[i]);
        }

        StartRoutine(CoShowFigures());
    }

    private IEnumerator CoShowFigures()
    {
        yield return ShowInterval;
        foreach (Level64Statue statue in statues)
        {
            statue.Object.Active = true;
            statue.Get<ClipPlayer>()!.Play("Show");
            SoundManager.Instance.PlaySE(showingSound);
            yield return ShowInterval;
        }

        SetInputState(true);
    }
}
