/*
 * Leads a player to the store's levels: WayTo opens the store for its tokens, and RouteTo handles
 * a locked level by offering to exchange tokens for it. Both return null for other play modes.
 */
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>How the player gets to its models.</summary>
public sealed partial class SecretDataManager : ILockedLevels, IPuzzleGiver
{
    public PuzzleWay? WayTo(PlayMode mode, Kit kit) => mode == PlayMode.PlayMode_MysteryStore && IsMysteryStoreActivated()
        ? new("icons/shop", TextId.WayMysteryShop, () => PlayerData.OnGoToShopStore(GoodsType.MysteryToken))
        : null;

    /// <summary>
    /// Whether the store has ended is read now, while the check for an active store is passed as a
    /// method and runs when the route calls it.
    /// </summary>
    LevelRoute? ILockedLevels.RouteTo(LevelEntry entry) => entry.Data.PlayMode == PlayMode.PlayMode_MysteryStore
        ? new(IsMysteryStoreEnd(), IsMysteryStoreActivated, () => Offer(entry.Level))
        : null;

    private void Offer(PuzzleName level) =>
        Panels.ShowCommonDialog(CommonDialogEnum.ConsumeMysteryToken, GetShopPriceNum(level), () =>
        {
            // The store can end while the dialog is open, so it is checked again on confirmation
            // before the exchange is requested.
            if (IsMysteryStoreActivated()) RequestShopExchange(GetSecretShopIdByLevelId(level));
            else ActivityLevelRoutes.LeaveEndedKit();
        }, bought: LevelNames.Of(level));
}
