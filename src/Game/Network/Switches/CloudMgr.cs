using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Network;

/// <summary>
/// Remote switches. A small file for each release channel holds them; the last fetched values apply on this
/// device until the next fetch.
/// </summary>
public sealed class CloudMgr : InnerSingleton<CloudMgr>
{
    private const string CloudDataKey = "CloudData";
    private const string CloudVersionKey = "CloudVersion";
    private const int BuildVersion = 200;
    private const int NotStored = -1;
    private Dictionary<string, object?>? jsonData;

    public string BaseUrl => HttpUrlConfig.CdnHost + "Config/";

    /// <summary>Brings the switches up to date; without an answer they stay as they are.</summary>
    public IEnumerator LoadCloudData()
    {
        var store = UserDataManager.Instance;
        jsonData = Json.ReadMap(store.GetString(CloudDataKey, "", KeyStore.Device)) ?? jsonData;

        var channel = CNChannelTools.Instance;
        var folder = BaseUrl + (channel.IsHardCodeChannel() ? "HardChannel" : channel.getChannelName()) + "/";
        using var versionFile = WebRequest.Get(folder + "CloudConfigVersion");
        yield return versionFile.Send();
        if (versionFile.HasFailed || Json.ReadMap(versionFile.Text)?.GetValueOrDefault("Version") is not long version) yield break;
        if (store.GetInt(CloudVersionKey, 0, KeyStore.Device) >= version) yield break;

        using var file = WebRequest.Get(folder + "CloudConfig");
        yield return file.Send();
        if (file.HasFailed || Json.ReadMap(file.Text) is not { } switches) yield break;

        jsonData = switches;
        store.SetString(CloudDataKey, file.Text, KeyStore.Device);
        store.SetInt(CloudVersionKey, (int)version, KeyStore.Device);
    }

    public bool GetBoolValue(string key, bool value) => Read(key, value, stored => stored == 1, plain => plain ? 1 : 0);

    public int GetIntValue(string key, int value) => (int)Read<long>(key, value, stored => stored, plain => (int)plain);

    /// <summary>
    /// A switch is a plain value, or one for a range of builds. Plain ones are cached in case the file lacks them later.
    /// </summary>
    private T Read<T>(string key, T fallback, Func<int, T> fromStored, Func<T, int> toStored)
    {
        var device = App.Current.Get<Settings>();
        if (jsonData is null || !jsonData.TryGetValue(key, out var entry))
        {
            var stored = device.GetInt(key, NotStored);
            return stored == NotStored ? fallback : fromStored(stored);
        }

        if (entry is Dictionary<string, object?> range)
            return IsForThisBuild(range) && range.GetValueOrDefault("value") is T ranged ? ranged : fallback;
        if (entry is not T plain) return fallback;
        device.Set(key, toStored(plain));
        return plain;
    }

    private static bool IsForThisBuild(Dictionary<string, object?> range) =>
        range.GetValueOrDefault("minVersion") is <= (long)BuildVersion && range.GetValueOrDefault("maxVersion") is >= (long)BuildVersion;
}
