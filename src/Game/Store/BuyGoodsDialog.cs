/*
 * Takes the terms of a goods purchase through Init, whose body is empty: the arguments change
 * nothing, and neither callback is kept or run.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Sells goods for money.</summary>
public sealed class BuyGoodsDialog : Component
{
    [Pending("store")]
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
    }
}
