namespace Brenvale.ContentBuilder;

/// <summary>Describes a folder by the paths, sizes and times of its files, which is far cheaper than hashing them.</summary>
internal static class FolderListing
{
    public static string Of(string folder) => string.Join('\n', new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories)
        .Select(file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}")
        .Order(StringComparer.Ordinal));
}
