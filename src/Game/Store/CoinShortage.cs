using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Offers coins for diamonds to a player who has too few, and diamonds for money when those are short too.</summary>
internal static class CoinShortage
{
    private const int SmallestPack = 19999;

    /// <param name="smallest">No pack with fewer coins is offered.</param>
    public static void Offer(int missing, int smallest = SmallestPack)
    {
        var pack = CoinPack.For(Math.Max(missing, smallest));
        Panels.Show<BuyCoinDialog>(GameState.BuyCoinDialog, UIGroup.SECOND)?.Init(
            () => ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_diamond_exchange_coin, 4, pack.Coins),
            () => OfferPack(pack.Diamonds - PlayerData.GetGoods(GoodsType.Diamond)),
            diamondNum: pack.Diamonds);
    }

    private static void OfferPack(int missing)
    {
        var (product, count) = missing switch
        {
            <= 210 => (PayProductEnum.Diamond_210, 210),
            <= 380 => (PayProductEnum.Diamond_380, 380),
            _ => (PayProductEnum.Diamond_760, 760),
        };
        Panels.Show<BuyDiamondDialog>(GameState.BuyDiamondDialog, UIGroup.SECOND)?.Init(payProduct: product, buyNum: count);
    }
}
