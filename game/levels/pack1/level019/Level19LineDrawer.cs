using Platform.Sounds;

namespace Tamsel;

/// <summary>What is drawn across the cloud. The right figure, in one line, brings thunder down on all goblins. The level
/// answers others with the state "Fizzle".</summary>
public sealed class Level19LineDrawer : LineDrawer
{
    private const float CastSeconds = 0.5f;
    private const float StrikeSeconds = 0.2f;
    private const float LoseSeconds = 1;

    /// <summary>The numbers of the points of the right figure, from one end to the other.</summary>
    public List<int> AnswerIds = [];
    public SimpleAnimationController mage = null!;

    /// <summary>One bolt of thunder. Each goblin gets his own.</summary>
    public SceneObject thunderParticle = null!;
    public List<SimpleAnimationController> goblins = [];
    public SceneObject goblinContainer = null!;
    public SceneObject sweat = null!;
    public Sound thunderSound = null!;

    /// <summary>The points of the figure that shows the star. It ends where it begins.</summary>
    public List<int> StarAnswerIds = [];
    public Star star = null!;

    public override void Init(Level level)
    {
        base.Init(level);
        allowSnapToSamePoint |= level.IsStarMode;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        List<int> drawn = currentSnapPoints.ConvertAll(point => point.id);
        if (drawn.SequenceEqual(AnswerIds) || drawn.SequenceEqual(Enumerable.Reverse(AnswerIds)))
        {
            SetInputState(false);
            StartRoutine(CoComplete());
        }
        else if (level.IsStarMode && IsStarFigure(drawn))
        {
            star.Object.Active = true;
            star.StartAction(0, null);
        }
        else if (drawn.Count > 1)
        {
            level.Announce("Fizzle");
        }
    }

    /// <summary>All its points in any order, and one of them twice.</summary>
    private bool IsStarFigure(List<int> drawn)
    {
        StarAnswerIds.ForEach(id => drawn.Remove(id));
        return drawn is [int twice] && StarAnswerIds.Contains(twice) && currentSnapPoints.Count == StarAnswerIds.Count + 1;
    }

    private IEnumerator CoComplete()
    {
        StopBGM();
        PlaySound("LevelUp");
        sweat.Active = false;
        mage.PlayAnimSimple("Magic");
        yield return CastSeconds;

        GameController.Instance.VibrationNope();
        SoundManager.Instance.PlaySE(thunderSound);
        foreach (SimpleAnimationController goblin in goblins)
        {
            SceneObject thunder = thunderParticle.Clone();
            thunder.Transform.Position = goblin.Transform.Position;
            thunder.Active = true;
        }

        yield return StrikeSeconds;

        goblins.ForEach(goblin => goblin.PlayAnimSimple("Lose"));
        yield return LoseSeconds;

        goblinContainer.Active = false;
        LevelComplete();
    }
}
