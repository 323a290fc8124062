using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Kits;

/// <summary>
/// The install attribution service. On a desktop none is connected: its events stay in the
/// player's own event log.
/// </summary>
public sealed class InstallAttribution : InnerSingleton<InstallAttribution>
{
    private const string Library = "com.appsflyer.AppsFlyerLib";

    /// <summary>Stores what the service would answer, which on a desktop two settings say.</summary>
    public void Start()
    {
        var campaign = KitSettings.InstallCampaign;
        var conversion = new Dictionary<string, string> { ["af_status"] = campaign == "" ? "Organic" : "Non-organic" };
        if (campaign != "") conversion["campaign"] = campaign;
        UserDataManager.Instance.SetString(AdUserRule.ConversionKey, Json.Write(conversion), KeyStore.Device);
        if (KitSettings.InstallDeepLink != "") DeepLinkManager.Instance.OnDeepLink(KitSettings.InstallDeepLink);
    }

    /// <summary>The service's own number for this installation.</summary>
    public string GetDeviceId()
    {
        var service = LoadJavaClassHelper.LoadJavaClass(Library)?.Call<JavaObject>("getInstance");
        return service?.Call<string>("getAppsFlyerUID", PlatformActivity.Current) ?? "";
    }

    /// <summary>Device identifiers are of no use without the service, so nobody keeps them.</summary>
    public void SetImei(string imei)
    {
    }

    public void SetAndroidId(string androidId)
    {
    }

    public void SendEvent(string name, IEnumerable<KeyValuePair<string, string>> values) =>
        App.Current.Get<EventLog>().Write("milestone", $"{name} {string.Join(' ', values.Select(value => $"{value.Key}={value.Value}"))}");
}
