using Brenvale.Game.Store;

namespace Brenvale.Game.Ui;

/// <summary>Offers a player who can't pay a price the smallest pack of coins that is enough.</summary>
internal static class CoinOffer
{
    public static void Show(int price)
    {
        var missing = price - PlayerDataManager.Instance.GetGoods(GoodsType.Coin);
        if (missing > 0) CoinShortage.Offer(missing, smallest: 0);
    }
}
