namespace Tamsel;

/// <summary>One of the witch's mirrors. Each tap cracks it further, until it breaks.</summary>
public sealed class IceTowerMirror : Unit
{
    public SpriteRenderer crackSr = null!;

    /// <summary>The reflection is seen through it, if its orders reach that high.</summary>
    public SpriteMask mask = null!;
    public SpriteRenderer highlight = null!;

    /// <summary>The whole mirror, until it breaks.</summary>
    public SceneObject picture = null!;
    public SimpleAnimationController witchAnim = null!;
    public SceneObject witch = null!;

    private Level191Controller? controller;
    private int touchCount;

    /// <summary>Whether the witch was in it at the start.</summary>
    public bool IsReal { get; private set; }

    /// <summary>Whether the reflection has crossed it.</summary>
    public bool IsMirrored { get; private set; }

    /// <summary>The reflection's orders lie between 10 and 16, so the witch's own mirror does not show it.</summary>
    public void Init(bool isReal, Level191Controller controller)
    {
        (IsReal, this.controller) = (isReal, controller);
        (mask.Orders.Y, highlight.Order) = isReal ? (10, 9) : (20, 16);
    }

    public override bool Detect()
    {
        if (touchCount < controller!.crackList.Count)
        {
            PlaySEInLevel("Crack");
            crackSr.Object.Active = crackSr.Enabled = true;
            crackSr.Sprite = controller.crackSprites[controller.crackList[touchCount++]];
            PlayAnimIfAny(IsReal && controller.IsMirrorCheck(this) ? "Found" : "Cracked");
            level.Announce("Cracked");
            return base.Detect();
        }

        BreakMirror();
        if (IsReal && controller.IsMirrorCheck(this))
        {
            Get<NoiseDead>()!.Dead(1, 0, isSetInactive: false);
            controller.Complete();
        }
        else
        {
            if (IsReal)
            {
                controller.ChangeRealMirror();
            }

            witch.Active = false;
            controller.Failed();
        }

        return base.Detect();
    }

    public void BreakMirror()
    {
        PlaySound("SmallBomb");
        SceneObject broken = controller!.brokenMirror;
        (broken.Transform.Position, broken.Transform.LocalScale) = (Transform.Position, Transform.LocalScale);
        (broken.Active, picture.Active) = (true, false);
    }

    protected override void FrameStep() => IsMirrored |= controller is not null && !level.disableInput && IsIntersects(controller.gordonMirroredCol);
}
