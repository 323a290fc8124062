using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Unlocks the levels of a coin kit: the kit of the running limited offer if it sells the product, else the table's.</summary>
internal static class CoinKitGrant
{
    public static void Grant(Purchase bought)
    {
        var kit = (Kit)bought.Row.KitId;
        if (KitActivities.LimitedPurchase is { } offer && offer.CurrentKitPayProductEnum == bought.Product)
        {
            kit = offer.CurLimitedPurchaseKit;
            OstrelMgr.Instance.SendAfData($"theme_{kit}".ToLowerInvariant(), "1");
        }

        if (kit != Kit.None) PlayerData.UnlockKitLevelByKit(kit);
    }
}
