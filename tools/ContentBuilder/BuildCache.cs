using System.IO.Compression;

namespace Brenvale.ContentBuilder;

/// <summary>
/// Results of the slow steps, shared by all checkouts on this machine: light, pictures and models are computed once for the
/// same inputs.
/// </summary>
internal static class BuildCache
{
    private static readonly TimeSpan KeptUnused = TimeSpan.FromDays(14);
    private static readonly string Folder = Path.Combine(HomeOr(Path.GetTempPath()), "brenvale-build");

    /// <summary>Puts the files of a result in their places, and names them; null when nobody has made them yet.</summary>
    /// <param name="name">Another one for everything that the result may be made of.</param>
    /// <param name="root">The folder below which the files have their names.</param>
    public static IReadOnlyList<string>? Take(string name, string root)
    {
        var file = Path.Combine(Folder, name);
        if (!File.Exists(file)) return null;
        try
        {
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            using var zip = ZipFile.OpenRead(file);
            zip.ExtractToDirectory(root, overwriteFiles: true);
            return [.. zip.Entries.Select(entry => entry.FullName)];
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Keeps what was just made. Another build may do the same at this moment, so the file appears whole or not at all.</summary>
    public static void Put(string name, string root, IEnumerable<string> files)
    {
        var draft = Path.Combine(Folder, Path.GetRandomFileName());
        try
        {
            Directory.CreateDirectory(Folder);
            using (var zip = ZipFile.Open(draft, ZipArchiveMode.Create))
            {
                foreach (var file in files) zip.CreateEntryFromFile(Path.Combine(root, file), file, CompressionLevel.NoCompression);
            }

            File.Move(draft, Path.Combine(Folder, name), overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Without the cache the next build takes longer, and that is all.
            TryDelete(draft);
        }
    }

    /// <summary>
    /// To be held while a slow result is made, so that two builds on this machine share the work. Null when another build makes it
    /// at this moment.
    /// </summary>
    public static IDisposable? Claim(string name) => FileLock.TryTake(Path.Combine(Folder, name + ".lock"));

    public static void ForgetUnused()
    {
        if (!Directory.Exists(Folder)) return;
        foreach (var file in new DirectoryInfo(Folder).EnumerateFiles())
        {
            if (DateTime.UtcNow - file.LastWriteTimeUtc > KeptUnused) TryDelete(file.FullName);
        }
    }

    private static string HomeOr(string other)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return home == "" ? other : home;
    }

    private static void TryDelete(string file)
    {
        try
        {
            File.Delete(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another build uses it, or it is another user's.
        }
    }
}
