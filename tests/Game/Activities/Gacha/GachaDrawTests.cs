/*
 * Plays whole draws on the gacha's screens: free ones, ones paid with tickets, and ones whose
 * results a restart interrupts. Each test sets the player's tickets and diamonds, enters, draws,
 * and mostly ends with CloseResults, which answers the progress bars that were shown. The clock
 * and Game.Restart test what has to outlast the day or the session.
 */
using System.Globalization;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tests.Activities;

public sealed class GachaDrawTests : GachaTest
{
    [Fact]
    public void FreeDrawsRunOutAndComeBackAtMidnight()
    {
        Enter();
        for (var draw = 0; draw < 2; draw++)
        {
            // The countdown stays hidden as long as a free draw is left, and appears after the
            // second.
            Assert.False(Panel<DrawButtons>(GameState.GachaPanel).CountTimeText.Owner.ActiveSelf);
            Click("HardcoreButton");
            CloseResults();
        }

        Assert.True(Sees("SceneOneBtn"));
        // The last digit of the minutes is left out, as the countdown goes on while the test runs.
        Assert.StartsWith(Texts.Get(TextId.FreeAgainIn) + "22:5", TextOf("CountTimeText"));

        SkipTo(TimeManager.Now.AddDays(1));
        Settle();
        Assert.Equal("2", TextOf("FreeCountText"));
    }

    [Fact]
    public void ADrawThatIsLeftAtMidnightDoesNotKeepTheScreenOnTheOldDay()
    {
        Enter();
        Click("HardcoreButton");
        CloseResults();
        Assert.Equal("1", TextOf("FreeCountText"));

        // The day changes with the draw's screen still open and one free draw used, so the count
        // must rise from 1 to 2 without entering again.
        SkipTo(TimeManager.Now.AddDays(1));
        Settle();
        Assert.Equal("2", TextOf("FreeCountText"));
    }

    [Fact]
    public void MissingTicketsAreBoughtWithTheLastDiamondsAndCardsTurnOneAtATime()
    {
        Own(Ticket, 7);
        Own(GoodsType.Diamond, 60);
        Enter();
        // Seven tickets are three short of ten. The 60 diamonds buy exactly those three, so 20
        // each, which leaves 10 tickets and no diamonds.
        Click("SceneTenBtn", "CachaBuyCouponPanel/BuyBtn");
        Assert.Equal((10, 0), (Player.GetGoods(Ticket), Player.GetGoods(GoodsType.Diamond)));

        Settle(3);
        Click("SceneTenBtn", "SkipOpeningBtn");
        var cards = Ui.GetObjByGameState(GameState.GachaTenPanel)!;
        Game.Hand.Click("Card1/BackImage");
        Settle(3);
        Assert.DoesNotContain(cards.GetAllBelow<PrizeCard>(), card => card.IsOpened);

        Game.Hand.Click("Card1/BackImage");
        // The second card is touched while the first is still turning, and must not open with it.
        Game.Hand.Click("Card2/BackImage");
        Assert.Single(cards.GetAllBelow<PrizeCard>(), card => card.IsOpened);
        Assert.False(Sees("BgButton"));

        var bars = CloseResults();
        Assert.NotEmpty(bars);
        Assert.Equal((0, bars.Count), (Player.GetGoods(Ticket), State.getNum));
    }

    [Fact]
    public void TheSurePrizeOfASingleDrawShowsItsBarAndIsKeptAfterARestart()
    {
        // Eight tickets and the two free draws make the ten single draws of the loop. Only the
        // bars of the tenth are kept.
        Own(Ticket, 8);
        Enter(wish: 1);
        List<string> bars = [];
        for (var draw = 0; draw < 10; draw++)
        {
            Click(draw < 2 ? "HardcoreButton" : "SceneOneBtn");
            bars = CloseResults();
        }

        var kit = (Kit)Gacha.KitIds[1];
        var won = PrizeBooking.UnlockedCount(kit);
        Assert.Equal([$"{won}/{Player.GetKitLevelList(kit).Count}"], bars);

        Click("DetailsBtn");
        Assert.StartsWith(LevelNames.Of(kit), Panel<DrawDetailsSection>(GameState.GachaDetailsPanel).TitleText.Text);
        Click("RulesTab");
        var odds = Ui.GetObjByGameState(GameState.GachaDetailsPanel)!.GetAllBelow<DrawOddsRow>();
        Assert.Equal(100, odds.Sum(row => double.Parse(row.PercentText.Text.TrimEnd('%'), CultureInfo.InvariantCulture)), 1);

        // The count is compared after a restart, so the won model must have been saved and not
        // just shown.
        Game.Restart();
        Assert.Equal(won, PrizeBooking.UnlockedCount(kit));
    }

    [Fact]
    public void PrizesThatTheGamesEndHasHiddenAreShownOnceMore()
    {
        Own(Ticket, 10);
        Enter();
        Click("SceneTenBtn");
        Assert.True(Ui.IsOpenPanel(GameState.GachaTenPanel));

        Game.Restart();
        // The results come back once. After they have been closed, the same call must find nothing
        // more to show.
        Assert.True(Gacha.ShowUnseenResults(() => { }));
        CloseResults();
        Assert.False(Gacha.ShowUnseenResults(() => { }));
    }
}
