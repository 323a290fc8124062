using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Store;

/// <summary>Asks for a price in coins or diamonds. Coins are always taken by the opener.</summary>
public sealed class ExchangeByCurrencyDialog : CurrencyDialog
{
    public Image Picture = null!;

    protected override GameState State => GameState.ExchangeByCurrencyDialog;

    /// <param name="isNeedCurrencyVerification">Whether the dialog spends the diamonds itself.</param>
    public void Init(
        string titleStr = "",
        string infoStr = "",
        Action? exchangeSuccessCallBack = null,
        Action? exchangeFailCallBack = null,
        Action? cancelCallBack = null,
        GoodsType goodSType = GoodsType.Coin,
        int goodsNum = 0,
        ThinkingDiamondsConsumeScene scene = ThinkingDiamondsConsumeScene.Diamond_ExchangeScene,
        bool isNeedCurrencyVerification = true)
    {
        var spends = goodSType == GoodsType.Diamond && isNeedCurrencyVerification;
        var deal = new Deal(goodSType, goodsNum, exchangeSuccessCallBack, exchangeFailCallBack, cancelCallBack, spends ? scene : null);
        if (goodSType == GoodsType.Diamond) Picture.Sprite = Resources.Load<Sprite>("store/diamonds4");
        Offer(titleStr, infoStr, deal);
    }
}
