/*
 * Plays through the store screen as a player does, with clicks, drags and scrolling, and compares
 * what the panel shows with what the client and server hold. Tests enter by the home screen's
 * button, by Game.Open, or through Open, which picks the tab from the goods wanted. A purchase for
 * money passes the payment sheet unless Buy does it directly, and the dialogs that follow are
 * answered with Yes. Lost replies, a stopped server and raw messages bring about the states that
 * clicks alone would not reach.
 */
using System.Numerics;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

public sealed class StoreScreenTests : StoreTest
{
    private static StorePanel Screen => Panel<StorePanel>(GameState.StorePanel);

    [Fact]
    public void PhotosAreSoldForCoinsAndBackReturnsHome()
    {
        Give(GoodsType.Coin, 1000);
        var (coins, photos) = (Owned(GoodsType.Coin), Owned(GoodsType.Photo));
        Click("ShopEnter");
        Click("CoinAndPropTab");
        Assert.True(Screen.Owner.FindDeep("ShopItem1")!.Rect!.Width > 300);
        Click("ShopItem1/BuyBtn");

        Assert.Equal(coins - 1000, Owned(GoodsType.Coin));
        Assert.True(Owned(GoodsType.Photo) > photos);
        // The client's own count could be right by itself, so it is also compared with the
        // server's.
        Assert.Equal(Owned(GoodsType.Photo), OnServer(GoodsType.Photo));
        Game.App.Run(3);
        Click("TopBar/BackBtn");
        Assert.False(Ui.IsOpenPanel(GameState.StorePanel));
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
    }

    [Fact]
    public void AShopListThatDidNotArriveIsAskedForAgainOnItsTab()
    {
        // Loses the reply to the request that opening the store sends. The next request is
        // answered, so entering the tab is enough to load the list and remove the retry button.
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.SELECT_SHOP_MESSAGE;
        Click("ShopEnter");
        Assert.True(Screen.RetryObj.IsActive);

        Click("CoinAndPropTab");
        Assert.NotNull(Screen.Owner.FindDeep("ShopItem1"));
        Assert.False(Screen.RetryObj.IsActive);
    }

    [Fact]
    public void TheMysteryShopsListComesByItsRetryButton()
    {
        Click("ShopEnter");
        // Set only after the store is open; earlier, the request made on opening would use up the
        // lost reply instead of the one for this tab.
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.SELECT_SHOP_MESSAGE;
        Click("SecretTab");
        Assert.Equal((true, true), (Screen.RetryObj.IsActive, Screen.SecretContent.IsEmpty));
        Click("retryObj");
        Assert.Equal((false, false), (Screen.RetryObj.IsActive, Screen.SecretContent.IsEmpty));
    }

    [Fact]
    public void TheLockedArenaShopTellsWhenItOpens()
    {
        Open(GoodsType.BattleAreaToken);
        Assert.Equal(ArenaManager.Instance.GetOpenConditionDesc(ArenaManager.Instance.IsOpen()), DialogText);
        // The refused visit must leave the usual coin counter in place and not switch the bar to
        // the arena's.
        Assert.Equal((true, false), (Screen.TopBar.GoldParent.ActiveSelf, Screen.TopBar.ArenaInfo.ActiveSelf));
    }

    [Fact]
    public void WithoutItsServerTheStoreOffersToAskAgainForAllOfTheTab()
    {
        var server = Game.App.Get<LocalServer>();
        // Stopped before the store opens, so that none of its requests are answered. A single
        // click on the retry button must then bring back the funds too.
        server.Stop();
        Click("ShopEnter");
        Assert.False(Screen.Owner.FindDeep("Fund1")!.IsActive);

        server.Start();
        Click("retryObj");
        Assert.True(Screen.Owner.FindDeep("Fund1")!.IsActive);
        Assert.False(Screen.RetryObj.IsActive);
    }

