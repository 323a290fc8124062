using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>Sells coins for diamonds.</summary>
public sealed class BuyCoinDialog : CurrencyDialog
{
    protected override GameState State => GameState.BuyCoinDialog;

    /// <param name="buyFailCallBack">Runs when the player lacks the diamonds.</param>
    /// <param name="coinNum">Where fewer coins than those that the diamonds buy are wanted.</param>
    public void Init(
        Action? buySuccessCallBack = null,
        Action? buyFailCallBack = null,
        Action? cancelCallBack = null,
        int diamondNum = 0,
        bool isShowTitle = true,
        int? coinNum = null)
    {
        var coins = coinNum ?? diamondNum * DiamondExchange.CoinsPerDiamond;
        Offer(isShowTitle ? Texts.Get(TextId.ShopTooFewCoins) : "", Texts.Times(coins), new Deal(
            GoodsType.Diamond, diamondNum, buySuccessCallBack, buyFailCallBack, cancelCallBack,
            ThinkingDiamondsConsumeScene.Diamond_CoinsScene, new GoodsItemData(GoodsType.Coin, coins)));
    }
}
