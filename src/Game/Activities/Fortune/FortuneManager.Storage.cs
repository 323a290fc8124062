using Brenvale.Engine;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The stored fragments, which are traded for models and at last for coins.</summary>
public sealed partial class FortuneManager
{
    /// <summary>Leftover fragments have become coins.</summary>
    public Signal CoinsExchanged { get; } = new();

    /// <summary>The wheel has given lucky coins.</summary>
    public Signal OnTurnReward { get; } = new();

    public void AddStorage(int itemId, int itemCount)
    {
        RewardHandler.AddStorage(itemId, itemCount);
        OnTurnReward.Raise();
    }

    /// <summary>The player has won everything, and fragments are left over.</summary>
    public bool IsNeedExchangeCoin() => IsActivated() && IsFinished() && IsNeedExchangeCoinByChangeKit();

    /// <summary>Fragments are left over that another kit would not need.</summary>
    public bool IsNeedExchangeCoinByChangeKit() => GetExchangeCoins() > 0;

    /// <summary>What the leftover fragments are worth.</summary>
    public int GetExchangeCoins() => RewardHandler.GetStorageCoins();

    /// <summary>The player has got the coins for the leftover fragments. Call it in the callback that adds them.</summary>
    public void ClearExchangedFragments()
    {
        RewardHandler.EmptyStorage();
        CoinsExchanged.Raise();
    }
}
