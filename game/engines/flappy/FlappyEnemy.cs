using System.Globalization;

namespace Tamsel;

/// <summary>An enemy on the dragon's way. Whoever flies into him fights: both lose power in each frame until one has none left. His object has
/// a trigger.</summary>
public sealed class FlappyEnemy : SceneComponent
{
    private const float VictoryTime = 1;

    public List<NoiseDead> deads = [];
    public List<SimpleAnimationController> anims = [];
    public Label text = null!;
    public int val;

    /// <summary>Whether the dragon shows his second look after this battle.</summary>
    public bool IsSetDragonKingLose;

    public bool isBattleStart { get; private set; }

    protected override void CreateStep() => ShowPower();

    protected override void TriggerEnterStep(Collider other)
    {
        if (!isBattleStart && other.Object.Tag == "Player")
        {
            isBattleStart = true;
            StartRoutine(CoBattle(other.Object.Get<FlappyDragon>()!));
        }
    }

    private IEnumerator CoBattle(FlappyDragon dragon)
    {
        Level level = GameController.Instance.level;
        level.PlaySEInList("BattleStart");
        anims.ForEach(anim => anim.PlayAnimSimple("Attack", isHandleInputState: false));
        dragon.SetKingImage(1);
        while (dragon.Power > 0 && val > 0)
        {
            int loss = Math.Max(Math.Min(dragon.Power, val) / 10, 1);
            dragon.Power -= loss;
            val -= loss;
            dragon.powerText.SetNumber(dragon.Power, anim: false);
            ShowPower();
            do
            {
                yield return null;
            }
            while (level.IsPausing);

            if (dragon.IsDead)
            {
                yield break; // he has left the course or reached the goal meanwhile
            }
        }

        if (val >= dragon.Power)
        {
            level.PlaySEInList("Lose");
            dragon.Dead(isInstance: false);
            yield break;
        }

        level.PlaySEInList("Win");
        deads.ForEach(dead => dead.Dead(VictoryTime, 0, isSetInactive: true));
        text.Object.Active = false;
        if (IsSetDragonKingLose)
        {
            dragon.SetDragonKingImage(1);
        }

        yield return VictoryTime;
        if (!dragon.IsDead)
        {
            dragon.SetKingImage(0);
        }
    }

    private void ShowPower() => text.Text = val.ToString(CultureInfo.InvariantCulture);
}
