namespace Tamsel;

/// <summary>A plaque of the seating plan: two guests want to sit side by side, or must not. Once both are seated, it plays "Met" or "Broken".</summary>
public sealed class Level175Wish : SceneComponent
{
    public Level175Controller controller = null!;
    public Level136Unit.UnitId first;
    public Level136Unit.UnitId second;
    public bool apart;

    private string shown = "Default";

    protected override void FrameStep()
    {
        (int a, int b) = (controller.SeatOf(first), controller.SeatOf(second));
        bool areNeighbours = Math.Abs(a - b) == 1;
        string state = a < 0 || b < 0 ? "Default" : areNeighbours != apart ? "Met" : "Broken";
        if (state != shown)
        {
            shown = state;
            Get<ClipPlayer>()!.Play(state);
        }
    }
}
