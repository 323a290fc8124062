using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>Keeps the player's goods in step with the server.</summary>
[Pending("player data")]
public sealed class CurrencyVerificationManager : InnerSingleton<CurrencyVerificationManager>
{
    /// <param name="isTryAgain">Sends the same business again, which the server does only once.</param>
    public void SynGoodsDataToServer(bool isTryAgain)
    {
    }
}
