using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Store;

/// <summary>Asks for a price in coins or diamonds. Coins are always taken by the opener.</summary>
public sealed class ExchangeByCurrencyDialog : CurrencyDialog
{
    public Image Picture = null!;
    public SceneObject Arrow = null!;
    public Image Gain = null!;

    protected override GameState State => GameState.ExchangeByCurrencyDialog;

    /// <param name="scene">Under which the dialog spends the diamonds; null when the opener takes them.</param>
    /// <param name="gain">The picture of what the player gets; without one, the dialog shows the price alone.</param>
    public void Init(
        string titleStr = "",
        string infoStr = "",
        Action? exchangeSuccessCallBack = null,
        Action? exchangeFailCallBack = null,
        Action? cancelCallBack = null,
        GoodsType goodSType = GoodsType.Coin,
        int goodsNum = 0,
        ThinkingDiamondsConsumeScene? scene = ThinkingDiamondsConsumeScene.Diamond_ExchangeScene,
        Sprite? gain = null)
    {
        var isForDiamonds = goodSType == GoodsType.Diamond;
        var deal = new Deal(
            goodSType, goodsNum, exchangeSuccessCallBack, exchangeFailCallBack, cancelCallBack, isForDiamonds ? scene : null);
        if (isForDiamonds) Picture.Sprite = Resources.Load<Sprite>("store/diamonds2");
        Gain.Sprite = gain;
        Gain.Owner.SetActive(gain != null);
        Arrow.SetActive(gain != null);
        Offer(titleStr, infoStr, deal);
    }
}
