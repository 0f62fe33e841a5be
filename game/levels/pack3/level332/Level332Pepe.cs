/*
 * Decides at each drop what Pepe does, by testing in turn whether he overlaps the torch, the
 * armour or the spider. The outcome is kept in HasTorch, which picks his body, and in IsOnArmor,
 * without which the line drawer accepts no answer. GoHome joins SetOffArmor with the way back, so
 * a drop that ends at home also clears IsOnArmor.
 */
namespace Tamsel;

/// <summary>Pepe, who can take the torch and climb onto the armour. Without a torch he attacks the spider, and flies back.</summary>
public sealed class Level332Pepe : DragAndDropOrderUnit
{
    public Level332Controller controller = null!;

    /// <summary>His looks: on the ground, on the armour, and with the torch in either place.</summary>
    public List<SceneObject> bodies = [];
    public SceneObject shadow = null!;

    /// <summary>Has the state "Attack".</summary>
    public SimpleAnimationController anim = null!;

    /// <summary>Stands where the spider strikes back.</summary>
    public HitEffect hitEffect = null!;

    /// <summary>His torch, once it is lit.</summary>
    public LineSnapPoint snapPoint = null!;

    private const int FrontOrder = 100;

    public bool HasTorch { get; private set; }

    public bool IsOnArmor { get; private set; }

    public override void Init(Level level)
    {
        base.Init(level);
        snapPoint.IsActive = false;
    }

    /// <summary>
    /// Shows the body at this index and hides the others; an index outside the list hides them all.
    /// </summary>
    public void SetBody(int index)
    {
        for (int i = 0; i < bodies.Count; i++)
        {
            bodies[i].Active = i == index;
        }
    }

    public void SetTorch()
    {
        HasTorch = true;
        SetBody(2);
        level.PlaySound("Solved");
    }

    public void SetOnArmor()
    {
        SetBody(HasTorch ? 2 : 1);
        shadow.Active = false;
        Transform.Position = controller.armorCol.Transform.Position;
        level.PlaySound("Switch");
        IsOnArmor = true;
    }

    public void SetOffArmor()
    {
        SetBody(HasTorch ? 2 : 0);
        shadow.Active = true;
        IsOnArmor = false;
    }

    public override void EndDrag()
    {
        // The base EndDrag is not called, so the flag and the sorting order are put back here.
        IsDragging = false;
        GameController.Instance.SortSprites(Object, defaultOrder);
        // The torch comes first: a drop that touches both torch and armour takes the torch and
        // sends him home, and he must be dragged again to climb.
        if (!HasTorch && IsIntersects(controller.draggingTorch.col!))
        {
            SetTorch();
            controller.draggingTorch.Object.Active = false;
            GoHome();
        }
        else if (IsIntersects(controller.armorCol))
        {
            SetOnArmor();
        }
        else if (!HasTorch && !level.IsPausing && IsIntersects(controller.spiderBoss.col))
        {
            StartRoutine(CoAttack());
        }
        else
        {
            GoHome();
            level.PlaySound("Reset");
        }
    }

    private void GoHome()
    {
        SetOffArmor();
        BackToDefaultPosition();
    }

    private IEnumerator CoAttack()
    {
        level.SetInputState(false);
        GoHome();
        GameController.Instance.SortSprites(Object, FrontOrder);
        // Must come after GoHome, whose SetOffArmor switches the shadow on.
        shadow.Active = false;
        anim.PlayAnim("Attack", anim.PlayDefault);
        level.PlaySEInList("PepeAttack");
        yield return 0.2f;

        controller.spiderBoss.Attack();
        yield return 0.2f;

        // Shows a copy, which leaves the effect itself ready for the next attack.
        hitEffect.Object.Clone(hitEffect.Object.Parent).Get<HitEffect>()!.Show(hitEffect.Transform.Position, 0, 1, 10);
        level.PlaySEInList("Lose");
        yield return 0.8f;

        GameController.Instance.SortSprites(Object, defaultOrder);
        shadow.Active = true;
        level.SetInputState(true);
    }
}
