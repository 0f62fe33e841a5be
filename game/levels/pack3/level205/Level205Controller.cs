using Quorvik.Module;

namespace Tamsel;

/// <summary>One figure of stars heals the witch, and a second one lets her freeze the leviathan.</summary>
public sealed class Level205Controller : SceneComponent
{
    /// <summary>The ids of the points of the two figures, in order.</summary>
    public List<int> answer1 = [];
    public List<int> answer2 = [];
    public SceneObject witchDown = null!;
    public SceneObject witchStand = null!;
    public SceneObject witchBook = null!;
    public LineSnapPoint witchDownPoint = null!;
    public LineSnapPoint witchStandPoint = null!;
    public SceneObject healParticle = null!;
    public SceneObject finalParticle = null!;
    public SceneObject witchParticle = null!;
    public NoiseDead leviathan = null!;

    /// <summary>Covers the second figure until the witch is healed.</summary>
    public SceneObject snow = null!;
    public SimpleAnimationController witchAnim = null!;
    public SceneObject orb = null!;
    public SceneObject world = null!;
    public SceneObject complete = null!;
    public FadeCanvas fade = null!;

    /// <summary>0 while the witch lies, 1 while she stands, 2 during the ending.</summary>
    public int State { get; private set; }

    private static Level Level => GameController.Instance.level;

    /// <summary>Returns whether the points are the figure that is due, and starts what follows from it.</summary>
    public bool CheckAnswer(List<LineSnapPoint> points)
    {
        if (!points.Select(point => point.id).SequenceEqual(State == 0 ? answer1 : answer2))
        {
            if (points[^1] == witchDownPoint || points[^1] == witchStandPoint)
            {
                Level.Announce("Misspelt");
            }

            return false;
        }

        if (State == 0)
        {
            GetupWitch();
        }
        else if (State == 1)
        {
            StartRoutine(CoComplete());
        }

        return true;
    }

    public void GetupWitch() => StartRoutine(CoGetupWitch());

    protected override void StartStep() => witchStandPoint.IsActive = false;

    private IEnumerator CoGetupWitch()
    {
        Level.SetInputState(false);
        Level.Announce("Healing");
        healParticle.Active = true;
        Level.PlaySEInList("Heal");
        yield return 1f;

        SoundManager.Instance.PlaySE("Solved");
        witchDown.Active = witchBook.Active = witchDownPoint.IsActive = snow.Active = false;
        witchStand.Active = witchStandPoint.IsActive = true;
        State = 1;
        Level.SetInputState(true);
    }

    private IEnumerator CoComplete()
    {
        State = 2;
        Level.SetInputState(false);
        Level.Announce("Freezing");
        witchAnim.PlayAnim("Attack", null);
        witchParticle.Active = true;
        SoundManager.Instance.StopBGM();
        Level.PlaySEInList("Charge");
        yield return 0.5f;

        finalParticle.Active = true;
        Level.PlaySEInList("Ice");
        leviathan.Dead(5, 0, isSetInactive: false);
        yield return 0.5f;
        SoundManager.Instance.PlaySE("Monster2");
        yield return 2.5f;
        orb.Active = true;
        yield return 2f;

        yield return fade.CoFadeOut(1);
        (world.Active, complete.Active) = (false, true);
        yield return fade.CoFadeIn(1);
        Level.CompleteSpecial(3018);
    }
}
