namespace Tamsel;

/// <summary>A pair of scales with a stack of <see cref="Level118Block"/>s on each plate. When both weigh the same and the beam is at rest, the door
/// opens, and the end of its state "Open" wins the level. Each plate is itself the first block of its stack. The blocks stand before the scales in
/// the file, at the places on the floor where they lie when they are left off. The scene may answer "Placed", "Almost" (one short), "Aside"
/// and "Solved" (see <see cref="PuzzleShow"/>).</summary>
public sealed class Level118Balance : SceneComponent
{
    /// <summary>The stack of the right plate, from the bottom.</summary>
    public List<Level118Block> BlocksR = [];

    public List<Level118Block> BlocksL = [];
    public SceneObject plateR = null!;
    public SceneObject plateL = null!;

    /// <summary>The beam.</summary>
    public SceneObject stick = null!;

    /// <summary>The point of the beam that carries the right plate.</summary>
    public Transform positionR = null!;

    public Transform positionL = null!;

    /// <summary>He always stands on top of his stack.</summary>
    public Level118Block mage = null!;

    public SimpleAnimationController doorAnim = null!;

    /// <summary>The largest tilt in degrees.</summary>
    private const float MaxRotZ = 30;

    /// <summary>The difference in weight that gives the largest tilt.</summary>
    private const int MaxWeight = 17;

    /// <summary>The beam is level while the z of its rotation is at most this: about half a degree.</summary>
    private const float LevelTolerance = 0.005f;

    private const int OrdersPerBlock = 3;

    private float targetRot;
    private bool isComplete;

    /// <summary>By how much the right stack is heavier.</summary>
    public int diff { get; private set; }

    private static Level level => GameController.Instance.level;

    /// <summary>Takes a block off its stack.</summary>
    public void BlockMoved(Level118Block block)
    {
        if (StackOf(block) is { } stack)
        {
            stack.Remove(block);
            block.Object.Parent = Object.Parent;
            SetOrder(stack == BlocksR);
            level.PlaySound("Level118/Creak");
        }
    }

    /// <summary>Puts a block on the stack to which the target belongs, if there is one.</summary>
    public bool CheckOnPlate(Level118Block block, Level118Block target)
    {
        if (StackOf(target) is not { } stack)
        {
            return false;
        }

        stack.Add(block);
        SetOrder(stack == BlocksR);
        level.PlaySound("Switch2");
        GameController.Instance.VibrationPop();
        level.Announce(Math.Abs(diff) == 1 ? "Almost" : "Placed");
        return true;
    }

    /// <summary>Whether something stands on the block.</summary>
    public bool IsBlockOnTop(Level118Block block) => StackOf(block) is { } stack && stack[^1] != block;

    protected override void StartStep()
    {
        SetOrder(isR: true);
        SetOrder(isR: false);
    }

    protected override void FrameStep()
    {
        Transform beam = stick.Transform;
        beam.LocalRotation = Quaternion.Slerp(beam.LocalRotation, Rotations.FromAngles(new Vector3(0, 0, targetRot)), World.FrameTime * 3);

        // A block in the hand is still to be put somewhere, so nothing is decided yet.
        if (!isComplete && diff == 0 && !level.IsDragging && MathF.Abs(beam.LocalRotation.Z) <= LevelTolerance)
        {
            isComplete = true;
            level.PlaySound("Solved2");
            level.SetInputState(false);
            level.Announce("Solved");
            doorAnim.PlayAnim("Open", level.Complete, isHandleInputState: false);
        }

        (plateR.Transform.Position, plateL.Transform.Position) = (positionR.Position, positionL.Position);
    }

    private List<Level118Block>? StackOf(Level118Block block) => BlocksR.Contains(block) ? BlocksR : BlocksL.Contains(block) ? BlocksL : null;

    private void SetOrder(bool isR)
    {
        (List<Level118Block> stack, SceneObject plate) = isR ? (BlocksR, plateR) : (BlocksL, plateL);
        if (stack.Remove(mage))
        {
            stack.Add(mage);
        }

        for (int i = 0; i < stack.Count; i++)
        {
            Level118Block block = stack[i];
            if (block.Object != plate)
            {
                block.Object.Parent = plate;
            }

            if (i > 0)
            {
                block.Transform.Position = stack[i - 1].TopPosition.Position;
            }

            block.SortOrder(OrdersPerBlock * i);
        }

        CheckBalance();
    }

    private void CheckBalance()
    {
        diff = BlocksR.Sum(block => block.Weight) - BlocksL.Sum(block => block.Weight);
        targetRot = -MaxRotZ * Math.Clamp(diff, -MaxWeight, MaxWeight) / MaxWeight;
    }
}
