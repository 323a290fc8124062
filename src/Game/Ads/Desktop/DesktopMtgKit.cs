using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>
/// Gives <see cref="DesktopAds"/> the ways of the Mtg network's kit: it loads only registered units, after a start with id and key, and
/// its events name an ad as "placement-unit". It reports no revenue.
/// </summary>
internal sealed class DesktopMtgKit
{
    private readonly HashSet<string> registered = [];
    private DesktopAdNetwork? network;

    /// <summary>1 when the player agreed to the privacy policy, else 0.</summary>
    public int ConsentStatus { get; set; }

    public void InitSDK(string appId, string appKey, Action<AdEvent> listener)
    {
        if (appId == "" || appKey == "") return;
        network = App.Current.Get<DesktopAds>().Connect(ad =>
        {
            if (ad.Step != AdStep.RevenuePaid) listener(ad);
        });
    }

    public void Register(string placement, IEnumerable<string> units) => registered.UnionWith(units.Select(unit => Id(placement, unit)));

    public void Request(AdsStyles format, string placement, string unit)
    {
        if (registered.Contains(Id(placement, unit))) network?.Load(format, Id(placement, unit));
    }

    public bool IsReady(AdsStyles format, string placement, string unit) => network?.IsReady(format, Id(placement, unit)) == true;

    public bool Show(AdsStyles format, string placement, string unit) => network?.Show(format, Id(placement, unit)) == true;

    private static string Id(string placement, string unit) => $"{placement}-{unit}";
}
