namespace Brenvale.Protocol;

/// <summary>Why the server refuses a bind or a claim.</summary>
public static class InviteCode
{
    public const int AlreadyBound = 256;
    public const int Ended = 257;
    public const int OwnCode = 258;
    public const int RewardTaken = 259;
    public const int UnknownCode = 260;

    /// <summary>That player has bound this player's code.</summary>
    public const int Mutual = 261;
    public const int NotAllowed = 264;
}
