/*
 * Shows a guard's hearts, blows and death: Damaged acts out a blow, while FromHistory sets him
 * straight to a position's hearts, and both refresh the gauge from hp.
 */
using Tamsel;

namespace Corvane;

/// <summary>A guard. Those who take more than one blow show their hearts.</summary>
public sealed class OneStrokeMazeEnemy : OneStrokeMazeItem
{
    public SceneObject life = null!;
    public List<SceneObject> hearts = [];
    public SceneObject body = null!;
    public NoiseDead dead = null!;

    public int hp { get; private set; }

    /// <summary>He reels from a blow, and fades away if it was the last.</summary>
    public void Damaged(int heartsLeft)
    {
        hp = heartsLeft;
        UpdateLifeGauge();
        Act(hp > 0 ? "Struck" : "Beaten");
        if (hp == 0)
        {
            // His object stays active so that the fade can be seen. IsDead lets a later
            // FromHistory bring him back through Show, which resets the fade.
            IsDead = true;
            dead.Dead(0.25f, 0.25f, isSetInactive: false);
        }
    }

    public void Act(string state) => body.Get<ClipPlayer>()!.Play(state);

    public void Look(bool isRight) => body.Transform.LocalAngles = new Vector3(0, isRight ? 0 : 180, 0);

    public override void Show()
    {
        base.Show();
        dead.ResetAll();
    }

    public override void FromHistory(OneStrokeMazeHistoryNode node)
    {
        base.FromHistory(node);
        hp = node.val;
        UpdateLifeGauge();
    }

    private void UpdateLifeGauge()
    {
        // HeartsOf gives his full count, so a two-heart guard with one left still shows the gauge,
        // with only hearts[0] lit.
        life.Active = hp > 0 && OneStrokeMazeRules.HeartsOf(typeId) > 1;
        for (int i = 0; i < hearts.Count; i++)
        {
            hearts[i].Active = i < hp;
        }
    }
}
