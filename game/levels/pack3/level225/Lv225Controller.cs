/*
 * Runs the level as a chain of turns, each begun by StartTurn, which sends Pepe home and sets up
 * the monsters and their prizes. Pepe calls StartBattle when he is dropped on a monster; CoBattle
 * then plays the blows, hands over the prize and starts the next turn behind a fade. Pepe's hp and
 * equipment carry over from turn to turn, while the monsters are filled up again. Input is off
 * during the battle and comes back once the next turn is in view; after a defeat or the last
 * victory CoBattle leaves it off.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>Five fights in a row. In the first four Pepe is dropped on one of two slimes and gets what it guards; the fifth is with the golem.
/// It announces (<see cref="PuzzleShow"/>) "Turn1" to "Turn5", "Healed", "Equipped", "Beaten" and the ending "Solved".</summary>
public sealed class Lv225Controller : SceneComponent
{
    public List<Lv225Enemy> enemies = [];
    public Lv225Pepe pepe = null!;
    public Sound pepeAttackSound = null!;
    public Sound pepeSwordAttackSound = null!;
    public Sound enemyAttackSound = null!;
    public Sound guardSound = null!;
    public Sound deadSound = null!;
    public Sound itemGetSound = null!;
    public FadeCanvas fade = null!;
    public SceneObject pathNormal = null!;
    public SceneObject pathFinal = null!;

    private const int FinalTurn = 5;
    private const int MostExchanges = 10;
    private const int HeartValue = 20;
    private const int EquipmentValue = 3;
    private const float FightingDistance = 3;
    private const float Beat = 0.5f;

    /// <summary>What the two slimes guard in each turn before the last.</summary>
    private static readonly Lv225Item.Type[][] Prizes =
    [
        [Lv225Item.Type.Heart, Lv225Item.Type.Sword],
        [Lv225Item.Type.Hat, Lv225Item.Type.Heart],
        [Lv225Item.Type.Heart, Lv225Item.Type.Armor],
        [Lv225Item.Type.Heart, Lv225Item.Type.Shield],
    ];

    public int Turn { get; private set; }

    private static Level level => GameController.Instance.level;

    public void StartTurn(int turn)
    {
        Turn = turn;
        // Comes before the set-up, as SetUpGolem takes the golem's height from where Pepe stands.
        pepe.StartTurn();
        level.Announce($"Turn{turn}");
        if (turn == FinalTurn)
        {
            SetUpGolem();
            return;
        }

        // Pairs by position: in turn 2, Prizes[1] gives enemies[0] the hat and enemies[1] the
        // heart. Both slimes start afresh, also the one that Pepe left alone.
        foreach ((Lv225Enemy slime, Lv225Item.Type prize) in enemies.Zip(Prizes[turn - 1]))
        {
            slime.SetEnemy(0, hp: 10, attack: 4, defense: 0);
            slime.item.SetItem(prize, prize == Lv225Item.Type.Heart ? HeartValue : EquipmentValue);
        }
    }

    public void StartBattle(Lv225Enemy enemy) => StartRoutine(CoBattle(enemy));

    protected override void StartStep()
    {
        // Has to come first: it records the position to which StartTurn sends him back.
        pepe.InitGame(this);
        StartTurn(1);
    }

    private static void Play(Sound clip) => SoundManager.Instance.PlaySE(clip);

    private void SetUpGolem()
    {
        (Lv225Enemy golem, Lv225Enemy spare) = (enemies[0], enemies[1]);
        golem.SetEnemy(1, hp: 22, attack: 9, defense: 0);
        golem.item.SetItem(Lv225Item.Type.Heart, HeartValue);
        (pathNormal.Active, pathFinal.Active) = (false, true);
        golem.Transform.Position = golem.Transform.Position with { Y = pepe.Transform.Position.Y };
        golem.item.Transform.Position = golem.item.Transform.Position with { Y = golem.Transform.Position.Y };
        spare.Object.Active = spare.item.Object.Active = false;
        // Pepe looks for the nearest monster in this list, so the hidden slime must leave it.
        enemies.Remove(spare);
    }

    private IEnumerator CoBattle(Lv225Enemy enemy)
    {
        level.SetInputState(false);
        pepe.IsInactive = true;
        pepe.Transform.Position = enemy.Transform.Position + new Vector3(FightingDistance, 0, 0);
        yield return null;
        yield return CoExchangeBlows(enemy);
        if (pepe.hp == 0)
        {
            Play(deadSound);
            pepe.dead.Dead(1, 0, isSetInactive: false);
            pepe.gauge.Object.Active = false;
            level.Announce("Beaten");
            yield return Beat;
            level.FailAndReloadLevel();
            yield break;
        }

        level.PlaySound("Solved");
        enemy.dead.Dead(1, 0, isSetInactive: false);
        enemy.gauge.Object.Active = false;
        yield return Beat;
        yield return CoTake(enemy.item);
        if (Turn == FinalTurn)
        {
            level.CompleteAfter("Solved");
            yield break;
        }

        yield return fade.CoFadeOut(Beat);
        // Done while the screen is faded out, so that the refilled monsters and Pepe's jump home
        // are not seen. It also lifts the IsInactive set at the start of the battle.
        StartTurn(Turn + 1);
        yield return fade.CoFadeIn(Beat);
        level.SetInputState(true);
    }

    private IEnumerator CoExchangeBlows(Lv225Enemy enemy)
    {
        // Pepe strikes first, and a monster that falls does not strike back: with attack 4, a
        // slime's 10 hp go to 6, 2 and 0, and it has hit him twice. The cap ends the loop even
        // when neither side can hurt the other.
        for (int exchange = 0; exchange < MostExchanges && pepe.hp > 0; exchange++)
        {
            pepe.SetAttack(true);
            enemy.Damage(Math.Max(0, pepe.attack - enemy.defense));
            Play(pepe.IsEquips[0] ? pepeSwordAttackSound : pepeAttackSound);
            yield return Beat;
            pepe.SetAttack(false);
            if (enemy.hp == 0)
            {
                yield break;
            }

            enemy.DoAttack();
            // Kept from going negative, which would heal Pepe: a slime's 4 against defense 3 costs
            // him 1 hp, against defense 6 nothing, and then the guard sound plays.
            int damage = Math.Max(0, enemy.attack - pepe.defense);
            pepe.Damage(damage);
            Play(damage == 0 ? guardSound : enemyAttackSound);
            yield return Beat;
        }
    }

    private IEnumerator CoTake(Lv225Item item)
    {
        pepe.Transform.Position = item.Transform.Position;
        item.GetItem();
        yield return Beat;
        item.dead.Dead(Beat, 0, isSetInactive: false);
        pepe.SetItem(item);
        Play(itemGetSound);
        level.Announce(item.type == Lv225Item.Type.Heart ? "Healed" : "Equipped");
        yield return Beat;
    }
}
