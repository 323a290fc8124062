using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>May offer help after a lost floor of the Sky Tower, by the floor, the garden and what the player has paid so far.</summary>
internal static class TowerSaleGift
{
    public static void OfferAfter(TowerChallengeLevelFinishData lost)
    {
        var property = TowerDataManager.Instance.Floor?.tags ?? 0;
        var garden = property == 0 ? 0 : SecondWorldManager.Instance.GetGardenLevel(property);
        var paid = (int)Math.Ceiling(PlayerPurchaseData.Instance.GetPaySumUSDValue());
        SaleGiftManager.Instance.OfferWithinRanges(
            SaleGiftActiveType.WanTowerChanllengeFailed, [lost.towerId, garden, property, paid]);
    }
}
