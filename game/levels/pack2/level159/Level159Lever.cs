namespace Tamsel;

/// <summary>The lever of the cage. Each strike lets one gargoyle out; the empty cage shows the star, and one more strike takes it.</summary>
public sealed class Level159Lever : Level159Target
{
    private const int StarOrder = 100;

    public SimpleAnimationController anim = null!;

    /// <summary>How many are in the cage, and their pictures.</summary>
    public int numGargoyles = 2;
    public List<SceneObject> inmates = [];
    public Level159Gargoyle gargoyleTemplate = null!;

    /// <summary>The two ends of the patrol.</summary>
    public List<Transform> moveTargets = [];
    public float gargoyleSpeed;
    public Transform cagePos = null!;
    public bool HasStar;
    public Star star = null!;

    private bool isStarShowing;

    public override bool OnAbelHit(Level159AbelArrow arrow)
    {
        base.OnAbelHit(arrow);
        StartRoutine(CoCageOpen(arrow));
        return true;
    }

    public void AddGargoyle()
    {
        SetGargoyles(numGargoyles + 1);
        star.Object.Active = isStarShowing = false;
    }

    private IEnumerator CoCageOpen(Level159AbelArrow abelArrow)
    {
        anim.PlayAnimSimple("Open", isHandleInputState: false);
        yield return 1f;
        if (numGargoyles > 0)
        {
            SetGargoyles(numGargoyles - 1);
            SceneObject gargoyle = gargoyleTemplate.Object.Clone();
            gargoyle.Transform.Position = cagePos.Position;
            gargoyle.Get<Level159Gargoyle>()!.Init(moveTargets[0], moveTargets[1], gargoyleSpeed, this);
        }

        if (isStarShowing)
        {
            star.SetOrder(StarOrder);
            star.StartAction(0, null);
        }
        else if (HasStar && star.level.IsStarMode && numGargoyles == 0)
        {
            star.Object.Active = isStarShowing = true;
        }

        abelArrow.Fall2();
    }

    private void SetGargoyles(int count)
    {
        numGargoyles = count;
        for (int i = 0; i < inmates.Count; i++)
        {
            inmates[i].Active = i < count;
        }
    }
}
