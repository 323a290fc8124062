namespace Brenvale.Protocol;

/// <summary>The headers with which a logged-in player's requests say who asks.</summary>
public static class NetHeaders
{
    /// <summary>The user id of the login.</summary>
    public const string UserId = "userid";

    /// <summary>The token of the login.</summary>
    public const string Token = "token";

    /// <summary>Names one piece of business; a request sent again carries the same one and is not counted twice.</summary>
    public const string Uuid = "uuid";
}
