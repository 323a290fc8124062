using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>The player's stored values, whose changes tell what the next start and other devices will know.</summary>
internal sealed class StoredView
{
    private const int LongestValue = 60;
    private Dictionary<string, string> values = [];

    public StoredView() => Update();

    private static UserDataManager Store => UserDataManager.Instance;

    /// <summary>What has changed since the last call, by key.</summary>
    public List<string> Update()
    {
        var now = Store.KeysWith("").Union(values.Keys).Order(StringComparer.Ordinal).ToDictionary(key => key, Read);
        List<string> changes = [.. now.Except(values).Select(value => $"{value.Key}={Checksum.Shorten(value.Value, LongestValue)}")];
        values = now;
        return changes;
    }

    /// <summary>Some values are only on the device, and some only in the cloud save.</summary>
    private static string Read(string key) =>
        (Store.GetString(key) is not "" and var value ? value : Store.GetString(key, "", KeyStore.Device)).ReplaceLineEndings(" ").Trim();
}
