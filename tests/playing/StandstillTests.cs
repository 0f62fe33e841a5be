/*
 * Plays the start of a level twice, once left alone and once with a dialog open over it, and
 * compares where everything ends up. Watch builds a fresh world for each run and returns name,
 * visibility and place of the things below the level. The test expects the same names in the same
 * order and nearly the same places.
 */
using System.Numerics;
using Platform.Scene;
using Quorvik.UI;
using Studio;
using Tamsel;
using Tamsel.Data;
using Tracewell;
using Xunit;

namespace Tests;

/// <summary>Somebody reads in a dialog as soon as a level is open. He shakes the device, and touches the screen.</summary>
public sealed class StandstillTests
{
    /// <summary>A step or two of what moves by itself.</summary>
    private const float Trifle = 0.5f;

    public static TheoryData<string> Levels => [.. new LevelDatabase(RealGame.Content).datas.Select(data => $"Level{data.level}")];

    [Theory]
    [MemberData(nameof(Levels))]
    public void Nothing_begins_behind_a_dialog(string name)
    {
        (string Name, bool IsShown, Vector3 Place)[] alone = Watch(name, hasDialog: false), behind = Watch(name, hasDialog: true);
        Assert.Equal(alone.Select(thing => (thing.Name, thing.IsShown)), behind.Select(thing => (thing.Name, thing.IsShown)));
        // Zip stops at the shorter list without a word, so the comparison above has to come first:
        // it proves that both are equally long.
        Assert.All(alone.Zip(behind), pair => Assert.True(Vector3.Distance(pair.First.Place, pair.Second.Place) < Trifle, $"{pair}"));
    }

    private static (string Name, bool IsShown, Vector3 Place)[] Watch(string name, bool hasDialog)
    {
        World world = new(RealGame.Tiny) { ScreenSize = new Vector2(180, 320) };
        StageMaker.FindRun(RealGame.Tiny, name, "won").Start(world);
        world.Run(60);
        Level level = world.Find<Level>()!;
        if (hasDialog)
        {
            // The run with a dialog lasts 100 frames longer, 80 + 20, so whatever moves on during
            // the pause shows up as a difference.
            level.Pause();
            Popup dialog = Popup.Create<SettingPopup>(Common.SETTING_POPUP_PATH);
            dialog.Show();
            world.Device.Press(1, new Vector2(90, 300));
            world.Device.Hand.Shake(1);
            world.Run(80);
            world.Device.Release(1, new Vector2(90, 300));
            world.Run(20);
            dialog.Hide();
            level.Resume();
        }

        // Both runs get these 40 frames, in which a shake or touch kept back by the dialog could
        // still take effect.
        world.Run(40);

        // A piece of chalk waits wherever the last finger was.
        return [.. level.Object.GetAllBelow<SceneComponent>(hiddenToo: true).Select(part => part.Object).Distinct()
            .Where(thing => thing.GetAbove<Skarn_Pointer>() is null)
            .Select(thing => (thing.Name, thing.Active, thing.Transform.Position))];
    }
}
