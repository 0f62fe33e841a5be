using System.Numerics;
using Platform.Scene;
using Platform.UI;
using Quorvik.UI;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>A player's taps on the way to the stage map and on it.</summary>
internal sealed class MapVisitor(World world)
{
    public static StageMap? Map => Popup.ActiveList.OfType<StageMap>().SingleOrDefault();

    /// <summary>He taps through the credits, if there are any, and waits for the stars to fall.</summary>
    public void WaitForMap()
    {
        for (int patience = 200; patience > 0 && Map is null; patience--)
        {
            Tap(new Vector3(360, 100, 0));
        }

        Assert.NotNull(Map);
        world.RunSeconds(5);
    }

    public void Choose(int stage) => Tap(BringIntoView(stage));

    public Button BringIntoView(int stage)
    {
        world.RunSeconds(1);
        Map!.ScrollTo(Map.GetStageChip(stage));
        world.RunSeconds(1);
        return Map.GetStageChip(stage)!.button;
    }

    public void CloseMessage()
    {
        if (Popup.ActiveList[^1] is MessagePopup box)
        {
            Tap(box.buttonOK!.GetBelow<Button>()!);
        }
    }

    public void Tap(Button button) => Tap(button.Transform.Position);

    private void Tap(Vector3 place)
    {
        world.Device.Press(1, place.AsVector2());
        world.Device.Release(1, place.AsVector2());
        world.RunSeconds(2);
    }
}
