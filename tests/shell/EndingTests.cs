/*
 * Plays the closing scenes through and checks that they can be left at the right moment and end on
 * the map. Run moves time on, Tap and Press send real touches through the device, and ExpectMap
 * waits for the change of scene and compares the whole stack of popups. Long stretches run at ten
 * times the speed, so the tests depend on scaled time and not on counts of frames.
 */
using System.Numerics;
using Platform.Scene;
using Quorvik.UI;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Sits through the endings of the game. All of them lead back to the map.</summary>
public sealed class EndingTests
{
    private readonly World world = RealGame.Backstage();

    public EndingTests()
    {
        Config.Init();
        User.Instance.InitData();
    }

    /// <summary>Whoever has freed the world is thanked, and sees it to the end the first time.</summary>
    [Theory]
    [InlineData(true, 0, 6, false)]
    [InlineData(true, 1, 6, true)]
    [InlineData(false, 1, 5, true)]
    public void The_slides_end_with_a_tap(bool isEnding, int watched, int slides, bool canBeLeft)
    {
        Common.SetFlag(Common.PLAYERPREF_COMPLETE_ALL_LEVELS, watched);
        Credit.IsSeason1Ending = isEnding;
        SceneObject scene = world.Add(world.Content.Load("Credits"));
        Run(3);
        // A tap brings up the close button only for somebody who has seen the ending before.
        Tap(new Vector2(360, 100));
        Assert.Equal(canBeLeft, scene.FindBelow("Close")!.Active);
        HashSet<string> words = [];
        CreditCard card = world.Find<CreditCard>()!;
        // The heading is sampled every 3.5 seconds while the bound reckons with 5.6 seconds a
        // slide, so none slips through. The set drops the repeats: 6 slides yield 10 samples and 6
        // words.
        for (float seconds = 0; seconds < slides * 5.6f; seconds += 3.5f)
        {
            words.Add(card.heading.Text);
            Run(3.5f);
        }

        Assert.Equal(slides, words.Count);
        Assert.Equal(isEnding, words.Contains("Thank you for playing!"));
        // The ending counts as watched once more, the plain credits do not.
        Assert.Equal(watched + (isEnding ? 1 : 0), Common.GetFlag(Common.PLAYERPREF_COMPLETE_ALL_LEVELS, 0));
        Tap(new Vector2(360, 100));
        ExpectMap(isEnding ? [] : [typeof(InfoPopup)]);
    }

    [Fact]
    public void Behind_the_end_roll_new_stars_wait()
    {
        User.Instance.currentLevel = 0;
        world.Add(world.Content.Load("Game"));
        Run(1);
        GameController.Instance.ShowEndRoll();
        Run(20);
        Tap(new Vector2(360, 100));
        Run(2);
        // A tap in the middle must not end the roll. The same tap 25 seconds later does.
        Assert.NotNull(world.Find<EndRoll>());
        Run(25);
        Tap(new Vector2(360, 100));
        Run(2);
        Press(world.Find<EndRollFinalPage>()!.Object, "Map");
        ExpectMap();
        Assert.Equal(1, User.Instance.NumLaunchSeason2End);
    }

    [Fact]
    public void The_last_picture_can_be_left_when_everybody_is_in_it()
    {
        SceneObject finalCut = world.Add(world.Content.Load("CreditsSeason3")).FindBelow("FinalCut")!;
        world.TimeScale = 10;
        // The loop stops in the frame in which the picture appears, so the first press comes too
        // early and has to be ignored. The limit of 300 frames keeps a missing picture from
        // hanging the test.
        for (int frame = 0; frame < 300 && !finalCut.Active; frame++)
        {
            world.Frame();
        }

        Press(finalCut, "Close");
        Run(2);
        Assert.True(finalCut.ActiveInScene);
        Press(finalCut, "Close");
        ExpectMap();
    }

    private void ExpectMap(params Type[] above)
    {
        Run(2);
        // The list is ordered from the bottom up, with the map first.
        Assert.Equal([typeof(StageMap), .. above], Popup.ActiveList.Select(popup => popup.GetType()));
    }

    private void Press(SceneObject page, string button)
    {
        Vector3 place = page.FindBelow(button)!.Transform.Position;
        Tap(new Vector2(place.X, place.Y));
    }

    private void Tap(Vector2 pixel)
    {
        world.Device.Press(1, pixel);
        world.Device.Release(1, pixel);
    }

    /// <summary>What takes long is played ten times as fast.</summary>
    private void Run(float seconds)
    {
        // Exactly 3 seconds still run at normal speed. At ten times the speed a tenth of the
        // frames covers the same time, with bigger steps.
        world.TimeScale = seconds > 3 ? 10 : 1;
        for (int i = 0; i < seconds * World.FramesPerSecond / world.TimeScale; i++)
        {
            world.Frame();
        }
    }
}
