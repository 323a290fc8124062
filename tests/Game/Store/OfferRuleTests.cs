using Brenvale.Game.Ads;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

public sealed class OfferRuleTests : StoreTest
{
    [Fact]
    public void APushedOfferStepsDownWhenShownInVainAndUpWhenBought()
    {
        Assert.Equal([210, 210, 210, 60, 60, 60, 60], Enumerable.Range(0, 7).Select(_ => Offer(0)).ToList());
        ProductPush.BuySuccessProductItem(ProductOrderID.ProductDiamonds1, PushScene.Fortune_BuyDiamond);
        Assert.Equal((210, 760, 3600), (Offer(0), Offer(500), Offer(99_999)));

        static int Offer(int shortfall) => UserClassifyManager.Instance.ClassifyDiamond(Owned(GoodsType.Diamond) + shortfall).Diamonds;
    }

    [Fact]
    public void SkyDropOffersTakeTurnsAndEndWithTheSuperOffer()
    {
        var gifts = PushGiftManager.Instance;
        List<int> pushed = [];
        foreach (var type in new[] { 1, 1, 1, 2, 2 }.Cast<GiftType>())
        {
            pushed.Add(gifts.IsPushSkyDropGift(type) ? gifts.CurActiveSkyDropGiftId : 0);
            if (pushed[^1] > 0) Assert.False(gifts.IsPushSkyDropGift(GiftType.SkyDropDiamondGift));
            Settle();
            if (UIManager.Instance.GetObjByGameState(GameState.SkyDropGiftDialog) is { } shown)
                Assert.NotNull(shown.Get<SkyDropGiftDialog>()!.Picture.Sprite);
            UIManager.Instance.HideUI(GameState.SkyDropGiftDialog);
            Skip(0.2);
        }

        Assert.Equal([1001, 1002, 0, 2001, 2002], pushed);
        Assert.False(gifts.TryStartSuperSale());
        gifts.AddSkyDropSuperGiftFinishModelCount();
        gifts.AddSkyDropSuperGiftFinishModelCount();
        Assert.True(gifts.TryStartSuperSale());
        Restart();
        Assert.Equal(GiftType.SkyDropSuperGift, PushGiftManager.Instance.GetCurShowGiftType());
        Game.Open(GameState.MainUI);
        Click("SuperGiftEnter");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.SkyDropGiftDialog));
        UIManager.Instance.HideUI(GameState.SkyDropGiftDialog);
        Buy(PayProductEnum.SpecialPackage);
        Assert.Equal(GiftType.None, PushGiftManager.Instance.GetCurShowGiftType());
        Assert.False(Game.Hand.Sight.CanTouch("SuperGiftEnter"));
    }

    [Fact]
    public void TheSuperOfferIsNotAmongTheSaleGifts()
    {
        Skip(25); // until the festival's pack is gone
        Player.FinishLevelNum = 18;
        var entrance = Game.App.World.FindComponents<SaleGiftAllEntrance>(withInactive: true).Single();
        Assert.Equal((true, false), (IsAmongThem(PushGiftGlobal.GIFT_GOLD_01), IsAmongThem(PushGiftGlobal.GIFT_SUPER_01)));

        bool IsAmongThem(int offer)
        {
            var offers = PushGiftManager.Instance;
            offers.ResetGiftPushData(offer);
            offers.GetGiftPushData(offer)!.ExpireTime = TimeManager.Now.AddHours(1);
            offers.PopSkyDropGiftDialog(offer);
            return entrance.IsShow();
        }
    }

    [Fact]
    public void ASaleGiftOpensAgainAfterItsWindowUpToItsLimit()
    {
        var gifts = SaleGiftManager.Instance;
        Assert.Equal((true, false), (TryShow(1), TryShow(1)));
        Skip(0.1);
        Assert.True(TryShow(1));
        Skip(0.1);
        Assert.False(TryShow(1));
        Skip(3);
        Assert.True(TryShow(1));

        Assert.True(TryShow(3));
        Assert.Equal((true, 3), (gifts.CanShowSaleGiftById(4, out var shown), shown));
        gifts.BuySuccessWithConfigIdAddToBuyList(3, "-1");
        Assert.Equal([1], gifts.GetAllActiveShownGiftIds());
        Assert.False(gifts.CanShowSaleGiftById(5, out _));

        bool TryShow(int id)
        {
            if (!gifts.CanShowSaleGiftById(id, out _)) return false;
            gifts.SetSaleGiftExpireTime(id, 120);
            gifts.AddSaleGiftShownCount(id);
            gifts.AddShownSaleGiftId(id);
            return true;
        }
    }

    [Theory]
    [InlineData(4, 9)]
    [InlineData(5, 10)]
    [InlineData(-1, 0)]
    public void ALostTowerChallengeOpensTheGiftWhoseRangesHoldThePlayer(int dollarsPaid, int gift)
    {
        var gifts = SaleGiftManager.Instance;
        gifts.OfferWithinRanges(SaleGiftActiveType.WanTowerChanllengeFailed, [1, 1, 1]);
        Assert.False(gifts.IsHaveWanTowerGiftShown());

        gifts.OfferWithinRanges(SaleGiftActiveType.WanTowerChanllengeFailed, [1, 1, 1, dollarsPaid]);
        Assert.Equal((gift, gift > 0), (gifts.GetAllActiveShownGiftIds().SingleOrDefault(), gifts.IsHaveWanTowerGiftShown()));
    }

    [Fact]
    public void TheSpendingSumReachesAThresholdToTheCent()
    {
        var profile = PlayerPurchaseData.Instance;
        profile.ReportPurchaseInfo(ProductOrderID.ProductDiamonds6);
        Assert.Equal(ProductOrderID.ChanganPackageId1, profile.GetInAppPurchaseStr(InAppPurchaseType.DelayTipsProps));

        profile.ReportPurchaseInfo(ProductOrderID.ProductDiamonds1);
        Assert.Equal(ProductOrderID.ChanganPackageId2, profile.GetInAppPurchaseStr(InAppPurchaseType.DelayTipsProps));
        Assert.Equal(ProductOrderID.ProductDiamonds1, profile.GetInAppPurchaseStr(InAppPurchaseType.PuzzleModelBuyDiamond));

        for (var showing = 0; showing < 20; showing++) profile.ShowInAppPurchase(ProductOrderID.ChanganPackageId2);
        Assert.Equal(ProductOrderID.ChanganPackageId1, profile.GetInAppPurchaseStr(InAppPurchaseType.DelayTipsProps));
    }

    [Fact]
    public void TheGiftsForTopUpsGreetAnExperiencedPlayerOnce()
    {
        UserDataManager.Instance.SetBoolean(CumulateRechargeManager.PoppedUpKey, false, KeyStore.Account);
        Assert.Equal((false, true, false), (Greets(models: 20), Greets(models: 21), Greets(models: 22)));

        bool Greets(int models)
        {
            Player.FinishLevelNum = models;
            var greets = CumulateRechargeManager.Instance.TryShowPopUp();
            Assert.Equal(greets, UIManager.Instance.IsOpenPanel(GameState.CumulateRechargePanel));
            if (greets) UIManager.Instance.HideUI(GameState.CumulateRechargePanel);
            return greets;
        }
    }

    [Fact]
    public void ANewTopUpRoundCountsFromZeroAndKeepsTheTiersThatWereReached()
    {
        Buy(PayProductEnum.Diamond_1500);
        Game.Restart(TimeSpan.FromDays(90));
        Assert.Equal(0, CumulateRechargeManager.Instance.GetTotalRechargeCentsNumber());

        Buy(PayProductEnum.Diamond_210);
        var tiers = Ask<CumulateRechargeGlobalData>(NetMessageId.CUML_RECHARGE_GLOBLE_CONFIG, new CumulateRechargeQueryReqData(1));
        Assert.Equal(
            [(CumulateRechargeTaskMsgData.Claimable, 300), (CumulateRechargeTaskMsgData.Unreached, 300)],
            tiers.Data!.rechargeTaskMap.Select(tier => (tier.status, tier.progress)));
    }

    [Fact]
    public void ALinkWelcomesAPlayerOnceLikeALongAbsence()
    {
        Assert.False(GiftManager.Instance.TryShowReturnGift());
        DeepLinkManager.Instance.OnDeepLink("brenvale&1&kit&game");
        Assert.True(GiftManager.Instance.TryShowReturnGift());
        Settle();
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.ReturnGiftPackagePanel));
        Assert.False(GiftManager.Instance.TryShowReturnGift());
    }

    [Fact]
    public void AReturningPlayerHasBothPacksAtOnceAndTheFreeOneOnlyOnce()
    {
        Assert.False(GiftManager.Instance.IsShowGiftIcon(ReturnGiftType.ReturnGiftPackage));
        Assert.Equal(57, Claim());
        StayAway();
        var packs = GiftManager.Instance;
        Assert.True(packs.IsShowGiftIcon(ReturnGiftType.ReturnGiftPackage) && packs.IsShowGiftIcon(ReturnGiftType.ReturnValueGiftPackage));

        var coins = Owned(GoodsType.Coin);
        Assert.Equal((0, 57), (Claim(), Claim()));
        Assert.Equal(coins + 3000, OnServer(GoodsType.Coin));
        Skip(3.1);
        Assert.Equal((true, false), (packs.IsReturnPlayer(), packs.IsShowGiftIcon(ReturnGiftType.ReturnValueGiftPackage)));
        StayAway();
        Assert.Equal(0, Claim());

        int Claim() => Ask<object>(NetMessageId.SYSTEM_RETURN_GIFT).Code;
    }
}
