/*
 * Plays the real game through a Visitor to check the gates that ask for stars. The main test
 * starts on the stage before a gate with one star missing, is refused, finds the star elsewhere
 * and then enters. The other skips that stage and expects to be shown the gate on the map. Stars
 * and levels are reached through singletons, so each test calls Backstage, opens its world and
 * makes the Visitor before it touches them.
 */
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
    private Visitor he = null!;

    private static User User => User.Instance;

    private static List<LevelData> Levels => LevelMaster.Instance.db.datas;

    private static StageMap? Map => Visitor.Map;

    /// <summary>
    /// Null when no message is open. Two at once make SingleOrDefault throw, which fails the test
    /// as well.
    /// </summary>
    private static string? Message => Popup.ActiveList.OfType<MessagePopup>().SingleOrDefault()?.messageText!.Text;

    public static TheoryData<int> Gates()
    {
        // Theory data is gathered apart from any opened world, so Backstage is called before
        // Levels asks LevelMaster for its data.
        RealGame.Backstage();
        return [.. Levels.Where(gate => gate is { UnlockStarNum: > 0, stage: <= Common.SEASON2_FINAL_STAGE }).Select(gate => gate.stage)];
    }

    [Theory]
    [MemberData(nameof(Gates))]
    public void A_gate_holds_him_back_until_he_has_its_stars(int stage)
    {
        RealGame.Backstage();
        world = RealGame.Open($"Level{At(stage - 1).level}");
        he = new Visitor(world);
        LevelData gate = At(stage);
        List<LevelData> hiding = Levels.FindAll(data => data.IsStar);
        // Leaves him one star short. For a gate of 5 the indexes 1 to 4 are cleared, which makes 4
        // stars, and index 0 stays open as the one he goes back for.
        foreach ((int index, LevelData data) in hiding.Index())
        {
            User.GetUserStarData(data.stage).isCleared = index > 0 && index < gate.UnlockStarNum;
        }

        Play("won");
        Tap(UIManager.Instance.completeButton);
        WaitForMap();
        // This popup may or may not have come up with the map; it would lie over the chips.
        Popup.ActiveList.OfType<StageMapStarPopup>().SingleOrDefault()?.Hide();
        Choose(stage);
        Assert.Null(GameController.Instance.RunningLevel);
        Assert.False(Map!.GetStageChip(stage)!.IsSelected);

        StageChipLockSP bell = NearestLock(stage);
        // The text ends with his own count inside a colour tag and the number needed after it,
        // such as 4</color>/5.
        Assert.Matches($@">{gate.UnlockStarNum - 1}</color>/{gate.UnlockStarNum}$", bell.textStarNum.Text);
        Tap(bell.lockImage.Get<Button>()!);
        Assert.Equal(Text(Common.MessageId.StarMessage), Message);
        CloseMessage();

        Assert.Null(Message);
        // The first hiding place was left uncleared above, so the star found here is the one that
        // completes the number.
        Choose(hiding[0].stage);
        Play("star");
        Tap(UIManager.Instance.Object.GetBelow<FindStarPopup>(hiddenToo: true)!.Object.GetBelow<Button>(hiddenToo: true)!);
        WaitForMap();

        // Only the gate of the new season is worth a message. The others are brought into view and marked.
        Assert.True(Map!.GetStageChip(stage) is { IsSelected: true, IsCurrentInScreen: true });
        Assert.Equal(stage == Common.SEASON1_FINAL_STAGE + 1 ? Text(Common.MessageId.NewAdventureUnlocked) : null, Message);
        CloseMessage();
        Assert.False(User.IsForceShowMap(gate));
        // The sign stays on the map after the gate opens and shows a title in place of its lock,
        // which is why NearestLock still finds it.
        Assert.True(NearestLock(stage) is { lockImage.Active: false, titleBanner.Active: true });

        Choose(stage);
        Assert.Equal(gate, GameController.Instance.RunningLevel?.data);
    }

    /// <summary>He stays at his stage, and the map over it shows how many stars the next one asks for.</summary>
    [Fact]
    public void Whoever_skips_the_stage_before_a_gate_is_shown_the_gate()
    {
        const int Gate = 104;
        RealGame.Backstage();
        world = RealGame.Open($"Level{At(Gate - 1).level}");
        he = new Visitor(world);
        Levels.ForEach(data => User.GetUserStarData(data.stage).isCleared = false);
        // The first call opens the SkipPopup, and the second confirms in it.
        UIManager.Instance.OnPressSkipButton();
        world.Find<SkipPopup>()!.OnPressSkipButton();
        world.RunSeconds(3);
        Assert.Equal(Gate - 1, Visitor.Level!.data.stage);
        Assert.True(Map is { closeButton.Interactable: true });
        Assert.EndsWith($"/{At(Gate).UnlockStarNum}", NearestLock(Gate).textStarNum.Text);
        // The sign's position is in pixels of the screen, so this range means that the map has
        // scrolled to it.
        Assert.InRange(NearestLock(Gate).Transform.Position.Y, 0, world.ScreenSize.Y);
    }

    private static LevelData At(int stage) => LevelMaster.Instance.db.GetLevelDataByStage(stage)!;

    private static string Text(Common.MessageId id) => MessageManager.Instance.GetMessage((int)id);

    /// <summary>
    /// The sign is found by distance to the chip of the stage, so both must already be laid out on
    /// an open map.
    /// </summary>
    private StageChipLockSP NearestLock(int stage) => world.Find<StageMapBody>()!.Object.GetAllBelow<StageChipLockSP>()
        .MinBy(sign => Vector3.Distance(sign.Transform.Position, Map!.GetStageChip(stage)!.Transform.Position))!;

    private void Play(string outcome)
    {
        Assert.Null(he.Play(Playthrough.Find(world.Content, Visitor.Level!.Object.Name, outcome)));
        world.RunSeconds(8);
    }

    /// <summary>He taps through the credits, if there are any, and waits for the stars to fall.</summary>
    private void WaitForMap()
    {
        // Each tap lets two seconds pass, so he waits at most 400 seconds of play and stops at the
        // first sight of the map.
        for (int patience = 200; patience > 0 && Map is null; patience--)
        {
            Tap(new Vector3(360, 100, 0));
        }

        Assert.NotNull(Map);
        world.RunSeconds(5);
    }

    private void Choose(int stage)
    {
        world.RunSeconds(1);
        Tap(he.Find(At(stage)).button);
    }

    private void CloseMessage()
    {
        // Does nothing if the topmost popup is no message, as after most gates. The list must not
        // be empty, since [^1] would throw.
        if (Popup.ActiveList[^1] is MessagePopup box)
        {
            Tap(box.buttonOK!.GetBelow<Button>()!);
        }
    }

    private void Tap(Button button) => Tap(button.Transform.Position);

    private void Tap(Vector3 place)
    {
        he.Tap(place.AsVector2());
        world.RunSeconds(2);
    }
}
