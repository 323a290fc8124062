namespace Brenvale.Desktop;

/// <summary>Where the program finds its content and keeps the player's files, unless it is told otherwise.</summary>
internal static class Folders
{
    private const string ContentName = "content";

    /// <summary>Beside the program once it is packaged, among the build's results while it is being made.</summary>
    public static string? FindContent()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, ContentName);
            if (Directory.Exists(content)) return content;
        }

        return null;
    }

    public static string FindData() =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Brenvale");
}
