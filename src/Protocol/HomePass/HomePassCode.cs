namespace Brenvale.Protocol;

/// <summary>Why the pet home's pass gives nothing, or a box stays closed.</summary>
public static class HomePassCode
{
    /// <summary>All hearts of this season are bought, or the last reward is reached.</summary>
    public const int NoHeartsLeft = 73;

    /// <summary>The reward is not reached, or the task not finished.</summary>
    public const int NotReached = 130;

    /// <summary>Too few coins for a box.</summary>
    public const int TooFewCoins = 154;

    /// <summary>No ad ticket for a box.</summary>
    public const int NoTicket = 155;

    /// <summary>No box stands on the island.</summary>
    public const int NoBox = 156;
}
