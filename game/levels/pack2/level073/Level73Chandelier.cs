namespace Tamsel;

/// <summary>The chain of the chandelier. The last but one arrow damages it; after the last the chandelier falls and comes up as the boat.</summary>
public sealed class Level73Chandelier : ArrowTarget
{
    public Body chainRoot = null!;
    public SpriteRenderer chainTop = null!;
    public Sprite chainDamage2 = null!;

    /// <summary>It has sunk when all of <see cref="bodyCol"/> is below this height.</summary>
    public float dropYPos = -5;
    public BoxCollider bodyCol = null!;
    public Level73Boat boat = null!;
    public List<SceneObject> hideTargets = [];

    /// <summary>Patrick, who can be carried only when his bow has done its work.</summary>
    public Level73Unit archer = null!;
    public SimpleAnimationController archerAnim = null!;
    public BowController bowController = null!;

    protected override void OnArrowHit()
    {
        if (hp == 1)
        {
            chainTop.Sprite = chainDamage2;
        }
        else if (hp <= 0)
        {
            chainRoot.Type = BodyType.Dynamic;
            StartRoutine(CoCheckDrop());
        }
    }

    private IEnumerator CoCheckDrop()
    {
        archer.SetInputState(false);
        bowController.DisableShoot = true;
        while (bodyCol.Bounds.Max.Y >= dropYPos)
        {
            yield return null;
        }

        yield return null;
        boat.Object.Active = true;
        boat.Appear();
        archer.IsInactive = false;
        archerAnim.PlayAnimSimple("Idle");
        bowController.Object.Active = false;
        hideTargets.ForEach(thing => thing.Active = false);
    }
}
