using Brenvale.Game.Store;

namespace Brenvale.Game.Arena;

/// <summary>Helps a player who can't pay: diamonds for money, or coins for diamonds.</summary>
internal static class ArenaShortage
{
    private const int PackDiamonds = 30;

    /// <param name="retry">Runs when the player has more.</param>
    /// <param name="giveUp">Runs when the player declines.</param>
    public static void Offer(GoodsType currency, int price, Action retry, Action? giveUp = null)
    {
        if (currency == GoodsType.Diamond) OfferDiamonds(price, retry, giveUp);
        else if (currency == GoodsType.Coin)
            UIManager.Instance.Show<BuyCoinDialog>(GameState.BuyCoinDialog, UIGroup.SECOND)
                ?.Init(retry, () => OfferDiamonds(PackDiamonds, retry, retry), giveUp, PackDiamonds);
    }

    private static void OfferDiamonds(int price, Action retry, Action? giveUp) => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        price, buySuccessCallBack: retry, closeCallBack: giveUp, pushScene: PushScene.Fortune_BuyDiamond, uiGroup: UIGroup.SECOND);
}
