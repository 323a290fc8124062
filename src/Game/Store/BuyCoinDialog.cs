using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Sells coins for diamonds.</summary>
public sealed class BuyCoinDialog : Component
{
    /// <param name="buyFailCallBack">Runs when the player lacks the diamonds.</param>
    [Pending("store")]
    public void Init(
        Action? buySuccessCallBack = null,
        Action? buyFailCallBack = null,
        Action? cancelCallBack = null,
        int coinNum = 0,
        int diamondNum = 0,
        bool isShowTitle = true)
    {
    }
}
