namespace Brenvale.ContentBuilder;

/// <summary>Describes folders by the paths, sizes and times of their files, which is far cheaper than hashing them.</summary>
public static class FolderListing
{
    public static string Of(params IEnumerable<string> folders) => string.Join('\n', folders
        .SelectMany(folder => new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories))
        .Select(file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}")
        .Order(StringComparer.Ordinal));
}
