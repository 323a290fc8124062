using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>The addresses of the servers.</summary>
[Pending("network")]
public static class HttpUrlConfig
{
    /// <summary>Ends in a slash.</summary>
    public static string CdnHost => "http://127.0.0.1/downloadFile/";
}
