using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Platform.UI;
using Quorvik.UI;
using Tamsel;
using Tamsel.Data;
using Xunit;

namespace Tests;

/// <summary>Finds his way through header, credits and map of the real game with nothing but a finger.</summary>
internal sealed class Visitor(World world)
{
    private const int Patience = 180 * World.FramesPerSecond;

    private static readonly Vector2 Middle = new(360, 640);

    public static StageMap? Map => Popup.ActiveList.OfType<StageMap>().SingleOrDefault();

    public static Level? Level => GameController.Instance?.RunningLevel;

    /// <summary>The texts of all boxes that he has closed over the map.</summary>
    public List<string> Heard { get; init; } = [];

    /// <summary>Makes the moves of a run in the level that is open, and tells what went wrong.</summary>
    public string? Play(Playthrough run)
    {
        ScriptedPlayer player = (run with { Seed = null }).Start(world, new SceneObject("Player"));
        while (player.Step())
        {
            world.Frame();
        }

        world.Device.Cancel();
        (world.Device.Hand.Tilt, world.Device.Hand.Turn, world.Device.IsMuted) = (0, 0, false);
        return player.Mistake;
    }

    /// <summary>Taps it as soon as it is there and nothing lies over it. No time passes afterwards.</summary>
    public void Press(Button button)
    {
        WaitUntil(() => button.Object.ActiveInScene && button.IsInteractable && world.EventSystem.Pick(PlaceOf(button))?.GetAbove<Button>() == button, $"{button}");
        Tap(PlaceOf(button));
        world.Run(3);
    }

    /// <summary>Presses the first button below that thing.</summary>
    public void Press(SceneObject thing) => Press(thing.GetBelow<Button>(hiddenToo: true)!);

    public void Tap(Vector2 place)
    {
        world.Device.Press(1, place);
        world.Device.Release(1, place);
    }

    public void WaitUntil(Func<bool> isThere, string what)
    {
        for (int frame = 0; !isThere(); frame++)
        {
            Assert.True(frame < Patience, $"in {Level?.Object} he waits in vain for {what}");
            world.Run(1);
        }
    }

    /// <summary>Swipes the map until the thing is well in sight, or the map ends.</summary>
    public void ScrollTo(SceneObject thing)
    {
        Vector2 edge = Middle with { X = 4 };
        for (float last = float.NaN; thing.Transform.Position.Y is var y && MathF.Abs(y - Middle.Y) > 400 && y != last; last = y)
        {
            Vector2 half = new(0, Math.Clamp((Middle.Y - y) / 2, -500, 500));
            world.Device.Press(1, edge - half);
            world.Run(1);
            world.Device.Move(1, edge + half);
            world.Run(1);
            world.Device.Release(1, edge + half);
            world.Run(1);
            Tap(edge); // stops the glide
            world.Run(3);
        }
    }

    /// <summary>Finds a stage on the map: in the other season if need be, and a tale's behind its companion.</summary>
    public StageChip Find(LevelData data)
    {
        if (Map!.currentSeason == 3 != (data.IsSeason3Stage || data.IsSeason3BonusStage))
        {
            SceneObject turn = Map.Object.FindBelow("Turn")!;
            ScrollTo(turn);
            Press(turn);
            world.RunSeconds(1);
            HearNews();
        }

        if (LevelMaster.Instance.season3_6SpecialDb.GetDataByLevel(data.level) is { } tale)
        {
            Season3_6SpecialStageChip companion = Map.Object.GetAllBelow<Season3_6SpecialStageChip>(hiddenToo: true).Single(chip => chip.id == tale.id);
            ScrollTo(companion.Object);
            Press(companion.button);
            world.RunSeconds(1);
            return world.Find<StageMapSeason3_6Special>()!.stageChips.Single(chip => chip.data?.level == data.level);
        }

        StageChip stage = Map.GetStageChip(data.stage)!;
        ScrollTo(stage.Object);
        return stage;
    }

    /// <summary>Waits for the stars to fall, and closes whatever lies over the map.</summary>
    public void HearNews()
    {
        User user = User.Instance;
        while (Popup.ActiveList[^1] != Map || (user.IsSeason1Complete && !user.IsShowStageMapStarPopup)
            || (user.IsSeason2StarUnlocked() && !user.IsShowStageMapStarPopup2))
        {
            WaitUntil(() => Popup.ActiveList[^1] != Map, "the news of the stars");
            Popup news = Popup.ActiveList[^1];
            world.RunSeconds(0.5f);
            if (news is MessagePopup { messageText.Text: { } text })
            {
                Heard.Add(text);
            }

            Press(news is MessagePopup box ? box.buttonOK! : news.Object.FindBelow("Okay") ?? news.Object.FindBelow("Close")!);
            WaitUntil(() => !Popup.ActiveList.Contains(news), $"the end of {news}");
        }
    }

    /// <summary>Does what the credits want of him, if there are any.</summary>
    public void WatchCredits()
    {
        if (world.Find<Credit>() is { tapSign.Active: true } || world.Find<EndRoll>() is { tapSign.Active: true })
        {
            Tap(Middle with { Y = 100 });
            world.RunSeconds(1);
        }
        else if ((world.Find<EndRollFinalPage>()?.Object.FindBelow("Map") ?? world.Find<StaffRollSeason3>()?.finalCut.FindBelow("Close")) is { ActiveInScene: true } way)
        {
            Tap(way.Transform.Position.AsVector2());
            world.RunSeconds(1);
        }
    }

    private static Vector2 PlaceOf(Button button) => button.Transform.Position.AsVector2();
}
