using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Lets the player choose how to pay, on the channels that offer a choice.</summary>
public sealed class ConfirmBuyPanel : Component
{
    [Pending("store")]
    public void InitData(PayProductEnum productEnum, PurchaseEnterType enterType, bool isShow)
    {
    }
}
