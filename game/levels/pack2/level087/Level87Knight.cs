using Platform.Sounds;

namespace Tamsel;

/// <summary>Strikes arrows back. His state "Attack" calls <see cref="OnHitArrowCallback"/> at the moment of the blow.</summary>
public sealed class Level87Knight : SceneComponent
{
    public SimpleAnimationController anim = null!;
    public Sound hitSound = null!;

    /// <summary>The arrows that fly towards him.</summary>
    private readonly List<GoblinArrow> arrows = [];

    public void OnPressButton()
    {
        if (!GameController.Instance.level.disableInput)
        {
            SoundManager.Instance.PlaySE("Select2");
            anim.PlayAnim("Attack", anim.PlayDefault);
        }
    }

    public void OnHitArrowCallback()
    {
        arrows.RemoveAll(arrow => arrow == null); // a target destroys an arrow without removing it
        foreach (GoblinArrow arrow in arrows.ToArray())
        {
            if (arrow.StrikeBack())
            {
                SoundManager.Instance.PlaySE(hitSound);
                RemoveTargetArrow(arrow);
            }
        }
    }

    public void AddTargetArrow(GoblinArrow arrow)
    {
        if (!arrows.Contains(arrow))
        {
            arrows.Add(arrow);
        }
    }

    public void RemoveTargetArrow(GoblinArrow arrow) => arrows.Remove(arrow);
}
