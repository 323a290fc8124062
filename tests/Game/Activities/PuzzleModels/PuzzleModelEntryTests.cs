/*
 * Checks how players enter the jigsaws of the puzzle model event, and what each entry does to
 * their goods, the day's counters and the entry type that is remembered. The tests start with
 * OpenPage, inherited from PuzzleModelTest, which runs the event, refreshes its tickets and opens
 * its page. They then set balances with Own and act through Models, Jigsaws or clicks, with Settle
 * between an action and what depends on it. Tests that need the "cnArm" channel set it before the
 * page opens.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Who gets into the puzzle models' jigsaws, and what an entry costs when it is refused, sold out, or paid before.</summary>
public sealed class PuzzleModelEntryTests : PuzzleModelTest
{
    [Fact]
    public void WhoCannotPlayIsToldWhyOnEachWayIn()
    {
        OpenPage();
        Game.App.Get<Device>().IsCutOff = true;
        AssertExplained(TextId.NoNetwork, () => Click("Start"));
        // The connection has to be back before the next ways are tried, or they could be refused
        // for want of a network instead of for cheating.
        Game.App.Get<Device>().IsCutOff = false;

        AntiCheatingManager.Instance.IsCheatingPlayer = true;
        // Each way is joined to a handler's name, so "CoinLevel" calls OnClickCoinLevel on the
        // page. The compiler does not see these names, so renaming a handler shows up only when
        // the test runs.
        foreach (var way in new[] { "StartLevel", "ContinueLevel", "FreeLevel", "VideoLevel", "DiamondLevel", "CoinLevel" })
            AssertExplained(TextId.ActivityBarred, () => Page.Call($"OnClick{way}"));
        // After seven refusals no jigsaw is open and all three tickets are left.
        Assert.Equal((false, 3), (Ui.IsOpenPanel(GameState.JigsawPuzzlePanel), Models.GetHadTicketCount()));
    }

    [Fact]
    public void APaidEntryIsKeptWhenAModelsResultOpensTheJigsawForNothing()
    {
        OpenPage();
        // Ten diamonds pay for exactly one entry, which is why the balance is 0 at the end.
        Own(GoodsType.Diamond, 10);
        Models.BuyEntry();
        Settle();
        // This opens the same jigsaw that the paid entry is for, but from the result panel.
        // Closing it must leave the diamond entry in place.
        Jigsaws.StartLevel(Models.GetJigsawPuzzleLevelId(), GameState.puzzleResultPanel, false, 0);
        Settle(2);
        Click("JigsawPuzzlePanel/CloseBtn");
        Assert.Equal((EntryPuzzleType.DiamondEntryPuzzle, 0), (Models.GetCurrentEntryPuzzleType(), Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void WhatWasChosenForTheNextJigsawStaysWhenAnotherOneIsOpenedForNothing()
    {
        OpenPage();
        Models.SetCurrentEntryPuzzleType(EntryPuzzleType.TicketEntryPuzzle);
        // The choice belongs to the jigsaw that is due next, so the test needs any other one;
        // First throws if the groups hold no other.
        var other = Models.ActivityPuzzleDatasList.SelectMany(group => group.Jigsaws)
            .First(each => each != Models.GetJigsawPuzzleLevelId());
        Jigsaws.StartLevel(other, GameState.puzzleResultPanel, false, 0);
        Settle(2);
        Assert.Equal(EntryPuzzleType.TicketEntryPuzzle, Models.GetCurrentEntryPuzzleType());
    }

    [Fact]
    public void ARefusedOrSoldOutEntryCostsNothing()
    {
        OpenPage();
        Own(GoodsType.Diamond, 100);
        // The fault concerns diamonds only and is bound to this block, so the sold-out case below
        // is played without it.
        using (new BadLine(Game.App) { Spent = [GoodsType.Diamond], Fault = LineFault.SpentBefore })
        {
            Models.BuyEntry();
            Settle();
            Click("YesBtnObj");
        }

        Assert.Equal((6, EntryPuzzleType.None), (Models.GetBuyTicketCount(), Models.GetCurrentEntryPuzzleType()));
        // The balance is set anew, so the second case does not depend on what the refused payment
        // left behind.
        Own(GoodsType.Diamond, 100);
        // Writing 0 to the stored number of purchases left makes the day sold out. The key ends
        // with the activity's id, so it counts for this event only.
        UserDataManager.Instance.SetInt($"LasVegasTodayBuyTicketNumberKey_{Models.ActivityId}", 0);
        Models.BuyEntry();
        Settle();
        Assert.Equal((100, EntryPuzzleType.None), (Player.GetGoods(GoodsType.Diamond), Models.GetCurrentEntryPuzzleType()));
    }

    /// <param name="coins">What the player has.</param>
    /// <param name="left">The coins and the day's entries that are left.</param>
    [Theory]
    [InlineData(EntryPuzzleType.RetryNoEntryPuzzle, 600, 0, 1)]
    [InlineData(EntryPuzzleType.CoinEntryPuzzle, 1300, 100, 1)]
    [InlineData(EntryPuzzleType.CoinEntryPuzzle, 100, 100, 2)]
    public void AnEntryForCoinsCountsAsOneOfTheDaysVideos(EntryPuzzleType entry, int coins, int left, int videos)
    {
        KitSettings.Channel = "cnArm";
        OpenPage();
        Own(GoodsType.Coin, coins);
        // The rows count down from 2. An entry that is paid leaves 1, as when 1300 coins become
        // 100; with 100 coins nothing is paid and 2 remain.
        Assert.Equal(2, Models.GetVideoPlayCount());
        Models.Enter(entry);
        Settle(2);
        // The click is made only if a dialog is open, so paid and unpaid rows can share these
        // steps.
        if (Ui.IsOpenPanel(GameState.CommonDialog)) Click("YesBtnObj");
        Assert.Equal((left, videos), (Player.GetGoods(GoodsType.Coin), Models.GetVideoPlayCount()));
    }

    [Fact]
    public void VipPlayersWithoutFreeEntriesMayPayCoinsOrDiamonds()
    {
        KitSettings.Channel = "cnArm";
        OpenPage();
        VipDataManager.Instance.BuyMonthCardSuccess();
        // Written after the card is bought, so that 0 stands whatever the purchase has stored
        // here.
        UserDataManager.Instance.SetInt($"LasVegasCurrentVipTicketDataKey_{Models.ActivityId}", 0);
        Models.ChangeTicketCount(-1, true);
        Assert.Equal((true, true), (Page.Diamonds.ActiveSelf, Page.ActivityCoinVideoChallengeBtn.ActiveSelf));
    }

    /// <param name="diamonds">What the player has.</param>
    /// <param name="exchanged">What the game offers to exchange for coins.</param>
    [Theory]
    [InlineData(100, 100)]
    [InlineData(99, 30)]
    public void WhoLacksCoinsIsOfferedTheLargestExchangeThatTheDiamondsPay(int diamonds, int exchanged)
    {
        KitSettings.Channel = "cnArm";
        OpenPage();
        Own(GoodsType.Coin, 0);
        Own(GoodsType.Diamond, diamonds);
        Ui.ShowUI(Models.Rules.CoinEntry, UIGroup.SECOND);
        Settle();
        // Without coins the first click leads to the exchange dialog, where the second one accepts
        // the offer.
        Click("BuyBtn", "BuyCoinDialog/ExchangeBtn");
        // With 100 diamonds the exchange takes all of them; with 99 that one is out of reach, so
        // 30 are taken and 69 stay.
        Assert.Equal(diamonds - exchanged, Player.GetGoods(GoodsType.Diamond));
        Assert.True(Player.GetGoods(GoodsType.Coin) > 0);
    }

    /// <param name="dollars">What the player has paid so far.</param>
    /// <param name="pack">The diamonds of the pack that is offered.</param>
    [Theory]
    [InlineData(0, 60)]
    [InlineData(7, 210)]
    public void WhoHasPaidBeforeIsOfferedMoreDiamonds(int dollars, int pack)
    {
        for (var paid = 0; paid < dollars; paid++) PlayerPurchaseData.Instance.ReportPurchaseInfo(ProductOrderID.ProductDiamonds1);
        OpenPage();
        // Emptied after the reported purchases, so that the balance checked below comes from the
        // offered pack alone.
        Own(GoodsType.Diamond, 0);
        Models.ChangeTicketCount(-3, true);
        Ui.ShowUI(Models.Rules.DiamondEntry, UIGroup.SECOND);
        Settle();
        Click("BuyBtn");
        Assert.Contains(Ui.GetObjByGameState(GameState.BuyDiamondDialog)!.GetAllBelow<Text>(), text => text.Text.Contains($"{pack}"));
        Click("BuyDiamondDialog/Confirm", "ConfirmBtn", "YesBtnObj");
        Assert.Equal(pack, Player.GetGoods(GoodsType.Diamond));

        // The way to skip a jigsaw offers the same, and asks again with the new diamonds.
        Own(GoodsType.Diamond, 0);
        Models.Enter(EntryPuzzleType.TicketEntryPuzzle);
        Settle(2);
        // The last click answers the question about skipping, which comes up again after the pack
        // is bought.
        Click("SkipButton", "YesBtnObj", "CommonBuyPanel/BuyBtn", "ConfirmBtn", "YesBtnObj");
        Assert.Equal(pack - JigsawPuzzleManager.SkipLevelNeedCrystal, Player.GetGoods(GoodsType.Diamond));
    }
}