    [Fact]
    public void BoughtDiamondsAreExchangedAtOnceAndStay()
    {
        var (diamonds, coins) = (Owned(GoodsType.Diamond), Owned(GoodsType.Coin));
        Open(GoodsType.Diamond);
        Click("Diamonds2/BuyBtn");
        Click("PaymentSheet/ConfirmBtn");
        Click(Yes);
        Click("CoinAndPropTab");
        Click("Exchange1/BuyBtn");
        Click(Yes);
        // 210 diamonds are bought and 100 of them exchanged for 20,000 coins, which leaves 110
        // more than before. The restart shows that both steps were stored.
        Restart();

        Assert.Equal((diamonds + 110, coins + 20000), (Owned(GoodsType.Diamond), Owned(GoodsType.Coin)));
    }

    [Fact]
    public void TooFewDiamondsLeadToTheDiamondTabAndLeaveNoQuestionBehind()
    {
        Open(GoodsType.Coin);
        Click("Exchange3/BuyBtn");
        // The first Yes confirms the exchange, the second accepts the way to the diamond tab.
        Click(Yes);
        Click(Yes);
        Assert.Equal(TabType.Diamond, Screen.CurrentTab);

        Click("TopBar/BackBtn");
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
    }

    /// <param name="shop">Goods that lead to the row's tab.</param>
    /// <param name="row">A row that is sold for coins.</param>
    /// <param name="limit">How often it is sold in its time.</param>
    /// <param name="price">In coins.</param>
    /// <param name="days">Its time.</param>
    [Theory]
    [InlineData(GoodsType.Coin, 2, 3, 400, 1)]
    [InlineData(GoodsType.Coin, 6, 5, 3000, 7)]
    [InlineData(GoodsType.MysteryToken, 10, 2, 1000, 1)]
    public void ARowStopsAtItsLimitAndIsOnSaleAgainInAStoreThatStaysOpen(GoodsType shop, int row, int limit, int price, int days)
    {
        // The dearest case takes 5 × 3000 = 15,000, and a sixth order would still be affordable at
        // 18,000, so it is the limit that stops the buying.
        Give(GoodsType.Coin, 20_000);
        var coins = Owned(GoodsType.Coin);
        Open(shop);
        var card = ScrollTo($"ShopItem{row}").Get<ShopItem>()!;
        // Clicks once more than the limit allows; the coins below show that the extra click cost
        // nothing.
        for (var i = 0; i <= limit; i++) Click($"ShopItem{row}/BuyBtn");

        Assert.Equal(coins - limit * price, Owned(GoodsType.Coin));
        var left = days == 1 ? TextId.StoreLeftToday : TextId.StoreLeftThisWeek;
        Assert.Equal(Texts.Get(left, $"0/{limit}"), card.DesTxt.Text);

        // The store stays open while its day or week ends, so it has to load the new counts by
        // itself.
        Skip(days);
        Game.App.Run(2);
        Settle();
        // Looked up again, so that the check does not rely on the old card outliving the refresh.
        card = Screen.Owner.FindDeep($"ShopItem{row}")!.Get<ShopItem>()!;
        Assert.Equal(Texts.Get(left, $"{limit}/{limit}"), card.DesTxt.Text);

        // A total of 0 means sold out, even with a surplus of 1, and a click on such a card must
        // not spend coins.
        card.InitData(new() { id = row, totalSum = 0, surplusSum = 1 });
        Assert.Equal(Texts.Get(TextId.StoreSoldOut), card.DesTxt.Text);
        card.OnClickBuy();
        Settle();
        Assert.Equal(coins - limit * price, Owned(GoodsType.Coin));
    }

    [Fact]
    public void ARowThatWasBoughtUpOnAnotherDeviceSaysSo()
    {
        const int Row = 2, Limit = 3;
        Give(GoodsType.Coin, 5000);
        Open(GoodsType.Coin);
        var card = ScrollTo($"ShopItem{Row}").Get<ShopItem>()!;
        // Raw orders use up the limit behind the card's back, so it still offers the row when it
        // is clicked. The refusal must update the count and play no animation of goods.
        for (var i = 0; i < Limit; i++) Ask<SelectShopData>(NetMessageId.BUY_SHOP_MESSAGE, new BuyShopReqData { id = Row });
        card.OnClickBuy();
        Settle();
        Assert.Equal(Texts.Get(TextId.ShopCountLeft, 0), DialogText);
        Assert.Equal(Texts.Get(TextId.StoreLeftToday, $"0/{Limit}"), card.DesTxt.Text);
        Assert.False(Ui.IsOpenPanel(GameState.CommonAnimationDialog));
    }

