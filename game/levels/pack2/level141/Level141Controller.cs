/*
 * Decides after each turn how the fight goes on. Next looks for defeat, then for the arm's fall,
 * and otherwise updates the kraken's rage and passes the turn. The kraken calls Next when its own
 * action ends. Victory runs CoComplete, which clears the battlefield, plays the cutscene and
 * changes to the final picture behind a fade.
 */
namespace Tamsel;

/// <summary>The second battle with the kraken. Its arm must fall before Patrick is squeezed flat.</summary>
public sealed class Level141Controller : KrakenBattle
{
    private const int Headline = 3005;

    public Level141Kraken kraken = null!;

    /// <summary>He has hit points, but no turn.</summary>
    public Level134Unit patrick = null!;
    public SceneObject completeImage = null!;
    public Timeline director = null!;

    public override bool LoseCheck() => base.LoseCheck() || patrick.hp <= 0;

    public override void Next()
    {
        // Defeat is tested first, so if both sides fall together the level is lost and DeadCheck
        // never breaks the arm.
        if (LoseCheck())
        {
            Level.FailAndReloadLevel();
        }
        else if (kraken.DeadCheck())
        {
            StartRoutine(CoComplete());
        }
        else
        {
            // Comes before PassTurn, so that the turn that follows already has the raised damage.
            kraken.MadCheck();
            PassTurn();
        }
    }

    protected override void KrakenTurn() => kraken.DoAction();

    private IEnumerator CoComplete()
    {
        EndFight();
        RemoveCastle();
        foreach (Level134Unit unit in units.Append(patrick))
        {
            unit.unitParam.Object.Active = false;
        }

        yield return GameController.Instance.CoPlayDirector(director, null);
        yield return fade.CoFadeOut(1);
        game.Active = false;
        completeImage.Active = true;
        Level.CompleteSpecial(Headline);
        fade.FadeIn(1);
    }
}
