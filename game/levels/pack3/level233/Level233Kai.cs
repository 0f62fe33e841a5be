namespace Tamsel;

/// <summary>Kai, who fetches the rope and ties it to the post.</summary>
public sealed class Level233Kai : DragAndDropUnit
{
    public SimpleAnimationController anim = null!;

    /// <summary>The rope where it hangs at first.</summary>
    public NoiseDead TargetRope = null!;

    /// <summary>The rope while he carries it.</summary>
    public SceneObject myRope = null!;

    public BoxCollider TargetCol = null!;
    public BoxCollider TargetWood = null!;

    /// <summary>How far the carried rope moves while he ties it.</summary>
    public Vector3 targetRopeOffset = new(-1, 1, 0);

    public SceneObject finalRope = null!;
    public Level233Controller controller = null!;

    private static readonly Vector3 AbovePepe = new(-0.6f, 2.9f, 0);

    /// <summary>How far above Pepe's feet the rope still counts as brought to him.</summary>
    private const float Nearby = 7;

    public bool IsRope { get; private set; }

    private bool IsBesidePepe => Transform.Position.Y < controller.pepe.Transform.Position.Y + Nearby;

    protected override bool IsRoaming => true;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        this.TakeOff(anim);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (level.IsPausing || controller.IsRopeReady)
        {
            return;
        }

        if (!IsRope && IsIntersects(TargetCol))
        {
            TargetRope.Dead(0.2f, 0, isSetInactive: true);
            IsRope = myRope.Active = true;
            Cheer();
        }
        else if (IsIntersects(TargetWood))
        {
            Tie();
        }
        else if (IsIntersects(controller.pepe.Get<BoxCollider>()!) || (IsRope && IsBesidePepe))
        {
            Transform.Position = controller.pepe.Transform.Position + AbovePepe;
            level.Announce(IsRope ? "LooseRope" : "TooHeavy");
        }
    }

    private void Tie()
    {
        if (!IsRope)
        {
            level.Announce("NoRope");
            return;
        }

        controller.IsRopeReady = true;
        Transform.Position = TargetWood.Transform.Position;
        myRope.Transform.LocalPosition += targetRopeOffset;
        PlaySEInLevel("Tie");
        anim.PlayAnim("Bind", LetRopeDown, isHandleInputState: true);
    }

    private void LetRopeDown()
    {
        anim.PlayAnim("Flying", null);
        Cheer();
        (finalRope.Active, myRope.Active) = (true, false);
    }

    private void Cheer()
    {
        PlaySEInLevel("BirdVoice");
        PlaySound("Solved");
    }
}