    [Fact]
    public void TheMonthCardPaysOnceADay()
    {
        Click("ShopEnter");
        Click("BuyBtn");
        Click(Yes);
        Click("PaymentSheet/ConfirmBtn");
        // The dialog after the payment does not have to appear, so it is answered only if it is
        // there.
        if (Ui.IsOpenPanel(GameState.CommonDialog)) Click(Yes);
        // Read after the purchase, so that the 8 diamonds below are the daily gift alone.
        var diamonds = Owned(GoodsType.Diamond);
        Click("GetRewardBtn");

        Assert.Equal(diamonds + 8, Owned(GoodsType.Diamond));
        Assert.False(Screen.Owner.FindDeep("GetRewardBtn")!.IsActive);
    }

    [Fact]
    public void AFundIsClaimedOnTheNextDay()
    {
        Buy((PayProductEnum)109);
        Skip(1);
        Game.Open(GameState.StorePanel);
        Settle();
        var notes = Owned(GoodsType.Charactor_UpLevel);
        // Scrolls the page until the fund's button can be clicked.
        Game.Hand.Drag("MonthCardItem", new Vector2(0, 250), 1);
        Game.App.Run(2);
        Click("Fund1/BuyBtn");

        Assert.True(Owned(GoodsType.Charactor_UpLevel) > notes);
        // The purchased fund was the only claim waiting, so no red dot may remain after it.
        Assert.False(SecretDataManager.Instance.HasRewardRedPoint());
    }

    [Theory]
    [InlineData(GoodsType.Diamond, TabType.Diamond)]
    [InlineData(GoodsType.DailyGachaTimeTicket, TabType.CoinAndProp)]
    [InlineData(GoodsType.MysteryToken, TabType.Secret)]
    public void GoodsLeadToTheirTab(GoodsType goods, TabType tab)
    {
        Open(goods);
        Assert.Equal(tab, Screen.CurrentTab);
    }

    [Fact]
    public void ADailyMaterialPackIsRefusedUntilADayHasPassed()
    {
        Open(GoodsType.Coin);
        ScrollTo("Charactor_UpLevel_Material0");
        Click("Charactor_UpLevel_Material0/BuyBtn");
        Click("PaymentSheet/ConfirmBtn");
        Click(Yes);
        Game.App.Run(3);

        Click("Charactor_UpLevel_Material0/BuyBtn");
        Assert.Equal(Texts.Get(TextId.StoreBoughtToday), DialogText);
        Click(Yes);
        // Slightly more than a day, to be past the limit and not right on its edge.
        Skip(1.01);
        Click("Charactor_UpLevel_Material0/BuyBtn");
        Click("PaymentSheet/ConfirmBtn");

        // Two packs of 300 at 0.99 were paid for; the refused click in between added neither goods
        // nor money.
        Assert.Equal((600, 1.98f), (OnServer(GoodsType.Charactor_UpLevel), PlayerPurchaseData.Instance.GetPaySumUSDValue()));
    }

    [Fact]
    public void AWeeklyPackIsStillRefusedTwoDaysLater()
    {
        Buy(PayProductEnum.Charactor_UpStar_Material1);
        // Two days would be enough to end a daily limit, but not a weekly one.
        Skip(2);
        Player.OnGoToShopStore(GoodsType.Coin);
        Settle();
        ScrollTo("Charactor_UpStar_Material1");
        Click("Charactor_UpStar_Material1/BuyBtn");
        Assert.Equal(Texts.Get(TextId.StoreBoughtThisWeek), DialogText);
    }

    [Fact]
    public void FundsAreNewOnTheFirstVisitOnly()
    {
        // The key records an earlier visit; without it the next opening counts as the first.
        UserDataManager.Instance.RemoveKey("HasNewSecretTip");
        List<float> places = [];
        foreach (var isNew in new[] { true, false })
        {
            Click("ShopEnter");
            Settle();
            var fund = Screen.Owner.FindDeep("Fund1")!;
            Assert.Equal(isNew, fund.Get<GiftRewardItem>()!.NewObj.IsActive);
            // The height on screen is noted before leaving, because the scroll position is what
            // differs between the two visits.
            places.Add(fund.Rect!.ScreenArea.Centre.Y);
            Click("TopBar/BackBtn");
        }

        // The store scrolls to what is new.
        Assert.NotEqual(places[0], places[1]);
    }

