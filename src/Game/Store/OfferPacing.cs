using Brenvale.Game.Ui;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>When offers that the player has not asked for may open.</summary>
internal static class OfferPacing
{
    private const int LevelsBeforeOffers = 10;

    /// <summary>False during a new player's first levels.</summary>
    public static bool AreOffersAllowed => PlayerData.finishLevelNum >= LevelsBeforeOffers;

    /// <summary>Whether a pop-up of the main screens sells something.</summary>
    public static bool IsOffer(GameState popUp) => popUp
        is GameState.LimitedPurchasePopPanel or GameState.LimitedPurchaseDiversifiedPopPanel or GameState.CumulateRechargePanel
        or GameState.SaleGiftDialog or GameState.SkyDropGiftDialog or GameState.ReturnValueGiftPackagePanel
        or GameState.LimitedRemoveAdPanel or GameState.AlertBuyAdPanel or GameState.StoreBannerPopPanel or GameState.SubscriptionPoplPanel
        or GameState.CharacterPromotionBuyPanel or GameState.EntityModelPopPanel or GameState.TamberloPopPanel;
}
