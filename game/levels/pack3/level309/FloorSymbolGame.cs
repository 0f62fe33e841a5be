namespace Tamsel;

/// <summary>Round plates with a symbol each, and friends to stand on them; both lie below this object. The dial in the middle lays the symbols
/// under their feet over each other. The level may answer the states "Wrong" (all stand, on the wrong plates) and "Crowded".</summary>
public sealed class FloorSymbolGame : SceneComponent
{
    public Level309Controller controller = null!;

    /// <summary>The dial's picture for each friend.</summary>
    public List<SpriteRenderer> centerSprites = [];

    /// <summary>The symbols, by the plates' ids.</summary>
    public List<Sprite> symbolImages = [];

    /// <summary>Shown while anybody stands on a plate.</summary>
    public SceneObject centerActiveImage = null!;
    public List<int> answerIds = [];

    private List<FloorSymbolGameFloor> floors = [];
    private List<FloorSymbolGameUnit> units = [];

    public FloorSymbolGameFloor? GetFloor(int id) => floors.Find(floor => floor.id == id);

    public bool IsComplete() => answerIds.TrueForAll(IsOccupied);

    public void StartDragUnit(FloorSymbolGameUnit unit)
    {
        GetFloor(unit.FloorId)?.SetOn(false);
        unit.FloorId = -1;
        UpdateCenterImage();
    }

    /// <summary>Puts a friend on the plate under him. Returns false if there is none, or if it is taken.</summary>
    public bool EndDragUnit(FloorSymbolGameUnit unit)
    {
        Level level = unit.level;
        if (floors.Find(floor => floor.col.Contains(unit.Transform.Position)) is not { } plate)
        {
            level.Announce(unit.IsIntersects(controller.doorCol) ? "Locked" : "Beside");
            return false;
        }

        if (IsOccupied(plate.id))
        {
            level.Announce("Crowded");
            return false;
        }

        unit.FloorId = plate.id;
        unit.Transform.Position = plate.Transform.Position;
        plate.SetOn(true);
        UpdateCenterImage();
        level.PlaySEInList("Step");
        if (IsComplete())
        {
            controller.Complete();
        }
        else if (units.TrueForAll(other => other.FloorId >= 0))
        {
            level.Announce("Wrong");
        }

        return true;
    }

    public void UpdateCenterImage()
    {
        foreach ((FloorSymbolGameUnit unit, SpriteRenderer picture) in units.Zip(centerSprites))
        {
            picture.Object.Active = unit.FloorId >= 0;
            if (unit.FloorId >= 0)
            {
                picture.Sprite = symbolImages[unit.FloorId];
            }
        }

        centerActiveImage.Active = units.Exists(unit => unit.FloorId >= 0);
    }

    protected override void StartStep()
    {
        floors = Object.GetAllBelow<FloorSymbolGameFloor>();
        floors.ForEach(floor => floor.sprite.Sprite = symbolImages[floor.id]);
        units = Object.GetAllBelow<FloorSymbolGameUnit>();
        units.ForEach(unit => unit.InitGame(this));
    }

    private bool IsOccupied(int id) => units.Exists(unit => unit.FloorId == id);
}
