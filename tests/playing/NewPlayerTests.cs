using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Quorvik.UI;
using Tamsel;
using Tamsel.Data;
using Xunit;

namespace Tests;

/// <summary>A player who starts the game for the first time and solves every level that is built, in one sitting.</summary>
public sealed class NewPlayerTests
{
    private readonly World world = new(RealGame.Tiny) { Slips = [] };

    private static User User => User.Instance;

    /// <summary>Along the main path Next leads him on, and the map through the gates of season 2. Elsewhere he chooses a stage that must be open by then.</summary>
    [Fact]
    public void He_goes_from_level_to_level()
    {
        world.Add(world.Content.Load("Launch"));
        LevelData[] levels = [.. LevelMaster.Instance.db.datas.Where(data => data.IsBuilt).OrderBy(data => data.stage)];
        LevelData? last = null;
        foreach (LevelData data in levels)
        {
            Playthrough run = Playthrough.Find(world.Content, $"Level{data.level}", "won");
            Shortcut.Give(run.Given);
            if (last is not null)
            {
                GoOn(last, data);
            }

            WaitForLevel(run);
            if (data.stage == Config.HeaderHintPopupLevel)
            {
                world.Run(60);
                Assert.Equal(1, Popup.NumActive);
                Popup.CloseAll();
            }

            Solve(run);
            last = data;
        }

        Assert.All(levels.Where(data => !data.IsBonusLevel), data => Assert.True(User.IsCleared(data.stage), $"stage {data.stage}"));
    }

    private void GoOn(LevelData last, LevelData next)
    {
        world.Run(60);
        bool isFinal = last.stage is Common.SEASON1_FINAL_STAGE or Common.SEASON2_FINAL_STAGE or Common.SEASON3_FINAL_STAGE;
        bool isNeighbour = next.stage == last.stage + 1;
        if (isNeighbour && next is { UnlockStarNum: > 0, stage: <= Common.SEASON2_FINAL_STAGE })
        {
            PassGate(next);
            return;
        }

        if (!isFinal && isNeighbour && next is { LockId: 0, UnlockStarNum: 0 } && LevelMaster.Instance.GetNextLevel(last) == next)
        {
            PressNext();
            return;
        }

        Assert.False(isNeighbour && next.stage is > Common.SEASON1_FINAL_STAGE and <= Common.SEASON2_FINAL_STAGE, $"Next does not lead to stage {next.stage}");
        Assert.True(!next.IsWorldMapAndNotSeason3_6SpStage || User.GetUserLevelData(next.stage).isUnlocked, $"stage {next.stage} is shut");
        User.SetCurrentLevel(next.level);
        GameManager.Instance.SwitchScene("Game");
    }

    /// <summary>He has just the stars that the gate asks for. <see cref="StarGateTests"/> shows how he goes back for one.</summary>
    private void PassGate(LevelData gate)
    {
        foreach (LevelData data in LevelMaster.Instance.db.datas.Where(data => data.IsStar && data.stage < gate.stage).Take(gate.UnlockStarNum))
        {
            User.GetUserStarData(data.stage).isCleared = true;
        }

        MapVisitor he = new(world);
        PressNext();
        he.WaitForMap();
        Popup.ActiveList.OfType<StageMapStarPopup>().SingleOrDefault()?.Hide();
        world.RunSeconds(5);
        he.CloseMessage();
        Press(he.BringIntoView(gate.stage));
    }

    private void PressNext()
    {
        Platform.UI.Button button = UIManager.Instance.completeButton;
        for (int patience = 1200; patience > 0 && !(button.Object.ActiveInScene && button.IsInteractable); patience--)
        {
            world.Run(1);
        }

        Press(button);
    }

    private void Press(Platform.UI.Button button)
    {
        Vector2 place = new(button.Transform.Position.X, button.Transform.Position.Y);
        world.Device.Press(1, place);
        world.Device.Release(1, place);
    }

    /// <summary>It is dealt as in the studio, for which its run was written.</summary>
    private void WaitForLevel(Playthrough run)
    {
        Level? old = GameController.Instance?.level;
        for (int patience = 300; patience > 0 && (GameController.Instance?.level is not { } level || ReferenceEquals(level, old)); patience--)
        {
            world.Random = new Chance(run.Seed ?? 1);
            world.Run(1);
        }

        Assert.Equal(run.Scene, GameController.Instance?.level?.Object.Name);
    }

    /// <summary>Where he misses, he begins the level anew.</summary>
    private void Solve(Playthrough run)
    {
        for (int tries = 1; ; tries++)
        {
            ScriptedPlayer player = (run with { Seed = null }).Start(world, new SceneObject("Player"));
            while (player.Step())
            {
                world.Frame();
            }

            world.Device.Cancel();
            (world.Device.Hand.Tilt, world.Device.Hand.Turn, world.Device.IsMuted) = (0, 0, false);
            if (player.Mistake is null)
            {
                return;
            }

            Assert.True(tries < 5, player.Mistake);
            GameManager.Instance.ReloadScene("Game");
            WaitForLevel(run);
        }
    }
}
