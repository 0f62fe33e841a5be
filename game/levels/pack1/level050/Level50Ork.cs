/*
 * Holds the blindness that Level50Knight checks on its moves: a touch sets IsBlind, and TouchUpAll
 * clears it. Angry is called by the knight when he is seen.
 */
namespace Tamsel;

/// <summary>The doorman, who sees nothing while any finger rests on him.</summary>
public sealed class Level50Ork : MultiTouchUnit
{
    public SimpleAnimationController anim = null!;

    private bool isAngry;

    public bool IsBlind { get; private set; }

    public override void TouchStartAny()
    {
        base.TouchStartAny();
        IsBlind = true;
        GameController.Instance.VibrationPop();
        anim.PlayAnimSimple("Blind", false);
    }

    public override void TouchUpAll()
    {
        base.TouchUpAll();
        IsBlind = false;
        // After Angry, lifting the finger must not replace the angry animation.
        if (!isAngry)
        {
            anim.PlayAnimSimple("Peekaboo", false);
        }
    }

    public void Angry()
    {
        isAngry = true;
        anim.PlayAnimSimple("Angry", false);
        PlaySound("Monster2");
    }
}
