/*
 * Decides when the festival's kit pack is offered and grants it once it is bought, as extension
 * methods on FestivalManager. The entrance check combines the festival's time and configuration
 * with the player's kit and a stored purchase flag. Two flags per product are kept in the user
 * data: one for a purchase, one for an offer already shown. The store calls
 * HandleBuyAnniversaryGiftSuccess, which sets the first and so ends the offer.
 */
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The kit pack that is sold while the festival runs.</summary>
public static class AnniversaryGift
{
    public const Kit PackKit = Kit.KazanMulticulturalCenter;
    public const PayProductEnum PackProduct = PayProductEnum.ThemeKazanReligious;

    extension(FestivalManager festival)
    {
        // The flag and the kit are both checked, because a player can own all the pack's models
        // without having bought it.
        public bool IsShowAnniversaryGiftEntrance() => festival.GetRealLeftTime() > 0 && festival.IsHaveAnniverGiftPayProduct()
            && !festival.IsAnniversaryGiftFinish() && !festival.IsProductHadBuy(PackProduct);

        public bool IsAnniversaryGiftFinish() => PlayerData.IsAllLevelUnlockedInKit(PackKit);

        public bool IsProductHadBuy(PayProductEnum product) => UserData.GetBoolean(BoughtKey(product));

        public void SetAnniversaryGiftPopPanelShow(PayProductEnum product) => UserData.SetBoolean(ShownKey(product), true);

        /// <summary>Shows the offer to a player who has not seen it.</summary>
        public void OfferAnniversaryGift()
        {
            // Showing the panel does not set this flag. The offer can come again until
            // SetAnniversaryGiftPopPanelShow is called.
            var wasShown = UserData.GetBoolean(ShownKey(PackProduct));
            if (!wasShown && festival.IsShowAnniversaryGiftEntrance()) festival.ShowAnniversaryGiftPanel();
        }

        public void ShowAnniversaryGiftPanel() => Panels.ShowUI(GameState.AnniversaryGiftPanel, UIGroup.SECOND);

        /// <summary>A restore only unlocks the kit; it pays no goods again.</summary>
        public void HandleBuyAnniversaryGiftSuccess(PayProductEnum product, bool isRestore)
        {
            if (product != PackProduct) return;
            PlayerData.UnlockKitLevelByKit(PackKit);
            // Set for a restore as well, so that the pack is not offered again to someone who
            // already paid for it.
            UserData.SetBoolean(BoughtKey(product), true);
            if (isRestore) return;
            foreach (var goods in Store.OfferUi.RewardOf(product)) AddLocally(goods.Type, goods.Count);
        }
    }

    /// <summary>
    /// The key holds the product's number and not its name: renaming the enum member keeps a stored
    /// purchase, but renumbering it or changing the prefix loses track of it.
    /// </summary>
    private static string BoughtKey(PayProductEnum product) => $"AnniverProductEnumKey_{(int)product}";

    private static string ShownKey(PayProductEnum product) => $"AnniverGiftPopKey_{(int)product}";
}
