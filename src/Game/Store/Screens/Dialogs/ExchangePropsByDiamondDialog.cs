/*
 * Asks for diamonds in return for a prop. Init fills the picture and the tip, then passes the
 * title, the text and a Deal in diamonds to the inherited Offer. The price and the three callbacks
 * travel in that Deal and are not kept here.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Store;

/// <summary>Takes diamonds for a prop, which the opener gives.</summary>
public sealed class ExchangePropsByDiamondDialog : CurrencyDialog
{
    public Text Tip = null!;
    public Image Picture = null!;

    protected override GameState State => GameState.ExchangePropsByDiamondDialog;

    /// <param name="picture">The prop; without one, the dialog shows a tool box.</param>
    public void Init(
        string titleStr = "",
        string infoStr = "",
        string tipStr = "",
        Action? exchangeSuccessCallBack = null,
        Action? exchangeFailCallBack = null,
        Action? closeCallBack = null,
        int goodsNum = 0,
        ThinkingDiamondsConsumeScene scene = ThinkingDiamondsConsumeScene.Diamond_ExchangeScene,
        string picture = "")
    {
        // An empty path leaves the sprite untouched, so the picture must already hold the one to
        // show.
        if (picture != "") Picture.Sprite = Resources.Load<Sprite>(picture);
        Tip.Text = tipStr;
        Tip.Owner.SetActive(tipStr != "");
        Offer(titleStr, infoStr,
            new Deal(GoodsType.Diamond, goodsNum, exchangeSuccessCallBack, exchangeFailCallBack, closeCallBack, scene));
    }
}
