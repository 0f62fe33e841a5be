namespace Tamsel;

/// <summary>The sky that Charlotte asks the way. Its object may be scaled, but stays at the origin.</summary>
public sealed class Level137LineDrawer : ConstellationDrawer
{
    public override void EndDrag()
    {
        base.EndDrag();
        if (IsComplete())
        {
            level.CompleteAfter("Solved");
        }
        else
        {
            AnnounceMiss();
        }
    }

    public override Vector3 ConvertPoint(Vector3 point) => point / (Transform.Scale with { Z = 1 });
}
