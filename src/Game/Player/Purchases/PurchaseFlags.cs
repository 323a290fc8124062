using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Player;

/// <summary>The purchases that change how the game treats the player.</summary>
public static class PurchaseFlags
{
    extension(PlayerDataManager player)
    {
        /// <summary>A month card is in effect.</summary>
        public bool IsVipInEffect() => VipDataManager.Instance.IsShowMonthTakeEffect();

        /// <summary>The player has had a month card or a subscription at some time.</summary>
        public bool GetIsMonthCardOrVipSubscription() => PlayerKeys.WasVip.IsSet;

        public void SetMonthCardOrVipSubscriptionVal()
        {
            if (player.IsVipInEffect()) PlayerKeys.WasVip.IsSet = true;
        }

        public bool IsShowMonthCardInfo() => true;

        /// <summary>The player sees no interstitial ads.</summary>
        public bool IsShieldInterstitial() => player.IsVipInEffect()
            || player.IsBuyRemoveAd()
            || PlayerKeys.NoInterstitials.IsSet
            || StoreManager.Instance.IsLimitedRemoveAdActivated();

        public void SetShieldInterstitial(int value) => PlayerKeys.NoInterstitials.Value = value;

        public void SetShieldRewardVideoVal(int value) => PlayerKeys.NoRewardedVideos.Value = value;

        public bool IsBuyRemoveAd() => PlayerKeys.BoughtRemoveAds.IsSet;

        public void SetBuyRemoveAdNum(int value) => PlayerKeys.BoughtRemoveAds.Value = value;

        /// <summary>The full-access package was bought.</summary>
        public bool IsBuyGiftPackage() => PlayerKeys.BoughtFullAccess.IsSet;

        public void SetBuyGiftPackageNum(int value) => PlayerKeys.BoughtFullAccess.Value = value;

        public bool IsBuyGiftBagOrRemoveAd() => player.IsBuyGiftPackage() || player.IsBuyRemoveAd();

        public int GetPurchaseVoucherNum() => PlayerKeys.Vouchers.Value;

        public void SetPurchaseVoucherNum(int count) => PlayerKeys.Vouchers.Value = count;

        /// <summary>Adds to the total of diamonds bought.</summary>
        public void SaveBuyDiamondNum(int count) => PlayerKeys.DiamondsBought.Value += count;

        /// <summary>The ads that the player has seen since the last offer to remove them.</summary>
        public int GetInterstitialAdCount() => PlayerKeys.AdsSinceOffer.Value;

        public void SetInterstitialAdCount(int add) => PlayerKeys.AdsSinceOffer.Value += Math.Max(add, 0);

        public void ReSetInterstitialAdCount() => PlayerKeys.AdsSinceOffer.Value = 0;

        public void UpdateRemoveAdData()
        {
            player.SetBuyRemoveAdNum(1);
            HomeEntrances.Instance.Changed.Raise();
            HomeEntrances.Instance.GiftsChanged.Raise();
        }

        public PlayerHierarchy_Product? GetPlayerHierarchyProduct(PayProductEnum product) =>
            player.GetPlayerHierarchyProductByProductId(PayMgr.Instance.GetProductIdByProductIdEnum(product));

        /// <summary>The product that has this id in any store.</summary>
        public PlayerHierarchy_Product? GetPlayerHierarchyProductByProductId(string id) => id == ""
            ? null
            : LocalModelManager.Instance.PlayerHierarchy_Product.GetAllBeans().Find(row => row.ProductIdentifier == id
                || row.ProductIdentifier_cn == id
                || row.ProductIdentifier_hwabroad == id
                || row.ProductIdentifier_sea == id);

        /// <summary>Opens the store at some goods above the current screen, or turns the open store to them.</summary>
        public void OnGoToShopStore(GoodsType goodsType)
        {
            if (!ThirdPartDataManager.Instance.IsEnablePayInCN()) return;

            var ui = UIManager.Instance;
            if (!ui.IsOpenPanel(GameState.StorePanel)) ui.GoTo(() => ui.ShowUI(GameState.StorePanel));
            ui.UpdateStoreUI(goodsType);
        }
    }
}
