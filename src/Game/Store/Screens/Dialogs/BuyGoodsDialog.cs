/*
 * Passes the offer and callbacks to the base dialog, then sets the title and picture itself.
 */
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>Sells goods for money.</summary>
public sealed class BuyGoodsDialog : MoneyDialog
{
    protected override GameState State => GameState.BuyGoodsDialog;

    public void Init(
        Action? buySuccessCallBack = null,
        Action? closeCallBack = null,
        PayProductEnum payProduct = 0,
        GoodsType goodsType = 0,
        int buyNum = 0,
        bool isShowTitle = true,
        string titleText = "",
        PushScene pushScene = PushScene.None)
    {
        Offer(payProduct, buyNum, isShowTitle, pushScene);
        Report(null, buySuccessCallBack, closeCallBack);
        // Comes after Offer, so the caller's text stands, even when it is empty.
        Title.Text = titleText;
        // Goods without an icon leave the picture as it is.
        if (IconOf(goodsType) is { } icon) Picture.Sprite = icon;
    }
}
