using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>Remembers for this run the link by which the game was opened.</summary>
public sealed class DeepLinkManager : InnerSingleton<DeepLinkManager>
{
    private DeepLinkData? currentData;

    /// <param name="info">Four pieces joined by ampersands: an address, the link's number, and data for the kit and for the game.</param>
    public void OnDeepLink(string? info)
    {
        if (info?.Split('&') is not [_, var number, var sdkData, var clientData])
        {
            Log.Error($"<color=red>[DeepLink]</color> info length is error,need 4,value = {info}");
            return;
        }

        var name = (DeepLinkNames)(int.TryParse(number, CultureInfo.InvariantCulture, out var value) ? value : 0);
        if (Enum.IsDefined(name)) currentData = new DeepLinkData(name, sdkData, clientData);
        else Log.Error($"[DeepLink] There is no link {number}.");
    }

    public bool IsDeepLink(DeepLinkNames deepLinkName) => currentData?.Name == deepLinkName;

    /// <summary>Only logs: the link stays the current one.</summary>
    public void SetFinishedForDeepLinkNames(DeepLinkNames deepLinkName) => U2Utils.DebugLog($"[DeepLink] {deepLinkName} is finished.");
}
