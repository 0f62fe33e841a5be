namespace Corvane;

/// <summary>An arrow on the floor, which pushes on whoever steps on it. Its picture points up.</summary>
public sealed class OneStrokeMazeOneWay : OneStrokeMazeItem
{
    public SceneObject arrow = null!;

    public override void Init(Cell pos, int typeId)
    {
        base.Init(pos, typeId);
        arrow.Transform.LocalAngles = new Vector3(0, 0, typeId is >= 0 and < 4 ? -90 * typeId : 0);
    }
}
