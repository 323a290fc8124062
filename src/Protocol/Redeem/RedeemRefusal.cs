namespace Brenvale.Protocol;

/// <summary>Why the server refuses a code that a player redeems.</summary>
public static class RedeemRefusal
{
    public const int Unknown = 316;
    public const int Used = 317;

    /// <summary>The player has redeemed another one of the same kind.</summary>
    public const int SimilarUsed = 318;

    /// <summary>As many players as it allows have redeemed it.</summary>
    public const int UsedUp = 320;
    public const int Expired = 321;

    /// <summary>It is meant for other players.</summary>
    public const int ForOthers = 322;
}
