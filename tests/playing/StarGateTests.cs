using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Platform.UI;
using Quorvik.Engine;
using Quorvik.UI;
using Tamsel;
using Tamsel.Data;
using Xunit;

namespace Tests;

/// <summary>A player comes to a gate of season 2 with one star too few, goes back for it, and is let through.</summary>
public sealed class StarGateTests
{
    private World world = null!;

    private static User User => User.Instance;

    private static List<LevelData> Levels => LevelMaster.Instance.db.datas;

    private static StageMap? Map => MapVisitor.Map;

    private static string? Message => Popup.ActiveList.OfType<MessagePopup>().SingleOrDefault()?.messageText!.Text;

    /// <summary>The stages of the gates whose level, and the one before it, are built.</summary>
    public static TheoryData<int> Gates()
    {
        RealGame.Backstage();
        return [.. Levels.Where(gate => gate is { IsBuilt: true, UnlockStarNum: > 0, stage: <= Common.SEASON2_FINAL_STAGE } && At(gate.stage - 1).IsBuilt)
            .Select(gate => gate.stage)];
    }

    [Theory]
    [MemberData(nameof(Gates))]
    public void A_gate_holds_him_back_until_he_has_its_stars(int stage)
    {
        RealGame.Backstage();
        world = RealGame.Open($"Level{At(stage - 1).level}");
        MapVisitor he = new(world);
        LevelData gate = At(stage);
        List<LevelData> hiding = Levels.FindAll(data => data.IsStar);
        foreach ((int index, LevelData data) in hiding.Index())
        {
            User.GetUserStarData(data.stage).isCleared = index > 0 && index < gate.UnlockStarNum;
        }

        Play("won");
        he.Tap(UIManager.Instance.completeButton);
        he.WaitForMap();
        Popup.ActiveList.OfType<StageMapStarPopup>().SingleOrDefault()?.Hide();
        he.Choose(stage);
        Assert.Null(GameController.Instance.level);
        Assert.False(Map!.GetStageChip(stage)!.IsSelected);

        StageChipLockSP bell = NearestLock(stage);
        Assert.Matches($@">{gate.UnlockStarNum - 1}</color>/{gate.UnlockStarNum}$", bell.textStarNum.Text);
        he.Tap(bell.lockImage.Get<Button>()!);
        Assert.Equal(Text(Common.MessageId.StarMessage), Message);
        he.CloseMessage();

        Assert.Null(Message);
        he.Choose(hiding[0].stage);
        Play("star");
        he.Tap(UIManager.Instance.Object.GetBelow<FindStarPopup>(hiddenToo: true)!.Object.GetBelow<Button>(hiddenToo: true)!);
        he.WaitForMap();

        // Only the gate of the new season is worth a message. The others are brought into view and marked.
        Assert.True(Map!.GetStageChip(stage) is { IsSelected: true, IsCurrentInScreen: true });
        Assert.Equal(stage == Common.SEASON1_FINAL_STAGE + 1 ? Text(Common.MessageId.NewAdventureUnlocked) : null, Message);
        he.CloseMessage();
        Assert.False(User.IsForceShowMap(gate));
        Assert.True(NearestLock(stage) is { lockImage.Active: false, titleBanner.Active: true });

        he.Choose(stage);
        Assert.Equal(gate, GameController.Instance.level?.data);
    }

    private static LevelData At(int stage) => LevelMaster.Instance.db.GetLevelDataByStage(stage)!;

    private static string Text(Common.MessageId id) => MessageManager.Instance.GetMessage((int)id);

    private StageChipLockSP NearestLock(int stage) => world.Find<StageMapBody>()!.Object.GetAllBelow<StageChipLockSP>()
        .MinBy(sign => Vector3.Distance(sign.Transform.Position, Map!.GetStageChip(stage)!.Transform.Position))!;

    private void Play(string outcome)
    {
        ScriptedPlayer player = Playthrough.Find(world.Content, GameController.Instance.level.Object.Name, outcome).Start(world, new SceneObject("Player"));
        while (player.Step())
        {
            world.Frame();
        }

        Assert.Null(player.Mistake);
        world.Device.Cancel();
        (world.Device.Hand.Tilt, world.Device.Hand.Turn) = (0, 0);
        world.RunSeconds(8);
    }
}
