using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>When a coin kit is sold whole for money: by a pop-up once, and by the purchase button.</summary>
internal static class CoinKitOffer
{
    private const int SmallKitLevels = 6;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static bool IsEverSoldWhole(Kit kit) => kit != Kit.EightyDaysAroundWorld;

    /// <summary>Shows the pop-up if it is due; true when it did.</summary>
    public static bool ShowBuyKitPanel(Kit kit)
    {
        if (!IsPopUpDue(kit, KitUnlockGuard.ReleasedOffers)) return false;
        UIManager.Instance.ShowUI(GameState.BuyCoinKitPanel, UIGroup.SECOND);
        UserDataManager.Instance.SetInt(ShownKey(kit), 1, KeyStore.Account);
        return true;
    }

    public static bool IsPopUpDue(Kit kit, ILimitedPurchase? offers) =>
        OfferPacing.AreOffersAllowed && !OfferPacing.IsNewPlayer
        && offers is not null && Player.GetKitDataById(kit) is { KitType: KitType.Coin } data && IsWorthIt(data, data.LevelIdList.Count)
        && (!offers.IsLimitedPurchaseKit(kit) || (offers.CurLimitedPurchaseKit == kit && offers.IsActive()))
        && UserDataManager.Instance.GetInt(ShownKey(kit), 0, KeyStore.Account) == 0;

    /// <summary>The sale behind the purchase button; null when there is none.</summary>
    public static KitSale? SaleOf(LevelKitData data, ILimitedPurchase? offers)
    {
        var kit = data.KitIndex;
        if (offers is null) return null;
        var isOfferKit = offers.CurLimitedPurchaseKit == kit;

        // The limited offer announces its kit, so that kit is for sale whatever its size.
        if (isOfferKit ? offers.IsKitUnlockAll(kit) : !IsWorthIt(data, KitProgress.Of(kit).Total)) return null;
        if (offers.IsLimitedPurchaseKit(kit) && (offers.GetEndActivityKitId().Contains(kit) || (isOfferKit && !offers.IsActive())))
            return null;
        return isOfferKit ? KitSale.ForMoney(offers.CurrentKitIapKey, offers.CurrentKitPayProductEnum) : OwnSaleOf(kit);
    }

    private static KitSale? OwnSaleOf(Kit kit) => kit switch
    {
        Kit.Showa => KitSale.ForMoney(ProductOrderID.CoinKitShowa, PayProductEnum.coinKitShowa),
        Kit.BeerFestival => KitSale.ForMoney(ProductOrderID.CoinKitBeerFestival, PayProductEnum.coinKitBeerFestival),
        _ => null,
    };

    private static string ShownKey(Kit kit) => $"showCoinKitTime_{kit}";

    /// <summary>The kit is large, and less than half of it is unlocked.</summary>
    private static bool IsWorthIt(LevelKitData data, int levels) => IsEverSoldWhole(data.KitIndex)
        && Player.GetKitLockLevelCountByKit(data.KitIndex) < levels / 2
        && levels > SmallKitLevels + (data.KitPuzzleName == PuzzleName.None ? 0 : 1);
}