    [Fact]
    public void TheRenewalOfferOpensOnceThreeDaysBeforeTheMonthCardEnds()
    {
        Buy(PayProductEnum.MonthCard_Id);
        // Day 27 of 30 is the first on which the renewal is offered.
        Skip(27);
        // A visit that looks for certain goods must not be interrupted by the offer, nor use it
        // up: the next plain opening still shows it, and the one after that does not.
        Open(GoodsType.Diamond);
        Game.App.Run(2);
        Assert.False(Ui.IsOpenPanel(GameState.VipBannerPopPanel));
        Ui.HideUI(GameState.StorePanel);
        foreach (var isOffered in new[] { true, false })
        {
            Game.Open(GameState.StorePanel);
            Game.App.Run(2);
            Assert.Equal(isOffered, Ui.IsOpenPanel(GameState.VipBannerPopPanel));
            Ui.HideUI(GameState.VipBannerPopPanel);
            Ui.HideUI(GameState.StorePanel);
        }
    }

    [Fact]
    public void MysteryTokensAreCountedOnlyWhereTheyAreSpent()
    {
        Click("ShopEnter");
        // The mystery tab is entered twice to show that its counter also returns after another tab
        // has hidden it.
        foreach (var (tab, isCounted) in new[] { ("SecretTab", true), ("DiamondTab", false), ("SecretTab", true) })
        {
            Click(tab);
            var counters = new[] { Screen.TopBar.GoldParent, Screen.TopBar.DiamondParent, Screen.TopBar.TopSecretInfo };
            Assert.Equal([true, true, isCounted], counters.Select(counter => counter.ActiveSelf));
        }
    }

    [Theory]
    [InlineData(GoodsType.MysteryToken, TabType.Diamond)]
    [InlineData(GoodsType.Coin, TabType.CoinAndProp)]
    public void AnEmptyShopLosesItsTab(GoodsType looksFor, TabType tab)
    {
        Open(looksFor);
        // An answer for the mystery shop without rows removes its tab. A player standing on it is
        // moved to the diamond tab, while one on another tab stays there.
        SecretDataManager.Instance.ShopAnswered.Raise(RemoteCallBackState.SUCCESS, new() { data = new() { type = 1 } });
        Settle();
        Assert.Equal((tab, false), (Screen.CurrentTab, Game.Hand.Sight.CanTouch("SecretTab")));
    }

    [Fact]
    public void WhatComesWhileTheStoreIsOpenFliesToItsCounters()
    {
        Open(GoodsType.Coin);
        var bar = Screen.TopBar;
        var gifts = new UIManager.ShowAnimationData
        {
            CommonAnimationTypes = [CommonAnimationType.Coin, CommonAnimationType.Diamond, CommonAnimationType.Prop],
        };
        // The handler fills in EndPos, one place for each kind in the order given. Props have no
        // counter of their own and fly to the back button.
        Ui.GoodsArrived.Raise(gifts);
        Assert.Equal([bar.GoldPlacer, bar.DiamondImg, bar.BackBtn], gifts.EndPos.ConvertAll(CounterAt));
        Assert.True(Ui.IsOpenPanel(GameState.CommonAnimationDialog));

        // Tokens also go to the back button until the mystery tab shows their counter.
        Assert.Equal(bar.BackBtn.Rect!.WorldCentre, OfferUi.CounterOf(GoodsType.MysteryToken));
        Click("SecretTab");
        Assert.Equal(bar.TopSecretInfo.Rect!.WorldCentre, OfferUi.CounterOf(GoodsType.MysteryToken));

        // EndPos holds bare positions, so a place is traced back to the nearest of the three
        // counters.
        SceneObject CounterAt(Vector3 place) =>
            new[] { bar.GoldPlacer, bar.DiamondImg, bar.BackBtn }.MinBy(counter => Vector3.Distance(counter.Rect!.WorldCentre, place))!;
    }

    private void Open(GoodsType goods)
    {
        Player.OnGoToShopStore(goods);
        Settle();
    }
}
