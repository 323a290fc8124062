/*
 * Checks which pack the game picks for an offer. The choice depends on what happened before:
 * asking for an offer counts as showing it, showings without a purchase lower it, and purchases
 * raise it. The tests therefore repeat calls in a fixed order, and an extra call would shift the
 * results.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Store;

public sealed class OfferRuleTests : StoreTest
{
    [Fact]
    public void APushedOfferStepsDownWhenShownInVainAndUpWhenBought()
    {
        // Three showings at 210 go without a purchase, so the fourth steps down to 60, where the
        // offer stays.
        Assert.Equal([210, 210, 210, 60, 60, 60, 60], Enumerable.Range(0, 7).Select(_ => Offer(0)).ToList());
        ProductPush.BuySuccessProductItem(ProductOrderID.ProductDiamonds1, PushScene.Fortune_BuyDiamond);
        // The purchase lifts the offer back to 210. A larger shortfall overrides that step: 760
        // covers both 500 and exactly 760, while 99,999 gets 3600 although it does not suffice.
        Assert.Equal((210, 760, 760, 3600), (Offer(0), Offer(500), Offer(760), Offer(99_999)));

        static int Offer(int shortfall) => UserClassifyManager.Instance.ClassifyDiamond(Owned(GoodsType.Diamond) + shortfall).Diamonds;
    }

    [Fact]
    public void AnOfferThatNeedsTwoPurchasesStepsUpAfterTheSecond()
    {
        const PushScene Place = PushScene.Fortune_BuyDiamond;
        LocalModelManager.Instance.PlayerHierarchy_Push.GetBeanById((int)Place)!.IceBreaking_ReUpNeedBuyCount = 2;
        // Four showings in vain bring the offer down from 210 to 60. With two purchases required,
        // the first leaves it there and the second raises it.
        for (var showing = 0; showing < 4; showing++) UserClassifyManager.Instance.ClassifyDiamond(0);
        List<int> offered = [];
        for (var purchase = 0; purchase < 2; purchase++)
        {
            ProductPush.BuySuccessProductItem(ProductOrderID.ProductDiamonds1, Place);
            offered.Add(UserClassifyManager.Instance.ClassifyDiamond(0).Diamonds);
        }

        Assert.Equal([60, 210], offered);
    }

    [Fact]
    public void TheSpendingSumReachesAThresholdToTheCent()
    {
        var profile = PlayerPurchaseData.Instance;
        profile.ReportPurchaseInfo(ProductOrderID.ProductDiamonds6);
        Assert.Equal(ProductOrderID.ChanganPackageId1, profile.GetInAppPurchaseStr(InAppPurchaseType.DelayTipsProps));

        // The small second purchase closes the gap to the threshold, so a sum that lost a fraction
        // in rounding would keep the first package.
        profile.ReportPurchaseInfo(ProductOrderID.ProductDiamonds1);
        Assert.Equal(ProductOrderID.ChanganPackageId2, profile.GetInAppPurchaseStr(InAppPurchaseType.DelayTipsProps));
        Assert.Equal(ProductOrderID.ProductDiamonds1, profile.GetInAppPurchaseStr(InAppPurchaseType.PuzzleModelBuyDiamond));

        // Twenty showings without a purchase take the larger package back.
        for (var showing = 0; showing < 20; showing++) profile.ShowInAppPurchase(ProductOrderID.ChanganPackageId2);
        Assert.Equal(ProductOrderID.ChanganPackageId1, profile.GetInAppPurchaseStr(InAppPurchaseType.DelayTipsProps));
    }

    /// <summary>What is offered on a device that has no offer stored yet.</summary>
    [Theory]
    [InlineData(PayProductEnum.Diamond_380, ProductOrderID.ChanganPackageId1, false)]
    [InlineData(PayProductEnum.MonthCard_Id, ProductOrderID.ChanganPackageId2, false)]
    [InlineData(PayProductEnum.ChangAnPropsGiftPackage3, ProductOrderID.ChanganPackageId2, true)]
    public void ANewDeviceOffersTheLargerPacksToWhoHasPaidMore(PayProductEnum bought, string props, bool hasMoreDiamonds)
    {
        Buy(bought);
        // Without the stored offer InitData has to choose by what was paid. The month card is
        // enough for the second package, but not yet for the larger diamonds.
        UserDataManager.Instance.RemoveKey("delayTipsInApps");
        var profile = PlayerPurchaseData.Instance;
        profile.InitData();
        Assert.Equal(props, profile.GetInAppPurchaseStr(InAppPurchaseType.DelayTipsProps));
        Assert.Equal(
            hasMoreDiamonds ? ProductOrderID.ProductDiamonds5 : ProductOrderID.ProductDiamonds1,
            profile.GetInAppPurchaseStr(InAppPurchaseType.jigsawSkipBuyDiamond));
    }
}
