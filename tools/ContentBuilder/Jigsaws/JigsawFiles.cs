/*
 * Finds the recipes of jigsaws and their shared scenery, and tells whether a path belongs to them.
 */
namespace Brenvale.ContentBuilder.Jigsaws;

/// <summary>Where the recipes of jigsaws lie, with the skies and landscapes that they share.</summary>
internal static class JigsawFiles
{
    public const string Folder = "jigsaws";

    public static string[] All(string contentFolder) => Find(Path.Combine(contentFolder, Folder), "*.xml");

    public static IEnumerable<string> Scenery(string contentFolder) =>
        Find(Path.Combine(contentFolder, Folder, "skies"), "*.svg").Concat(Find(Path.Combine(contentFolder, Folder, "backdrops"), "*.svg"));

    /// <summary>
    /// The separator keeps out a neighbour such as jigsaws2; files in folders further down count
    /// too.
    /// </summary>
    public static bool IsJigsaw(string contentFolder, string file) =>
        Path.GetRelativePath(contentFolder, file).StartsWith(Folder + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>
    /// Looks only at the folder itself, not below it. A missing folder gives an empty list, and
    /// ordinal sorting gives the same order on every machine.
    /// </summary>
    private static string[] Find(string folder, string pattern) =>
        Directory.Exists(folder) ? [.. Directory.EnumerateFiles(folder, pattern).Order(StringComparer.Ordinal)] : [];
}
