/*
 * Holds the state and effects that a kraken's own class combines into its actions. That class
 * counts turn up and asks IsGreatBlowNext which action is due. Hit deals a blow with its effect,
 * sound and shake, while the two colour methods switch temper, tinting the body and showing or
 * hiding the angry icon together.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>What the kraken has in each <see cref="KrakenBattle"/>: an arm that hits, a temper, and a great blow as every third action.</summary>
public abstract class Kraken : SceneComponent
{
    public KrakenBattle controller = null!;
    public SimpleAnimationController anim = null!;
    public SceneObject armAttackHitEffect = null!;
    public Sound armAttackHitSound = null!;
    public Level134Target LArmTarget = null!;
    public SceneObject LArm = null!;
    public Sound madSound = null!;
    public Color madColor;
    public SceneObject angryIcon = null!;

    /// <summary>What it holds or wears, and does not turn red with it.</summary>
    public List<SceneObject> untinted = [];

    /// <summary>The actions that it has begun.</summary>
    protected int turn { get; set; }

    protected bool isLArmDead { get; set; }

    /// <summary>
    /// True with 2, 5 or 8 actions begun, so it must be read before turn is raised for the action
    /// in question.
    /// </summary>
    protected bool IsGreatBlowNext => turn % 3 == 2;

    /// <summary>
    /// Gathered at the first tint and then kept, hidden sprites included, so a sprite added below
    /// it later keeps its own colour.
    /// </summary>
    private List<SpriteRenderer> sprites => field ??= [.. Object.GetAllBelow<SpriteRenderer>(hiddenToo: true)
        .Except(untinted.SelectMany(thing => thing.GetAllBelow<SpriteRenderer>(hiddenToo: true)))];

    /// <summary>
    /// Only the opacity fades, over one second; the part stays active.
    /// </summary>
    protected static void Dissolve(SceneObject part)
    {
        List<SpriteRenderer> pictures = part.GetAllBelow<SpriteRenderer>(hiddenToo: true);
        GameController.Instance.TimeAction(1, t =>
        {
            foreach (SpriteRenderer picture in pictures)
            {
                picture["_MixOpacity"] = 1 - t;
            }
        });
    }

    protected void Act(string state) => anim.PlayAnim(state, anim.PlayDefault);

    protected void Hit(Level134Unit unit, int damage)
    {
        GameController.Instance.ShowParticle(armAttackHitEffect, unit.Transform.Position);
        unit.Damage(damage);
        SoundManager.Instance.PlaySE(armAttackHitSound);
        GameController.Instance.VibrationPop();
    }

    protected void ChangeMadColor(float time)
    {
        SoundManager.Instance.PlaySE(madSound);
        // The cap at 1 keeps the blend from going past madColor.
        GameController.Instance.TimeAction(time, t => Tint(Color.Lerp(Color.White, madColor, MathF.Min(t, 1))));
        angryIcon.Active = true;
    }

    protected void ChangeNormalColor()
    {
        Tint(Color.White);
        angryIcon.Active = false;
    }

    private void Tint(Color color)
    {
        foreach (SpriteRenderer sprite in sprites)
        {
            sprite.Color = color;
        }
    }
}
