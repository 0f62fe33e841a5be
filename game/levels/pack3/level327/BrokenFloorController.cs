namespace Tamsel;

/// <summary>Lays the floor tile by tile before the camera, and drops the tiles that the breaking line has reached.</summary>
public sealed class BrokenFloorController : SceneComponent
{
    public Level327Controller controller = null!;
    public BrokenFloor floorTemplate = null!;

    /// <summary>How far before the camera there is floor, and the width of a tile.</summary>
    private const float FloorLength = 15;
    private const float FloorSize = 0.6f;

    /// <summary>From left to right.</summary>
    private readonly Queue<BrokenFloor> floors = new();
    private float currentFloorX;

    public void AddFloor()
    {
        BrokenFloor floor = floorTemplate.Object.Clone(controller.world).Get<BrokenFloor>()!;
        floor.Transform.LocalPosition = floorTemplate.Transform.LocalPosition with { X = currentFloorX };
        floor.Object.Active = true;
        floors.Enqueue(floor);
        currentFloorX += FloorSize;
    }

    public void UpdateFloor()
    {
        while (currentFloorX < World.Camera.Transform.Position.X + FloorLength)
        {
            AddFloor();
        }
    }

    protected override void StartStep()
    {
        currentFloorX = controller.breakingLine.Position.X;
        UpdateFloor();
    }

    protected override void FrameStep()
    {
        while (floors.TryPeek(out BrokenFloor? first) && first.Transform.LocalPosition.X <= controller.breakingLine.LocalPosition.X)
        {
            floors.Dequeue().Fall();
        }

        UpdateFloor();
    }
}
