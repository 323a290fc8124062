using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>What the player has paid so far.</summary>
public sealed class PlayerPurchaseData : InnerSingleton<PlayerPurchaseData>
{
    /// <summary>US dollars, from all purchases that are known.</summary>
    [Pending("store")]
    public float GetPaySumUSDValue() => 0;

    /// <summary>US dollars, as they were stored last.</summary>
    [Pending("store")]
    public float GetPaySumUSDValueByKey() => 0;

    [Pending("store")]
    public void Init()
    {
    }

    [Pending("store")]
    public void SavePaySumUSDValue()
    {
    }
}
