using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>Sells the kit of an activity that runs and that the player has not completed.</summary>
internal static class ActivityKitSales
{
    private const int DiamondBuyType = 1;

    /// <summary>Null when no activity sells the kit now.</summary>
    public static KitSale? SaleOf(Kit kit)
    {
        var shop = Shops(kit).FirstOrDefault(each => each.Seller.GetLevelKitId() == (int)kit);
        if (shop is null || !shop.HasMore() || !shop.Seller.IsOverAllActived()) return null;
        if (shop is { Deliver: not null, Seller: IDiamondKitSeller seller } && seller.GetLevelKitBuyType() == DiamondBuyType)
        {
            var price = Texts.Number(seller.GetLevelKitBuyValue());
            return new KitSale(price, true, bought => PayDiamonds(seller, shop.Scene, shop.Deliver + bought));
        }

        var product = shop.Seller.GetCurrentProductId();
        return KitSale.ForMoney(product, PayMgr.Instance.GetProductIdEnumByProductId(product));
    }

    private static IEnumerable<Shop> Shops(Kit kit)
    {
        var (diversified, fragment) = (ClimbTowerDiversifiedActivityManager.Instance, ClimbTowerFragmentActivityManager.Instance);
        var (world, diary, workshop) =
            (ClimbTowerAroundWorldActivityManager.Instance, TravelDiaryManager.Instance, WorkShopManager.Instance);
        var (combos, hunt) = (CombosPopManager.Instance, TreasureHuntManager.Instance);
        var (star, championships) = (ChallengeStarManager.Instance, ChampionshipsManager.Instance);
        return
        [
            new(diversified, () => !diversified.IsOverAllFinished(), diversified.DataFaultTolerance),
            new(fragment, () => !fragment.IsOverAllFinished(), fragment.DataFaultTolerance),
            new(world, () => !world.IsOverAllFinished()),
            new(diary, () => diary.IsShowGiftInIcon() && !PlayerDataManager.Instance.IsAllLevelUnLockInKit(kit)),
            new(workshop, () => !workshop.IsOverAllFinished(), () => workshop.UnLockKitLevelByKit(kit),
                ThinkingDiamondsConsumeScene.Diamond_WorkShopBuyKit),
            new(combos, () => !combos.IsAllFinished()),
            new(hunt, () => !hunt.IsUnlockAll()),
            new(star, () => star.IsShowGiftInIcon() && !star.IsUnlockAll()),
            new(championships, () => championships.IsShowPurchaseBtn() && !championships.IsUnlockAllLevel()),
        ];
    }

    private static void PayDiamonds(IDiamondKitSeller seller, ThinkingDiamondsConsumeScene scene, Action onPaid)
    {
        if (CurrencyVerifiWebRequestManager.Instance.isSendLoading) return;
        var (goodsId, price) = (seller.GetLevelKitBuyGoodsId(), seller.GetLevelKitBuyValue());
        PlayerDataManager.Instance.CostRecoveredGoods(GoodsType.Diamond, goodsId, price, result =>
        {
            if (result.IsPaid && result.goodsId == goodsId) onPaid();
        }, (int)scene);
    }

    /// <param name="Deliver">Unlocks the kit after a payment in diamonds; null where only money is taken.</param>
    private sealed record Shop(
        IKitSeller Seller,
        Func<bool> HasMore,
        Action? Deliver = null,
        ThinkingDiamondsConsumeScene Scene = ThinkingDiamondsConsumeScene.Diamond_ClimberBuyKit);
}
