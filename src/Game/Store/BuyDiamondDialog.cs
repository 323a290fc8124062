/*
 * Takes the terms of a diamond purchase through Init, whose body is empty: nothing is stored and
 * no callback runs. CoinShortage passes just product and count.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Sells diamonds for money.</summary>
public sealed class BuyDiamondDialog : Component
{
    [Pending("store")]
    public void Init(
        Action? buyCallBack = null,
        Action? buySuccessCallBack = null,
        Action? closeCallBack = null,
        PayProductEnum payProduct = 0,
        int buyNum = 0,
        bool isShowTitle = true,
        PushScene pushScene = PushScene.None,
        bool isChangeZorder = false)
    {
    }
}
