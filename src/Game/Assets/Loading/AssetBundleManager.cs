using Brenvale.Engine;

namespace Brenvale.Game.Assets;

/// <summary>Opens bundles from the local cache, downloading them first when needed, and counts their uses.</summary>
public sealed class AssetBundleManager : AppPart
{
    /// <summary>The most bytes of bundles that stay open by <see cref="KeepRecent"/>: two tracks of music and some pictures.</summary>
    public const int MostRecentBytes = 16 << 20;

    private readonly List<string> recent = [];
    private readonly Dictionary<string, (Bundle Bundle, int Uses)> open = [];
    private readonly Dictionary<string, AssetBundleLoadOperation> downloads = [];
    private (BundleEntry Entry, Task<byte[]?> Bytes)? ahead;

    public static AssetBundleManager Instance => App.Current.Get<AssetBundleManager>();

    /// <summary>Whether the last download arrived damaged. The content lies beside the game, so no network brings it back.</summary>
    public bool IsContentDamaged { get; internal set; }

    /// <summary>Set by a host beside whose program all bundles lie: nothing is then downloaded.</summary>
    public bool IsInstalledWhole { get; set; }

    private static AssetProvider Provider => AssetProvider.Instance;

    public bool IsOpen(string name) => open.ContainsKey(name);

    /// <summary>Takes one use of a bundle that is open or in the cache. Null when it has to be downloaded.</summary>
    public Bundle? LoadAssetBundleFromLocalFile(string name)
    {
        if (open.TryGetValue(name, out var known))
        {
            open[name] = (known.Bundle, known.Uses + 1);
            return known.Bundle;
        }

        if (downloads.ContainsKey(name) || FindEntry(name) is not { } entry) return null;
        if ((TakeAhead(entry) ?? ReadLocal(entry)) is not { } bytes) return null;
        var bundle = Enter(name, bytes, uses: 1);

        // A game that was killed right after a download has the file but no record of it.
        if (bundle is not null && !AssetProvider.IsLevelDownloaded(name)) Provider.SetLevelDownLoaded(name);
        return bundle;
    }

    /// <summary>Reads a bundle of the cache in the background, so that the next call that opens it needn't wait for the disk.</summary>
    public void ReadAhead(string name)
    {
        if (IsOpen(name) || downloads.ContainsKey(name) || FindEntry(name) is not { } entry) return;
        var file = Provider.UseSimulatedPath ? BuiltInBundles.FileOf(name) : DatabaseAssetBundle.GetPathAssetBundle(name);
        var crc = entry.CRC;
        var reading = Task.Run(() => DatabaseAssetBundle.Read(file) is { } bytes && Crc32.Of(bytes) == crc ? bytes : null);
        App.Get<BackgroundWork>().Count(reading);
        ahead = (entry, reading);
    }

    /// <summary>Takes one use of a bundle, wherever it is. A name that the catalogue does not list fails at once.</summary>
    public AssetBundleLoadOperation LoadAssetBundle(string name)
    {
        if (LoadAssetBundleFromLocalFile(name) is { } bundle) return new AssetBundleLoadOperation { Bundle = bundle, IsDone = true };
        var operation = StartDownload(name);
        operation.Users++;
        return operation;
    }

    /// <summary>Brings a bundle into the cache without opening it.</summary>
    public AssetBundleLoadOperation Download(string name)
    {
        if (LoadAssetBundleFromLocalFile(name) is null) return StartDownload(name);
        UnloadAssetBundle(name, force: false);
        return new AssetBundleLoadOperation { IsDone = true };
    }

    /// <summary>Gives back one use; the bundle closes with the last one, or at once when forced.</summary>
    public void UnloadAssetBundle(string name, bool force)
    {
        if (!open.TryGetValue(name, out var known)) return;
        if (known.Uses > 1 && !force)
        {
            open[name] = (known.Bundle, known.Uses - 1);
            return;
        }

        open.Remove(name);
        recent.Remove(name);
        known.Bundle.Close();
    }

    /// <summary>Takes over one use of a bundle, and gives it back when newer ones need the room.</summary>
    public void KeepRecent(string name)
    {
        if (!IsOpen(name)) return;
        if (recent.Remove(name)) UnloadAssetBundle(name, force: false);
        if (IsOpen(name)) recent.Add(name);
        while (recent is [var oldest, _, ..] && recent.Sum(kept => FindEntry(kept)?.Size ?? 0) > MostRecentBytes)
        {
            recent.RemoveAt(0);
            UnloadAssetBundle(oldest, force: false);
        }
    }

    private static BundleEntry? FindEntry(string name) => DatabaseAssetBundle.IsValidName(name) ? Provider.BundleStorage.Find(name) : null;

    private static byte[]? ReadLocal(BundleEntry entry)
    {
        if (Provider.UseSimulatedPath) return ReadSound(entry, BuiltInBundles.FileOf(entry.Name));
        if (ReadSound(entry, DatabaseAssetBundle.GetPathAssetBundle(entry.Name)) is { } bytes) return bytes;

        DatabaseAssetBundle.DeleteBundle(entry.Name);
        return entry.IsInBuild ? ReadSound(entry, BuiltInBundles.FileOf(entry.Name)) : null;
    }

    private static byte[]? ReadSound(BundleEntry entry, string file)
    {
        var bytes = DatabaseAssetBundle.Read(file);
        if (bytes is null || Crc32.Of(bytes) == entry.CRC) return bytes;

        Log.Warning("_______Failed to load " + file);
        return null;
    }

    /// <summary>The bytes that were read ahead; null when there are none yet or they are damaged.</summary>
    private byte[]? TakeAhead(BundleEntry entry)
    {
        if (ahead is not var (known, reading) || known != entry) return null;
        ahead = null;
        return reading.IsCompletedSuccessfully ? reading.GetAwaiter().GetResult() : null;
    }

    /// <summary>Joins the download of that bundle if there is one.</summary>
    private AssetBundleLoadOperation StartDownload(string name)
    {
        if (downloads.TryGetValue(name, out var running)) return running;
        if (FindEntry(name) is not { } entry)
            return new AssetBundleLoadOperation { Error = $"There is no bundle {name}.", IsDone = true };

        var operation = downloads[name] = new AssetBundleLoadOperation();
        Provider.StartRoutine(new BundleDownload(entry).Run((bytes, error) => FinishDownload(name, bytes, error)));
        return operation;
    }

    private Bundle? Enter(string name, byte[] bytes, int uses)
    {
        if (Bundle.Open(bytes, name) is not { } bundle) return null;
        open[name] = (bundle, uses);
        return bundle;
    }

    private void FinishDownload(string name, byte[] bytes, string? error)
    {
        var operation = downloads[name];
        downloads.Remove(name);
        (operation.Error, operation.IsDone) = (error, true);
        if (error is not null) Log.Warning(error);
        else if (operation.Users > 0) operation.Bundle = Enter(name, bytes, operation.Users);
    }
}
