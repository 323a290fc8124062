using Brenvale.Engine;

namespace Brenvale.ContentBuilder;

/// <summary>Files that the game reads as they are written: templates, scenes, themes, fonts and data.</summary>
public static class PlainFiles
{
    private static readonly string[] Folders = ["templates", "scenes", "theme", "fonts", "data", "shaders"];

    /// <summary>The files, as paths below the content folder.</summary>
    public static IReadOnlyList<string> In(string contentFolder) =>
        [.. Folders.Select(folder => Path.Combine(contentFolder, folder))
            .Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            .Select(file => Path.GetRelativePath(contentFolder, file).Replace('\\', '/'))
            .Where(file => !file.EndsWith(".md", StringComparison.Ordinal))
            .Order(StringComparer.Ordinal)];

    /// <summary>Brings the built content up to date: copies what has changed, and takes out what the content has no more.</summary>
    public static void Copy(string contentFolder, string outputFolder)
    {
        var targets = In(contentFolder).ToDictionary(file => ContentPaths.ToResource(file)!);
        foreach (var (target, file) in targets) CopyIfChanged(Path.Combine(contentFolder, file), Path.Combine(outputFolder, target));

        var list = WorkFiles.PathOf(outputFolder, "plain-files.txt");
        var before = File.Exists(list) ? File.ReadAllLines(list) : [];
        foreach (var gone in before.Where(path => !targets.ContainsKey(path))) File.Delete(Path.Combine(outputFolder, gone));
        File.WriteAllLines(list, targets.Keys);
    }

    /// <summary>A copy has the time of its source, which may also be replaced by an older file.</summary>
    private static void CopyIfChanged(string from, string to)
    {
        var (source, target) = (new FileInfo(from), new FileInfo(to));
        if (target.Exists && target.LastWriteTimeUtc == source.LastWriteTimeUtc && target.Length == source.Length) return;
        target.Directory!.Create();
        source.CopyTo(to, overwrite: true);
    }
}
