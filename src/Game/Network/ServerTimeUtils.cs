using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>Asks for the server's time.</summary>
[Pending("network")]
public static class ServerTimeUtils
{
    /// <summary>Answers later; false and the device's time when the server's is unknown.</summary>
    public static void GetRealServerTime(Action<bool, DateTime> callback)
    {
    }
}
