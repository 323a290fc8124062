namespace Brenvale.Protocol;

/// <summary>Which reward of a result is taken.</summary>
public enum GetLevelRewardType
{
    None = -1,
    Coin = 1,

    /// <summary>Three times the coins, for a video or a ticket.</summary>
    AdCoin = 2,
    TreasueBox = 3,

    /// <summary>What is left, when the result closes.</summary>
    All = 4,
}
