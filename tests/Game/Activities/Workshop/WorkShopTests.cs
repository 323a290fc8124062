/*
 * Plays the workshop event through its page and its manager: trades of fragments for models, the
 * offers on the page, the rounds of a day, data from mails, and the end of the event. xUnit builds
 * a new instance for each test, so the base constructor starts a fresh round every time. A test
 * gives the player goods, calls Open, presses buttons by their names and lets time pass with
 * Settle before it checks. Where goods or data are changed while the page is open, the test raises
 * Changed so that the page takes note of them.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The workshop's page: models for fragments, and its offers.</summary>
public sealed class WorkShopTests : WorkShopTest
{
    [Fact]
    public void TheOpenTabTellsOfTheCoinsForLeftoverFragments()
    {
        OwnManyFragments();
        // With every model traded for, fragments that come later have no use left, which is the
        // condition for turning them into coins.
        foreach (var model in Workshop.Models) Workshop.RequestExchangeModel((PuzzleName)model.levelId, 0, _ => { });
        Settle();
        Open();
        // Hidden here so that the last assertion can only be met by a panel that opens anew.
        Ui.HideUI(GameState.WorkShopCompensationPanel);
        Player.AddGoods(GoodsType.WorkShopLeaf, 10);
        Settle();
        // Read after the first leftovers are settled, so that only the 10 new leaves can raise it.
        var coins = Player.GetGoods(GoodsType.Coin);
        Workshop.TicketsGained.Raise();
        Settle();

        Assert.Equal(0, Player.GetGoods(GoodsType.WorkShopLeaf));
        Assert.True(Player.GetGoods(GoodsType.Coin) > coins);
        Assert.True(Ui.IsOpenPanel(GameState.WorkShopCompensationPanel));
    }

    [Fact]
    public void NoDotLeadsAwayFromAModelThatCanBeTradedFor()
    {
        OwnManyFragments();
        Open();
        Click("RightBtn");
        // The precondition of the test: with 500 of each kind, no model on either side lacks
        // anything.
        Assert.All(Workshop.Models, model => Assert.True(Workshop.CanTrade(model)));
        var pages = Panel<WorkShopModelPages>(GameState.OverallActivtyBar);
        Assert.Equal((false, false), (pages.LeftDot.ActiveSelf, pages.RightDot.ActiveSelf));
    }

    [Fact]
    public void AModelCanBeTradedForWithCoinsInPlaceOfFlowers()
    {
        // Unlocked before the trade, so that the trade counts for the collect event whose score is
        // checked at the end.
        Unlock(FunctionIdType.LimitedCollect);
        Own(GoodsType.WorkShopLeaf, 25);
        Own(GoodsType.WorkShopSun, 25);
        Own(GoodsType.WorkShopFlower, 3);
        Own(GoodsType.Coin, 500);
        Open();
        Click("PayBtn", "CommonDialog/YesBtnObj");
        Settle();
        Assert.True(Ui.IsOpenPanel(GameState.WorkShopRewardPanel));
        Assert.True(Player.GetIsUnlocked(PuzzleName.PragueStoneBridge));
        // All 3 flowers are used and coins pay for the rest: 500 - 100 = 400.
        Assert.Equal((400, 0), (Player.GetGoods(GoodsType.Coin), Player.GetGoods(GoodsType.WorkShopFlower)));

        LimitedCollectManager.Instance.LoadDataFromServer();
        Settle();
        Assert.Equal(60, LimitedCollectManager.Instance.GetCollectScoreCanReceive());
    }

    [Fact]
    public void ARefusedTradeNamesThePartThatIsMissing()
    {
        Own(GoodsType.WorkShopSun, 25);
        Own(GoodsType.WorkShopFlower, 3);
        Own(GoodsType.Coin, 500);
        Open();

        // They were spent on another device.
        Player.SetGoods(GoodsType.WorkShopLeaf, 25);
        // Only the player's own count says 25 leaves, as Own was not called for them. The page
        // therefore offers the trade, and the refusal comes after the confirmation.
        Workshop.Changed.Raise();
        Click("PayBtn", "CommonDialog/YesBtnObj");
        Assert.Contains(GoodItemsManager.Instance.TooFew(GoodsType.WorkShopLeaf), DialogText, StringComparison.Ordinal);

        Click("CommonDialog/YesBtnObj");
        // Now the leaves are really owned, and the same two presses succeed: a refusal does not
        // block the page.
        Own(GoodsType.WorkShopLeaf, 25);
        Workshop.Changed.Raise();
        Click("PayBtn", "CommonDialog/YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.WorkShopRewardPanel));
    }

    [Fact]
    public void FlowersThatWereSpentElsewhereAreMissing()
    {
        Own(GoodsType.WorkShopLeaf, 25);
        Own(GoodsType.WorkShopSun, 25);
        Open();
        Player.SetGoods(GoodsType.WorkShopFlower, 25);
        var models = Workshop.Data!.workShopLevel;
        // The entry is replaced by a copy with another status, so the page takes the first model
        // for one that can be exchanged.
        models[0] = models[0] with { isExchange = WorkShopModelExchangeStatus.CanExchange };
        Workshop.Changed.Raise();
        Click("UnlockBtn");
        Assert.Contains(GoodItemsManager.Instance.TooFew(GoodsType.WorkShopFlower), DialogText, StringComparison.Ordinal);
    }

    [Fact]
    public void TheOfferOfATicketTellsHowManyAreLeft()
    {
        Open();
        (Workshop.Data!.freeTimes, Workshop.Data.adOrVipTimes, Workshop.Data.surplusTicketsSum) = (0, 0, 2);
        // With no free tickets and no video tickets left, the page turns to the offer for
        // diamonds, of which 2 remain.
        Workshop.Changed.Raise();
        Click("DiamondBtn");
        Assert.Contains(
            Ui.GetObjByGameState(GameState.ExchangeByCurrencyDialog)!.GetAllBelow<Text>(),
            text => text.Text == Texts.Get(TextId.PlaysLeftToday, 2, Workshop.Data.ticketsSum));
    }

    [Fact]
    public void ThePartsOfAPackFlyToTheirCounters()
    {
        Open();
        var offers = Panel<WorkShopOffers>(GameState.OverallActivtyBar);
        var parts = Workshop.Data!.lastTwoFragment.ConvertAll(part => part.itemId);
        // The flight needs counters for all parts of the pack, so the page of a model that uses
        // every one of them is sought and then turned to.
        var page = Workshop.Models.FindIndex(model => parts.TrueForAll(part => model.fragmentList.Exists(each => each.itemId == part)));
        while (offers.Pages.Strip.CurSelectIndex < page) Click("RightBtn");
        offers.Call("OnClickPack");
        // Raised by hand with the pack's product id, so the flight starts without going through
        // the payment's dialogs.
        PayMgr.Instance.SuccessDialogClosed.Raise(
            PayMgr.Instance.GetProductIdByProductIdEnum(PayProductEnum.WorkShopSpeedUpPackageId));

        // The pack's tickets come first.
        var counters = offers.Pages.Owner.GetAllBelow<WorkShopFragItem>().ToDictionary(part => part.Icon.Owner, part => part.Kind);
        // Flights are reported by the icon they reach; the dictionary turns each icon back into
        // its kind of fragment.
        var reached = FlightTargets.Follow(Game.App, counters.Keys).Skip(1);
        Assert.Equal(parts, reached.Select(counter => counters[counter]));
    }

    [Fact]
    public void ThreeDaysHaveThreeDifferentRoundsEachAndThenTheyComeAgain()
    {
        List<int> groups = [];
        for (var day = 0; day < 4; day++)
        {
            for (var round = 0; round < 3; round++)
            {
                // GetNextGroup only tells the group and CountRound moves on. Day d and round r,
                // both from 0, give 3 * d + r + 1, so day 2 and round 1 give 8; the fourth day
                // starts at 1 again.
                groups.Add(Workshop.GetNextGroup());
                Workshop.CountRound();
            }

            SkipTo(TimeManager.Now.AddDays(1));
        }

        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 9, 1, 2, 3], groups);
    }

    [Fact]
    public void MailsGiveAndRepairFragmentsByTheirStoredKey()
    {
        // The text holds pairs of kind and count, divided by commas: 5 of kind 203, the leaves,
        // and 2 of kind 201, the flowers.
        Workshop.AddData("WorkShopRewardStorage_9", "203_5,201_2");
        Settle();
        Workshop.CoverData("WorkShopRewardStorage_9", "203_3");
        Settle();
        // Covering sets a count where adding would give 5 + 3 = 8. Flowers are not named in the
        // second text and keep their 2.
        Assert.Equal((3, 2), (Player.GetGoods(GoodsType.WorkShopLeaf), Player.GetGoods(GoodsType.WorkShopFlower)));

        var tickets = Player.GetGoods(GoodsType.WorkShopTicket);
        Workshop.CoverData("WorkShopRewardStorage_9", "203_8");
        Workshop.AddData("WorkShopTodayFreeTicketCountKey_9", "2");
        Settle();
        Assert.Equal((8, tickets + 2), (Player.GetGoods(GoodsType.WorkShopLeaf), Player.GetGoods(GoodsType.WorkShopTicket)));
    }

    [Fact]
    public void TheEndLeadsHomeAndTheNextEventOpensWithoutARestart()
    {
        Open();
        // Five minutes past the end, the open page has to notice by itself and ask the player to
        // leave.
        SkipTo(Workshop.EndDate.AddMinutes(5));
        Click("CommonDialog/YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
        Assert.False(Workshop.IsActivated());

        // A second round starts in the same running game, so anything left over from the first
        // would show here.
        StartRound(ActivityOpenStateType.WorkShop);
        Open();
        Click("FreeBtn");
        Settle(SecondsUntilTheRoad);
        Assert.True(Ui.IsOpenPanel(GameState.CouplecardPanel));
    }

    private void OwnManyFragments()
    {
        // The kinds of fragments are read from the event's data, which has to be loaded first.
        Workshop.Refresh();
        Settle();
        foreach (var kind in Workshop.Data!.userFragmentList) Player.AddGoods((GoodsType)kind.itemId, 500);
        Settle();
    }
}
