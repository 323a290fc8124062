using Brenvale.Engine;

namespace Brenvale.Game.Assets;

/// <summary>The catalogue of all bundles with their state on this device. Names that it does not list give defaults.</summary>
public sealed class AssetBundleStorage
{
    private readonly OrderedDictionary<string, BundleEntry> bundles = new(StringComparer.OrdinalIgnoreCase);

    public AssetBundleStorage(IEnumerable<BundleEntry> entries)
    {
        foreach (var entry in entries) bundles.TryAdd(entry.Name, entry);
    }

    public int Count => bundles.Count;

    public IEnumerable<string> LevelsInBuild => NamesOf(entry => entry.IsInBuild);

    private static Settings Settings => App.Current.Get<Settings>();

    /// <summary>The catalogue that the content build wrote.</summary>
    public static AssetBundleStorage Read(IReadOnlySet<string> inBuild) => new(BundleList.Read().Items.Select(item =>
        new BundleEntry(item.name, inBuild.Contains(item.name)) { CRC = item.crc, Size = item.size, Version = item.version }));

    public BundleEntry? Find(string name) => bundles.TryGetValue(name, out var entry) ? entry : null;

    public bool IsExistBundle(string name) => bundles.ContainsKey(name);

    public bool IsLevelDownloaded(string name) => Find(name) is { IsDownloaded: true };

    public IEnumerable<string> LevelInProgress() => NamesOf(entry => entry.IsDownloading);

    public float GetProgress(string name) => IsLevelDownloaded(name) ? 1 : Find(name)?.Progress ?? 0;

    public int GetVersion(string name) => Find(name)?.Version ?? -1;

    /// <summary>In memory only.</summary>
    public void SetProgress(string name, float progress) => Find(name)?.Progress = progress;

    /// <summary>Marks a bundle as downloading.</summary>
    public void DownloadLevel(string name) => Change(name, entry => entry.IsDownloading = true);

    public void SetLevelDownloaded(string name) => Change(name, entry => (entry.IsDownloaded, entry.IsDownloading) = (true, false));

    public void SetLevelNoDownloaded(string name) =>
        Change(name, entry => (entry.IsDownloaded, entry.IsDownloading, entry.Progress) = (entry.IsInBuild, false, 0));

    public void RemoveLevelFromInProgress(string name) => Change(name, entry => (entry.IsDownloading, entry.Progress) = (false, 0));

    /// <summary>Takes over the stored state of every bundle, and deletes the cached files of other versions.</summary>
    public void UpdateInfoNew()
    {
        foreach (var entry in bundles.Values)
        {
            if (entry.IsInBuild || Settings.GetText(entry.Name) is not { Length: > 0 } record) continue;
            var stored = BundleRecord.GetBundleByStr(entry.Name, record);
            if (stored.Name == entry.Name) Merge(entry, stored);
        }
    }

    // The published checksum stays: downloads are checked against it.
    private static void Merge(BundleEntry entry, BundleEntry stored)
    {
        var isCurrent = stored.Version == entry.Version;
        if (!isCurrent) DatabaseAssetBundle.DeleteBundle(entry.Name);
        entry.IsDownloading = false;
        entry.IsDownloaded = isCurrent && (stored.IsInBuild || stored.IsDownloaded);
        entry.Progress = isCurrent ? stored.Progress : 0;
    }

    private void Change(string name, Action<BundleEntry> change)
    {
        if (Find(name) is not { } entry) return;
        change(entry);
        Settings.Set(entry.Name, BundleRecord.Write(entry));
    }

    private IEnumerable<string> NamesOf(Func<BundleEntry, bool> condition) => bundles.Values.Where(condition).Select(entry => entry.Name);
}
