/*
 * Tests when a timed gift is offered, how its dialog reacts to buying and closing, and how several
 * gifts share one entrance and one paged panel. SaleGiftManager holds the state that they work on:
 * the gifts' data, end times, shown counts and the list of active ones. A test triggers an offer
 * through the manager and reads it from the open dialog or from that list, then hides the dialog
 * if it wants to offer again. Answers and closings can also be raised by hand through the
 * manager's events, without the server or a click.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

/// <summary>The timed gifts: their dialog, their entrance, and the page that shows all of them.</summary>
public sealed class SaleGiftTests : StoreTest
{
    private const int CoinGift = 4, NotesGift = 1, TicketGift = 11, TowerGift = 9;

    /// <summary>The gifts for a new SSR character, for a second form, and for that of the first character.</summary>
    private const int BestCharacterGift = 3, FormGift = 6, FirstFormGift = 7;

    private static SaleGiftManager Gifts => SaleGiftManager.Instance;

    /// <summary>The gift whose dialog is open; 0 for none.</summary>
    private static int Shown => Ui.IsOpenPanel(GameState.SaleGiftDialog) ? Panel<SaleGiftDialog>(GameState.SaleGiftDialog).ConfigId : 0;

    [Fact]
    public void AGiftThatWasRefusedCanBeBoughtOrClosed()
    {
        Give(GoodsType.Coin, 2000);
        var coins = Owned(GoodsType.Coin);
        Show(CoinGift);
        // The refusal applies to this click only, because BadLine is disposed with the statement.
        // The second click on the same button therefore reaches the server and pays the 2000
        // coins.
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal }) Click("SaleGiftDialog/BuyBtn");
        Click(Yes);
        Assert.True(Game.Hand.Sight.CanTouch("SaleGiftDialog/CloseBtn"));
        Click("SaleGiftDialog/BuyBtn");
        Assert.Equal((coins - 2000, false), (Owned(GoodsType.Coin), Ui.IsOpenPanel(GameState.SaleGiftDialog)));
    }

    [Fact]
    public void WhatThePlayerHadAlreadyIsToldAndPaidInFlowers()
    {
        Give(GoodsType.Coin, 2000);
        Show(CoinGift);
        Game.App.Get<Lockstep>().Latency = 30; // The made-up answer comes before the server's.
        Game.Hand.Click("SaleGiftDialog/BuyBtn");
        // The made-up answer says that a reward the player already had was turned into five
        // flowers. Both the toast and the icon that flies must then speak of flowers.
        var reward = new SaleGiftRewardItemData { goodId = 1, goodSum = 1, oldIdAndNewId = (int)GoodsType.Flow_Cultural, flowerSum = 5 };
        Gifts.RewardAnswered.Raise(RemoteCallBackState.SUCCESS, new() { data = new() { id = CoinGift, rewardList = [reward] } });
        Game.App.Frames();
        Assert.Equal(Texts.Get(TextId.StoreConverted, 5), Toast);
        var flying = Ui.GetObjByGameState(GameState.CommonAnimationDialog)!.GetAllBelow<Image>().Select(image => image.Sprite);
        Assert.Contains(OfferUi.IconOf(GoodsType.Flow_Cultural), flying);
    }

    [Fact]
    public void TheReplyForAnotherGiftLeavesTheDialogWaitingForItsOwn()
    {
        Give(GoodsType.Coin, 2000);
        Show(CoinGift);
        Game.App.Get<Lockstep>().Latency = 30;
        Game.Hand.Click("SaleGiftDialog/BuyBtn");
        // The answer names the notes gift while the dialog waits for the coin gift. The dialog
        // must stay open and its close button locked, as the purchase is still under way.
        Gifts.RewardAnswered.Raise(RemoteCallBackState.SUCCESS, new() { data = new() { id = NotesGift } });
        Game.App.Frames();
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.SaleGiftDialog), Game.Hand.Sight.CanTouch("SaleGiftDialog/CloseBtn")));
        // Now the delayed answer for the coin gift arrives, and that one closes the dialog.
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.SaleGiftDialog));
    }

    [Fact]
    public void TheEntranceCountsToTheSoonestEndAndShowsThatGiftFirst()
    {
        Skip(25); // until the festival's pack is gone
        // The gift that ends later is added first, so the expected page order can come only from
        // the end times and not from the order of adding.
        foreach (var (gift, minutes) in new[] { (NotesGift, 120), (CoinGift, 60) })
        {
            Gifts.SetSaleGiftExpireTime(gift, minutes);
            Gifts.AddShownSaleGiftId(gift);
        }

        // The sky-drop gift has just ended.
        PushGiftManager.Instance.PopSkyDropGiftDialog(PushGiftGlobal.GIFT_GOLD_01);
        PushGiftManager.Instance.ResetGiftPushData(PushGiftGlobal.GIFT_GOLD_01);
        Ui.HideUI(GameState.SkyDropGiftDialog);
        HomeEntrances.Instance.GiftsChanged.Raise();
        Settle();
        var entrance = Game.App.World.FindComponents<SaleGiftAllEntrance>(withInactive: true).Single();
        // Some seconds of the coin gift's 60 minutes have already passed, hence 59. The sky-drop
        // gift that has ended must not be taken for the soonest.
        Assert.StartsWith("59 m ", entrance.Label.Text, StringComparison.Ordinal);
        entrance.OnEnterClick();
        Settle();
        var panel = Panel<SaleGiftAllPanel>(GameState.SaleGiftAllPanel);
        Assert.Equal([CoinGift, NotesGift], Pages());
        // The controls are there while two pages can be turned. Closing the coin gift removes its
        // page, and with a single page left they must go.
        Assert.True(panel.Controls.ActiveSelf);
        Gifts.DialogClosed.Raise(CoinGift);
        Settle();
        Assert.Equal([NotesGift], Pages());
        Assert.False(panel.Controls.ActiveSelf);

        List<int> Pages() => panel.Pager.Content.GetAllBelow<SaleGiftDialog>().ConvertAll(page => page.ConfigId);
    }

    [Theory]
    [InlineData(CharacterRarityLevel.SR, CoinGift)]
    [InlineData(CharacterRarityLevel.SSR, 3)]
    public void ANewCharacterBringsTheGiftOfItsRarityOnce(CharacterRarityLevel rarity, int gift)
    {
        // The unlock only makes a gift due, and TryShowPopUp opens it. That uses the occasion up,
        // so the second call finds nothing to show.
        Gifts.UnlockNormalRole(5, rarity);
        Assert.True(Gifts.TryShowPopUp());
        Assert.Equal(gift, Panel<SaleGiftDialog>(GameState.SaleGiftDialog).ConfigId);
        Ui.HideUI(GameState.SaleGiftDialog);
        Assert.False(Gifts.TryShowPopUp());
    }

    /// <summary>
    /// Only the first row meets all the conditions. Each other row breaks exactly one: a ticket in
    /// hand, a payment made, or the city unlocked.
    /// </summary>
    [Theory]
    [InlineData(0, false, false, TicketGift)]
    [InlineData(1, false, false, 0)]
    [InlineData(0, true, false, 0)]
    [InlineData(0, false, true, 0)]
    public void PlaneTicketsAreOfferedToAPlayerWithoutAnyWhoHasNeitherPaidNorTheCity(int tickets, bool hasPaid, bool hasCity, int gift)
    {
        PlayerKeys.Tickets.Value = tickets;
        if (hasPaid) PlayerPurchaseData.Instance.ReportPurchaseInfo(ProductOrderID.ProductDiamonds1);
        PlayerPurchaseData.Instance.SavePaySumUSDValue();
        if (hasCity) Player.UnlockCityWithTicket((City)3);
        Gifts.WhenAirTicketBuyDialogClosed();
        Assert.Equal(gift, Shown);
    }

    [Fact]
    public void TheFirstCharactersSecondFormHasAGiftOfItsOwn()
    {
        // The calls run from left to right on the same manager. Character 2 brings the form gift,
        // its repeat brings none, and character 1 still gets a gift because its own is a different
        // one.
        Assert.Equal((FormGift, 0, FirstFormGift), (Activate(2), Activate(2), Activate(1)));

        // The gift may be offered again after three days, but no character waits for it.
        Skip(3.1);
        Assert.False(Gifts.TryShowUnlockOrActiveRoleSaleGift(SaleGiftShowScene.CharactorPanel));

        static int Activate(int role)
        {
            Gifts.ActiveHeteroRole(role, CharacterRarityLevel.R);
            Gifts.TryShowUnlockOrActiveRoleSaleGift(SaleGiftShowScene.CharactorPanel);
            var gift = Shown;
            Ui.HideUI(GameState.SaleGiftDialog);
            return gift;
        }
    }

    [Fact]
    public void AGiftThatIsOnOfferOpensAgainForTheNextCharacterInsteadOfAnother()
    {
        Gifts.UnlockNormalRole(5, CharacterRarityLevel.SSR);
        Assert.True(Gifts.TryShowPopUp());
        Ui.HideUI(GameState.SaleGiftDialog);
        // An R character comes while the gift for the SSR one is still on offer. The running gift
        // must open again, and the active list must not gain a second entry.
        Gifts.UnlockNormalRole(6, CharacterRarityLevel.R);
        Assert.True(Gifts.TryShowPopUp());
        Assert.Equal(BestCharacterGift, Shown);
        Assert.Equal([BestCharacterGift], Gifts.GetAllActiveShownGiftIds());
    }

    [Fact]
    public void TenArenaWinsBringAGiftAndCountAnewAfterItsWeek()
    {
        const int ArenaGift = 8;
        var arena = ArenaManager.Instance;
        // The season's id is part of the stored win count, so the arena's data must have arrived
        // before Offer writes one.
        arena.RequestBattleAreaGlobalData(_ => { });
        Settle();
        // The stored number is a total and not an addition: nine wins written after nine are still
        // nine and bring nothing.
        Assert.Equal((0, true, 0, 0), (Offer(wins: 9), arena.GetSeasonId() > 0, Offer(wins: 0), Offer(wins: 9)));
        Assert.Equal(ArenaGift, Offer(wins: 10));
        Skip(7.1);
        // Without an argument the ten wins from before stay stored. They must not bring the gift
        // again after its week, while a new count that goes from nine to ten does.
        Assert.Equal(0, Offer());
        Assert.Equal((0, ArenaGift), (Offer(wins: 9), Offer(wins: 10)));

        int Offer(int? wins = null)
        {
            // The value joins season and wins with an underscore, so nine wins in season 5 would
            // be stored as 5_9. With null the stored value is left as it is.
            if (wins is not null) ArenaKeys.FirstWeekWins.Value = $"{arena.GetSeasonId()}_{wins}";
            arena.ShowArenaTotalWinTimesDialog(isFromResult: false);
            var shown = Shown;
            Ui.HideUI(GameState.SaleGiftDialog);
            return shown;
        }
    }

    [Fact]
    public void AGiftThatIsNotKeptAsksBeforeItIsGivenUp()
    {
        // This changes the gift's data in the manager, which the dialog reads when it opens. With
        // a limit of -1 the gift has no countdown, and closing it means losing it.
        Gifts.GetSaleGiftDataById(CoinGift)!.buyTimeLimit = -1;
        Show(CoinGift);
        Assert.False(Panel<SaleGiftDialog>(GameState.SaleGiftDialog).TimeImage.ActiveSelf);
        Click("SaleGiftDialog/CloseBtn");
        Assert.Equal(Texts.Get(TextId.GoodsGiveUpQuestion), DialogText);
        // Cancelling leads back to the same gift. Only Yes closes it, and it then leaves the
        // active list as well.
        Click("CommonDialog/CancelBtnObj");
        Assert.Equal(CoinGift, Shown);
        Click("SaleGiftDialog/CloseBtn");
        Click(Yes);
        Assert.Equal(0, Shown);
        Assert.Empty(Gifts.GetAllActiveShownGiftIds());
    }

    [Theory]
    [InlineData(60, true)]
    [InlineData(0, false)]
    public void AClosedGiftFliesToTheEntranceWhereItStays(int minutes, bool flies)
    {
        Show(CoinGift);
        Gifts.SetSaleGiftExpireTime(CoinGift, minutes);
        Game.Hand.Click("SaleGiftDialog/CloseBtn");
        // Just three frames run, so that the flight is seen while it is under way. A gift with 0
        // minutes left does not stay at the entrance and so must not fly there.
        Game.App.Frames(3);
        Assert.Equal(flies, Ui.IsOpenPanel(GameState.CommonAnimationDialog));
    }

    [Fact]
    public void APageOfGiftsTurnsOnlyWhenItIsDraggedFarEnough()
    {
        Ui.ShowUIWithInputData(GameState.SaleGiftAllPanel, UIGroup.SECOND, new List<int> { BestCharacterGift, CoinGift });
        Settle();
        var pager = Panel<SaleGiftAllPanel>(GameState.SaleGiftAllPanel).Pager;
        var (middle, width) = (pager.Owner.Rect!.ScreenArea.Centre, pager.Owner.Rect!.ScreenArea.Width);
        // Each drag is a part of the pager's width and starts from the page where the last one
        // ended. A tenth falls back to the same page, while three tenths turn it: to the left for
        // the next page, to the right for the previous one.
        foreach (var (part, page) in new[] { (-0.1f, 0), (-0.3f, 1), (0.1f, 1), (0.3f, 0) })
        {
            Game.Hand.Drag(middle, middle + new Vector2(part * width, 0), 0.5f);
            Settle();
            Assert.Equal(page, pager.CurSelectIndex);
        }

        // The notes gift is not among the pages, so its closing must leave both of them.
        Gifts.DialogClosed.Raise(NotesGift);
        Assert.Equal(2, pager.Content.Children.Count);
    }

    [Fact]
    public void APushedGiftStaysTheSameHoweverOftenItsPageIsOpened()
    {
        // The set keeps different prices only, so a single entry after five visits means that the
        // price never changed.
        HashSet<string> prices = [];
        for (var visit = 0; visit < 5; visit++)
        {
            Ui.ShowUIWithInputData(GameState.SaleGiftAllPanel, UIGroup.SECOND, new List<int> { NotesGift });
            Settle();
            prices.Add(Panel<SaleGiftDialog>(GameState.SaleGiftAllPanel).Price.Text);
            Ui.HideUI(GameState.SaleGiftAllPanel);
        }

        Assert.Single(prices);
    }

    [Fact]
    public void NoEmptyPageOfGiftsStaysOpen()
    {
        // This id alone gives the panel no page to show, so the panel must not stay open.
        Ui.ShowUIWithInputData(GameState.SaleGiftAllPanel, UIGroup.SECOND, new List<int> { SaleGiftManager.SkyDialogConfigId });
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.SaleGiftAllPanel));
    }

    [Fact]
    public void ASaleGiftOpensAgainAfterItsWindowUpToItsLimit()
    {
        // The first showing opens a window of 120 minutes, and the gift cannot be shown again
        // within it.
        Assert.Equal((true, false), (TryShow(1), TryShow(1)));
        // A tenth of a day is 144 minutes, just past the window. The second showing then reaches
        // the limit, so another 144 minutes do not help, but three more days do.
        Skip(0.1);
        Assert.True(TryShow(1));
        Skip(0.1);
        Assert.False(TryShow(1));
        Skip(3);
        Assert.True(TryShow(1));

        Assert.True(TryShow(3));
        // While gift 3 is on offer, asking for gift 4 succeeds but names gift 3 as the one to
        // show.
        Assert.Equal((true, 3), (Gifts.CanShowSaleGiftById(4, out var shown), shown));
        // Buying gift 3 takes it off the active list, and gift 1 remains.
        Gifts.BuySuccessWithConfigIdAddToBuyList(3, "-1");
        Assert.Equal([1], Gifts.GetAllActiveShownGiftIds());
        Assert.False(Gifts.CanShowSaleGiftById(5, out _));

        bool TryShow(int id)
        {
            // A refusal returns before anything is recorded. After a yes, the end time, the count
            // and the list entry are written by hand, as no dialog is opened here.
            if (!Gifts.CanShowSaleGiftById(id, out _)) return false;
            Gifts.SetSaleGiftExpireTime(id, 120);
            Gifts.AddSaleGiftShownCount(id);
            Gifts.AddShownSaleGiftId(id);
            return true;
        }
    }

    [Theory]
    [InlineData(4, 9)]
    [InlineData(5, 10)]
    [InlineData(-1, 0)]
    public void ALostTowerChallengeOpensTheGiftWhoseRangesHoldThePlayer(int dollarsPaid, int gift)
    {
        // The gift has four ranges, so three values match none. The dollars paid are the fourth
        // value and choose the gift: 4 leads to gift 9, 5 to gift 10, and -1 lies in no range.
        Gifts.OfferWithinRanges(SaleGiftActiveType.WanTowerChanllengeFailed, [1, 1, 1]);
        Assert.False(Gifts.IsHaveWanTowerGiftShown());

        Gifts.OfferWithinRanges(SaleGiftActiveType.WanTowerChanllengeFailed, [1, 1, 1, dollarsPaid]);
        // SingleOrDefault gives 0 for an empty list and throws for several gifts, so this also
        // checks that no more than one was opened.
        Assert.Equal((gift, gift > 0), (Gifts.GetAllActiveShownGiftIds().SingleOrDefault(), Gifts.IsHaveWanTowerGiftShown()));
    }

    [Theory]
    [InlineData(0, TowerGift)]
    [InlineData(1, 0)]
    public void ARangeWithoutItsEndsHoldsOnlyZero(int value, int gift)
    {
        // Bars separate the four ranges and an underscore joins the two ends of one. The first is
        // a bare 0, which a value of 1 misses; the other three values are 1 and lie within 0 to 9.
        Gifts.GetSaleGiftDataById(TowerGift)!.activateVar = "0|0_9|0_9|0_9";
        Gifts.OfferWithinRanges(SaleGiftActiveType.WanTowerChanllengeFailed, [value, 1, 1, 1]);
        Assert.Equal(gift, Shown);
    }

    private void Show(int gift)
    {
        Gifts.ShowSaleGiftDialog(new() { FromConfigId = gift, ShowConfigId = gift });
        Settle();
    }
}
