namespace Tamsel;

/// <summary>Abel in the basement, in one of his three poses. Unturned, he looks to the left.</summary>
public sealed class Level172AbelBasement : DragAndDropOrderUnit
{
    public Level172Basement basement = null!;

    /// <summary>Where he wants to go. Beside Charlotte he stays.</summary>
    public BoxCollider? targetCol;

    /// <summary>0 is alone, 1 beside Charlotte, 2 carrying her.</summary>
    public int id;

    private const int Alone = 0;
    private const int Beside = 1;

    private Vector3 startPos;

    public Level172AbelBasement() => (interaction, FixedOrder) = (Interaction.Drag, true);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        if (id == Beside)
        {
            level.CancelDrag(this);
            basement.CarryPrincess();
            return;
        }

        base.StartDrag(point, offset);
        startPos = Transform.Position;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (level.IsPausing || !IsIntersects(targetCol!))
        {
            Transform.LocalPosition = Transform.LocalPosition with { Y = defaultPos.Y };
            PlaySound("Landing2");
            Transform.Angles = new Vector3(0, Transform.Position.X < startPos.X ? 0 : 180, 0);
        }
        else if (id == Alone)
        {
            basement.DropToCrying();
        }
        else
        {
            basement.RushIn();
        }
    }
}
