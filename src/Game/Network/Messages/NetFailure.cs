namespace Brenvale.Game.Network;

/// <summary>Why a message did not succeed.</summary>
public enum NetFailure
{
    None,

    /// <summary>The server answered with a code other than 0.</summary>
    Refused,

    /// <summary>The server answered with something that is not the expected reply.</summary>
    Unreadable,

    /// <summary>No answer came, and the player did not try again. The server may have carried the request out.</summary>
    Connection,

    /// <summary>Nothing was sent, because the device has no network.</summary>
    NoNetwork,

    /// <summary>Nothing was sent, because no account is logged in.</summary>
    NotLoggedIn,
}
