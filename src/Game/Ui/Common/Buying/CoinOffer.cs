using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Ui;

/// <summary>Offers a player who is short of coins some for diamonds and, without those, diamonds for money.</summary>
internal static class CoinOffer
{
    private static readonly (int Most, PayProductEnum Product)[] diamondPacks =
    [
        (210, PayProductEnum.Diamond_210), (380, PayProductEnum.Diamond_380), (760, PayProductEnum.Diamond_760),
    ];

    public static void Show(int price)
    {
        var missing = price - PlayerDataManager.Instance.GetGoods(GoodsType.Coin);
        if (missing <= 0) return;

        var pack = CoinPack.For(missing);
        UIManager.Instance.ShowUI(GameState.BuyCoinDialog, UIGroup.SECOND)?.Get<BuyCoinDialog>()?.Init(
            () => ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_diamond_exchange_coin, 4, pack.Coins),
            () => ShowDiamondsFor(pack),
            diamondNum: pack.Diamonds);
    }

    private static void ShowDiamondsFor(CoinPack pack)
    {
        var missing = pack.Diamonds - PlayerDataManager.Instance.GetGoods(GoodsType.Diamond);
        var (count, product) = Array.Find(diamondPacks, offer => missing <= offer.Most);
        UIManager.Instance.ShowUI(GameState.BuyDiamondDialog, UIGroup.SECOND)
            ?.Get<BuyDiamondDialog>()?.Init(payProduct: product, buyNum: count);
    }
}
