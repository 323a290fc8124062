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

    /// <summary>Puts the results of this stamp in their places; false when nobody has made them yet.</summary>
    public static bool Take(InputStamp stamp, string outputFolder)
    {
        stamp.Forget();
        var file = FileOf(stamp, outputFolder);
        if (!File.Exists(file)) return false;
        try
        {
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            ZipFile.ExtractToDirectory(file, RootOf(outputFolder), overwriteFiles: true);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return false;
        }

        stamp.Save();
        return true;
    }

    /// <summary>Keeps what was just made. Another build may do the same at this moment, so the file appears whole or not at all.</summary>
    public static void Put(InputStamp stamp, string outputFolder, params IEnumerable<string> files)
    {
        stamp.Save();
        BuildProgress.Add(results: 1);
        try
        {
            Keep(stamp, outputFolder, files);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Without the cache the next build takes longer, and that is all.
        }
    }

    /// <summary>
    /// To be held while a slow result is made, so that two builds on this machine share the work. Null when another build makes it
    /// at this moment.
    /// </summary>
    public static IDisposable? Claim(InputStamp stamp, string outputFolder)
    {
        try
        {
            Directory.CreateDirectory(Folder);
            var file = FileOf(stamp, outputFolder) + ".lock";
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (UnauthorizedAccessException)
        {
            return Stream.Null;
        }
        catch (IOException)
        {
            return null;
        }
    }

    public static void ForgetUnused()
    {
        if (!Directory.Exists(Folder)) return;
        foreach (var file in new DirectoryInfo(Folder).EnumerateFiles())
        {
            if (DateTime.UtcNow - file.LastWriteTimeUtc > KeptUnused) file.Delete();
        }
    }

    private static string HomeOr(string other)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return home == "" ? other : home;
    }

    private static void Keep(InputStamp stamp, string outputFolder, IEnumerable<string> files)
    {
        Directory.CreateDirectory(Folder);
        var draft = Path.Combine(Folder, Path.GetRandomFileName());
        using (var zip = ZipFile.Open(draft, ZipArchiveMode.Create))
        {
            foreach (var file in files)
                zip.CreateEntryFromFile(file, Path.GetRelativePath(RootOf(outputFolder), file), CompressionLevel.NoCompression);
        }

        File.Move(draft, FileOf(stamp, outputFolder), overwrite: true);
    }

    // Two results may be made of the same inputs: a picture that lies in two folders.
    private static string FileOf(InputStamp stamp, string outputFolder) =>
        Path.Combine(Folder, stamp.Key + Path.GetRelativePath(RootOf(outputFolder), stamp.Place).Replace(Path.DirectorySeparatorChar, '_'));

    // The build's own notes lie beside the output folder, and some results come with one.
    private static string RootOf(string outputFolder) =>
        Path.GetDirectoryName(Path.TrimEndingDirectorySeparator(Path.GetFullPath(outputFolder)))!;
}
