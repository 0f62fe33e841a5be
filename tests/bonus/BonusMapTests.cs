/*
 * Walks from a level over the map to the fair of bonus games and checks what is open there.
 * Progress is changed directly in the User records between taps, and the next visit must show the
 * change. The tests cover the price of 55 stars, the list of stages and the late opening of the
 * Labyrinth.
 */
using Platform.Scene;
using Quorvik.Engine;
using Quorvik.UI;
using Tamsel;
using Tamsel.Data;
using Xunit;

namespace Tests;

public sealed class BonusMapTests
{
    /// <summary>
    /// Built anew for each test, so stars and flags set in one don't reach the next. 87 is the
    /// WaterSort stage reached, on which the expected numbers rest.
    /// </summary>
    private readonly World world = RealGame.Open("Level10", isStar: false, "WaterSort87");

    [Fact]
    public void TheFairAsksFor55Stars()
    {
        UserStarData star = User.Instance.GetUserStarData(LevelMaster.Instance.db.datas.First(data => data.IsStar).stage);
        // Taking back a single star leaves 54, one too few; giving it back below is enough to open
        // the fair.
        star.isCleared = false;
        world.Play("tap Header/Map", "tap Bonus");
        Assert.Equal("<color=#E2A799>54</color>/55", world.Find<BonusMapButton>()!.textStarNum.Text);
        Assert.Equal(MessageManager.Instance.GetMessage(76), world.Find<MessagePopup>()!.messageText!.Text);
        star.isCleared = true;
        world.Play("tap ButtonOK", "tap Bonus");
        Assert.Equal("87/200 1/40 1/80 1/70", string.Join(' ', world.FindAll<StageChipBonusGame>().Select(stall => stall.textProgress.Text)));
        Assert.Null(world.Find<Level>());
        world.Play("back");
        Assert.NotNull(world.Find<StageMap>());
        Assert.Null(world.Find<BonusMap>());
    }

    [Fact]
    public void TheListOpensAtTheLastStageReachedAndOffersNoLaterOne()
    {
        world.Play("tap Header/Map", "tap Bonus", "tap WaterSort/List");
        List<BonusGameLevelSelectButton> tickets = world.FindAll<BonusGameLevelSelectButton>();
        Assert.Equal(200, tickets.Count);
        Assert.Equal(Enumerable.Range(1, 87), tickets.Where(ticket => ticket.button.Interactable).Select(ticket => ticket.level));
        // Index 86 is ticket 87. Its height on the screen shows that the list has been scrolled to
        // it.
        Assert.InRange(tickets[86].Transform.Position.Y, 400, 800);
    }

    [Fact]
    public void TheLabyrinthOpensWithTheEndOfSeason3AndIsAnnouncedOnce()
    {
        string? Said() => world.Find<MessagePopup>()?.messageText!.Text;
        // While season 3 is unfinished, neither the list button nor the stall itself may open the
        // list.
        world.Play("tap Header/Map", "tap Bonus", "tap Labyrinth/List", "tap Labyrinth");
        Assert.Equal(MessageManager.Instance.GetMessage(90100), Said());
        Assert.Null(world.Find<BonusGameLevelSelectPopup>());

        User.Instance.GetUserLevelData(Common.SEASON3_FINAL_STAGE).isCleared = true;
        // Closing and coming back matters: the badge is checked on the map, and the news on
        // entering the fair.
        world.Play("tap ButtonOK", "tap Close");
        Assert.True(world.Find<BonusMapButton>()!.newBadge.Active);
        world.Play("tap Bonus");
        Assert.Contains("Lost on Purpose", Said());

        world.Play("tap ButtonOK", "tap Close");
        // The visit has used up the announcement, so the badge is gone and the list now opens
        // without a message in between.
        Assert.False(world.Find<BonusMapButton>()!.newBadge.Active);
        world.Play("tap Bonus", "tap Labyrinth/List");
        Assert.Equal(70, world.FindAll<BonusGameLevelSelectButton>().Count);
    }
}
