/*
 * Checks the texts, buttons and red dots on the store's cards for funds, diamonds, the month card
 * and the removal of ads. Some tests feed a card handmade states through its init method and
 * compare what it shows; others buy, skip days and claim, so that the state comes from the server.
 * Panels are opened with Game.Open or through the goods they sell, and Settle comes before a card
 * is read.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

/// <summary>What the cards of the store say in each of their states.</summary>
public sealed class StoreCardTests : StoreTest
{
    /// <summary>
    /// Looks the panel up on each use, so it also finds the store after it has been closed and
    /// opened again.
    /// </summary>
    private static StorePanel Screen => Panel<StorePanel>(GameState.StorePanel);

    [Fact]
    public void AFundTellsWhatIsLeftAndWhetherAClaimWaits()
    {
        Game.Open(GameState.StorePanel);
        Settle();
        var card = Screen.Owner.FindDeep("Fund1")!.Get<GiftRewardItem>()!;
        var price = Pay.GetPrice(card.PayProductEnum);
        // Type 0 is on sale, 2 has been claimed today and 3 has a claim waiting. The button works
        // for a sale with purchases left or for a waiting claim, and only the claim brings the
        // dot.
        foreach (var (state, limit, button, isFree, hasDot) in new[]
        {
            (new GiftTypeData { type = 0, surplusSum = 1 }, "Left: 1/3", price, true, false),
            (new GiftTypeData { type = 0, surplusSum = 0 }, "Left: 0/3", price, false, false),
            (new GiftTypeData { type = 2, surplusTime = 4 }, "Days left: 4", Texts.Get(TextId.ShopAlreadyClaimed), false, false),
            (new GiftTypeData { type = 3, surplusTime = 1 }, "Days left: 1", Texts.Get(TextId.Claim), true, true),
        })
        {
            card.InitItem(state);
            Assert.Equal(
                (limit, button, isFree, hasDot, state.type == 0),
                (card.Limit.Text, card.BuyBtnTxt.Text, card.BuyBtn.Interactable, card.RedObj.ActiveSelf, card.ShopItem1.ActiveSelf));
        }

        // A limit of -1 means no limit: the text stays empty, and the card can be bought even with
        // 0 purchases left.
        LocalModelManager.Instance.GiftPackage_fund.GetBeanById(card.GiftId)!.BuyLimit = -1;
        card.InitItem(new() { type = 0, surplusSum = 0 });
        Assert.Equal(("", true), (card.Limit.Text, card.BuyBtn.Interactable));
    }

    [Fact]
    public void ABoughtFundTellsAtOnceAndTheNextDayWhatItTellsInAnOpenedStore()
    {
        Game.Open(GameState.StorePanel);
        Settle();
        Buy(PayProductEnum.Charactor_UpStar_Material2);
        for (var day = 0; day < 2; day++)
        {
            // Read before the store is closed, so the comparison is between a card that was
            // updated in place and one that was built on opening. The second round does the same
            // after a change of day.
            var told = Read();
            Ui.HideUI(GameState.StorePanel);
            Game.Open(GameState.StorePanel);
            Settle();
            Assert.Equal(Read(), told);
            Skip(1);
            Game.App.Run(2);
            Settle();
        }

        static (string, string, bool) Read()
        {
            var card = Screen.Owner.FindDeep("Fund3")!.Get<GiftRewardItem>()!;
            return (card.Limit.Text, card.BuyBtnTxt.Text, card.BuyBtn.Interactable);
        }
    }

    [Fact]
    public void TheStoresDotStaysUntilEveryFundIsClaimed()
    {
        Buy(PayProductEnum.Charactor_UpStar_Material2);
        Buy(PayProductEnum.Charactor_UpLevel_Package);
        // Nothing can be claimed on the day of purchase, so a day has to pass before both funds
        // wait.
        Skip(1);
        Game.Open(GameState.StorePanel);
        Settle();
        // Collected once before claiming, since a claimed fund no longer counts as waiting. The
        // first dot is read before a claim, so two funds give three readings.
        var waiting = Screen.Owner.GetAllBelow<GiftRewardItem>().FindAll(fund => fund.IsClaimWaiting);
        List<bool> dots = [Screen.RedObj.ActiveSelf];
        foreach (var fund in waiting)
        {
            fund.OnBtnClick();
            Settle();
            dots.Add(Screen.RedObj.ActiveSelf);
        }

        Assert.Equal([true, true, false], dots);
    }

    [Fact]
    public void ADiamondCardTellsWhatItHasPaidAndWhetherAClaimWaits()
    {
        Player.OnGoToShopStore(GoodsType.Diamond);
        Settle();
        var card = Screen.Owner.GetAllBelow<FestivalSevenDayDiamondItem>()[0];
        var sold = FestivalManager.Instance.DiamondCards[0];
        // The array is built before the loop starts, so the button's text in the first row is the
        // price that the card shows on opening, not a text left by an earlier state.
        foreach (var (type, first, limit, button, isFree) in new[]
        {
            (GiftPackList.NotBought, Texts.Get(TextId.StoreFundAtOnce), "", card.BuyBtnTxt.Text, true),
            (GiftPackList.ReceivedToday, Texts.Get(TextId.FestivalReceived), "Days left: 3", Texts.Get(TextId.ShopAlreadyClaimed), false),
            (GiftPackList.Claimable, Texts.Get(TextId.FestivalReceived), "Days left: 3", Texts.Get(TextId.Claim), true),
            (GiftPackList.AllReceived, Texts.Get(TextId.FestivalReceived), "Days left: 3", Texts.Get(TextId.FestivalAllReceived), false),
        })
        {
            card.Init(new() { id = sold.id, type = type, surplusTime = 3, firstDiamond = 60, accumulativeDiamond = 90 });
            Assert.Equal(
                (first, limit, button, isFree),
                (card.FirstLabel.Text, card.Limit.Text, card.BuyBtnTxt.Text, card.BuyBtn.Interactable));
            Assert.Equal(type == GiftPackList.Claimable, card.RedObj.ActiveSelf);
            // Before the purchase the card shows the diamonds paid at once, 60 here; afterwards it
            // shows the sum paid so far, 90.
            Assert.Equal(type == GiftPackList.NotBought ? "×60" : "×90", card.FirstReward.Owner.GetBelow<Text>()!.Text);
        }

        // Moves the end of the event a minute into the past: a card that was not bought can then
        // no longer be bought.
        FestivalManager.Instance.Data.oneEndTime = U2TimeUtils.ConvertDateTimeToInt(TimeManager.Now.AddMinutes(-1));
        card.Init(new() { id = sold.id, type = GiftPackList.NotBought });
        Assert.Equal((Texts.Get(TextId.StoreEventEnded), false), (card.BuyBtnTxt.Text, card.BuyBtn.Interactable));
    }

    [Fact]
    public void TheMonthCardCountsItsLastDays()
    {
        Buy(PayProductEnum.MonthCard_Id);
        Game.Open(GameState.StorePanel);
        Settle();
        var card = Screen.Owner.GetBelow<VipMonthCardStoreItem>()!;
        var today = 0;
        // The card runs 30 days and today is not counted as left: day 25 leaves 30 - 25 - 1 = 4.
        // The caption starts to warn at 3 days left, and on day 30 the card is for sale again.
        foreach (var (day, left, caption, button) in new[]
        {
            (25, "Days left: 4", "30 days of gifts", "GetRewardBtn"),
            (26, "Days left: 3", "Ends in 3 d", "GetRewardBtn"),
            (28, "Days left: 1", "Ends in 1 d", "GetRewardBtn"),
            (29, "Last day", "Ends today", "GetRewardBtn"),
            (30, "", "30 days of gifts", "BuyBtn"),
        })
        {
            // The table holds days since the purchase while Skip moves on from now, so only the
            // difference is skipped.
            Skip(day - today);
            today = day;
            card.RefreshUI();
            // Joins the names of the visible buttons, so a second one showing by mistake would
            // fail the comparison.
            var shown = new[] { card.BuyBtn, card.RebuyBtn, card.GetRewardBtn }.Where(each => each.ActiveSelf).Select(each => each.Name);
            Assert.Equal((left, caption, button), (card.LeftDayCount.Text, card.ActiveTxt.Text, string.Join(' ', shown)));
        }
    }

    [Fact]
    public void WhatIsBoughtForGoodIsNoLongerOffered()
    {
        Game.Open(GameState.StorePanel);
        Settle();
        Assert.True(Screen.Get<StoreFeatured>()!.RemoveAdItem.ActiveSelf);
        // The store is open during the purchase, so the card has to go without the panel being
        // opened anew.
        Buy(PayProductEnum.RemoveAd_Id);
        Assert.False(Screen.Get<StoreFeatured>()!.RemoveAdItem.ActiveSelf);
    }

    [Fact]
    public void AFundThatHasPaidOnAnotherDeviceSaysSo()
    {
        Buy(PayProductEnum.Charactor_UpStar_Material2);
        Skip(1);
        Game.Open(GameState.StorePanel);
        Settle();
        var card = Screen.Owner.FindDeep("Fund3")!.Get<GiftRewardItem>()!;
        Assert.True(card.IsClaimWaiting);
        // Claims by a raw message that the card does not hear of. It still believes that a claim
        // waits, and its click has to be refused and then correct both the button and the dot.
        Ask<ShopGiftData>(NetMessageId.BUY_SHOPGIFT, new BuyShopGiftReqData { id = 3 });
        card.OnBtnClick();
        Settle();
        var claimed = Texts.Get(TextId.ShopAlreadyClaimed);
        Assert.Equal((claimed, claimed, false), (DialogText, card.BuyBtnTxt.Text, Screen.RedObj.ActiveSelf));
    }

    [Fact]
    public void OnlyTheFundsThatAreOnOfferAreShown()
    {
        Game.Open(GameState.StorePanel);
        Settle();
        Assert.Equal("Fund1 Fund2 Fund3", List(1, 2, 3));
        Assert.Equal("Fund2", List(2));
        Assert.Equal("", List());
        Assert.False(Screen.Get<StoreFeatured>()!.Funds.ActiveSelf);

        // Raises the answer to the gift list by hand with the given funds and names the cards that
        // remain visible. With no ids the whole block of funds is hidden.
        static string List(params int[] ids)
        {
            List<GiftTypeData> funds = [.. ids.Select(id => new GiftTypeData { id = id, surplusSum = 1 })];
            SecretDataManager.Instance.GiftsAnswered.Raise(RemoteCallBackState.SUCCESS, new() { data = new() { giftType = funds } });
            var shown = Screen.Owner.GetAllBelow<GiftRewardItem>().Where(fund => fund.Owner.IsActive);
            return string.Join(' ', shown.Select(fund => fund.Owner.Name));
        }
    }
}
