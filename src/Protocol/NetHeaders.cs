namespace Brenvale.Protocol;

/// <summary>The headers that identify a logged-in player.</summary>
public static class NetHeaders
{
    /// <summary>The user id of the login.</summary>
    public const string UserId = "userid";

    /// <summary>The token of the login.</summary>
    public const string Token = "token";

    /// <summary>The idempotency key: a retry carries the same one and is not booked twice.</summary>
    public const string Uuid = "uuid";
}
