using Brenvale.Game.Ui;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>When offers that the player has not asked for may open.</summary>
internal static class OfferPacing
{
    private const int LevelsBeforePopUps = 10;

    /// <summary>False while a guide is shown.</summary>
    public static bool AreOffersAllowed => !Panels.IsOpenPanel(GameState.GuideForcePanel);

    /// <summary>Whether a pop-up of the main screens is an offer that waits until a new player has finished ten levels.</summary>
    public static bool IsTooEarlyFor(GameState popUp) => PlayerData.finishLevelNum < LevelsBeforePopUps
        && popUp is GameState.CumulateRechargePanel or GameState.SaleGiftDialog or GameState.SkyDropGiftDialog
            or GameState.CharacterPromotionBuyPanel or GameState.DailyGachaPublicityPanel
            or GameState.AlertBuyAdPanel or GameState.LimitedRemoveAdPanel or GameState.AdRewardReceivePanel;
}
