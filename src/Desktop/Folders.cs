using Brenvale.Engine;

namespace Brenvale.Desktop;

/// <summary>Where the program finds its content and keeps the player's files, unless it is told otherwise.</summary>
internal static class Folders
{
    private const string ContentName = "content";

    // A game that starts writes about as much.
    private const int NeededBytes = 1 << 20;

    private static readonly string[] savedFolders = ["server", "cloud-save"];
    private static readonly string[] savedFiles = ["settings.db", Path.Combine("server", "server.db")];

    /// <summary>Beside the program once it is packaged, among the build's results while it is being made.</summary>
    // A file in it is looked for, since the build also makes a folder "Content", which is the same to some systems.
    public static string? FindContent() => Path.GetDirectoryName(FindAbove(ContentName + "/bundles.json"));

    /// <summary>The content's source folder; null outside of the repository.</summary>
    public static string? FindSource() => Path.GetDirectoryName(FindAbove(ContentName + "/Content.csproj"));

    public static string? FindContentBuilder() => FindAbove("bin/ContentBuilder/debug/Brenvale.ContentBuilder.dll");

    /// <summary>The folder may not exist yet.</summary>
    public static string FindData() =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "Brenvale");

    /// <summary>Throws where something can't be saved, so that nobody plays for nothing.</summary>
    public static void CheckWritable(string folder)
    {
        Try(folder, () => WriteTrial(AppFiles.Open(folder), NeededBytes));
        foreach (var part in savedFolders.Select(name => Path.Combine(folder, name)).Where(Directory.Exists))
            Try(part, () => WriteTrial(part, bytes: 0));
        foreach (var file in savedFiles.Select(name => Path.Combine(folder, name))) Try(file, () => OpenToWrite(file));
    }

    private static void Try(string place, Action write)
    {
        try
        {
            write();
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            throw StartFailure.LockedData(place, problem);
        }
    }

    private static void WriteTrial(string folder, int bytes)
    {
        var file = Path.Combine(folder, $"trial-{Environment.ProcessId}");
        using var trial = new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
        trial.Write(new byte[bytes]);
    }

    /// <summary>Changes nothing. A game that is already open may use the file.</summary>
    private static void OpenToWrite(string file)
    {
        try
        {
            new FileStream(file, FileMode.Open, FileAccess.Write, FileShare.ReadWrite).Dispose();
        }
        catch (IOException)
        {
            // The file is missing or in use, neither of which is a protection.
        }
    }

    private static string? FindAbove(string path)
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var found = Path.Combine(folder.FullName, path);
            if (Path.Exists(found)) return found;
        }

        return null;
    }
}
