/*
 * Decides after each action of the kraken whether the battle is lost, won or goes on. The kraken's
 * TurnEnd calls Next, and KrakenTurn hands the kraken the units that it can hit. A win replaces
 * the battle with the closing scene.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The first battle with the kraken. It is won when the head falls.</summary>
public sealed class Level134Controller : KrakenBattle
{
    public Level134Kraken kraken = null!;
    public Sound deadSound = null!;
    public Level134CompleteScene completeScene = null!;

    public override void Next()
    {
        // The loss is tested first, so it counts even if the head has no hit points left.
        // DeadCheck also breaks parts, and is not reached then.
        if (LoseCheck())
        {
            StartRoutine(CoFailed());
        }
        else if (kraken.DeadCheck())
        {
            StartRoutine(CoComplete());
        }
        else
        {
            PassTurn();
        }
    }

    protected override void KrakenTurn() => kraken.DoAction(units.FindAll(IsTarget));

    private IEnumerator CoFailed()
    {
        Level.SetInputState(false);
        SoundManager.Instance.PlaySE(deadSound);
        foreach (Level134Unit unit in units.Where(unit => unit.hp <= 0))
        {
            unit.Dead();
        }

        Level.Announce("Lost");
        yield return 0.5f;
        Level.FailAndReloadLevel();
    }

    private IEnumerator CoComplete()
    {
        EndFight();
        Level.Announce("Burst");
        yield return 1f;
        RemoveCastle();
        yield return null;
        yield return fade.CoFadeOut(1);
        game.Active = false;
        SceneObject ending = completeScene.Object.Clone();
        ending.Active = true;
        yield return fade.CoFadeIn(1);
        // Started on the clone, as completeScene is just its template, and after the fade, so that
        // the ebb is seen from its beginning.
        ending.Get<Level134CompleteScene>()!.StartScene();
    }
}
