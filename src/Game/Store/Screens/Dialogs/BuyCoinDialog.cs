using Brenvale.Game.Kits;

namespace Brenvale.Game.Store;

/// <summary>Sells coins for diamonds.</summary>
public sealed class BuyCoinDialog : CurrencyDialog
{
    protected override GameState State => GameState.BuyCoinDialog;

    /// <param name="buyFailCallBack">Runs when the player lacks the diamonds.</param>
    public void Init(
        Action? buySuccessCallBack = null,
        Action? buyFailCallBack = null,
        Action? cancelCallBack = null,
        int coinNum = 0,
        int diamondNum = 0,
        bool isShowTitle = true) => Offer(
            isShowTitle ? Texts.Get(TextId.ShopTooFewCoins) : "",
            Texts.Times(coinNum),
            new Deal(
                GoodsType.Diamond, diamondNum, buySuccessCallBack, buyFailCallBack, cancelCallBack,
                ThinkingDiamondsConsumeScene.Diamond_CoinsScene, new GoodsItemData(GoodsType.Coin, coinNum)));
}
