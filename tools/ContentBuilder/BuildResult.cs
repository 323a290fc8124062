namespace Brenvale.ContentBuilder;

/// <summary>The files that are made of one source, until an input or the code behind them changes, or one of them is missing.</summary>
internal sealed class BuildResult
{
    private const string ListExtension = ".files";
    private readonly string root;
    private readonly string list;
    private readonly string cacheName;
    private readonly InputStamp stamp;

    /// <param name="outputFolder">The folder that the game reads.</param>
    /// <param name="name">Names the source, such as "levels/Windmill": its files are remembered under this name.</param>
    /// <param name="code">Which code makes them: one of <see cref="MakerCode"/>.</param>
    /// <param name="inputs">All files that decide about them.</param>
    public BuildResult(string outputFolder, string name, string code, IEnumerable<string> inputs)
    {
        (root, list) = (RootOf(outputFolder), WorkFiles.PathOf(outputFolder, name + ListExtension));
        stamp = WorkFiles.Stamp(outputFolder, name, code, inputs);

        // Two results may be made of the same inputs: a picture that lies in two folders.
        cacheName = stamp.Key + NameBelow(root, list).Replace('/', '_');
    }

    /// <summary>Takes away the files of all sources in a folder but those named.</summary>
    public static void DeleteOthers(string outputFolder, string folder, IEnumerable<string> names)
    {
        var lists = Path.GetDirectoryName(WorkFiles.PathOf(outputFolder, folder + "/any"))!;
        var others = Directory.GetFiles(lists, "*" + ListExtension, SearchOption.AllDirectories)
            .ExceptBy(names.Select(name => name + ListExtension), file => NameBelow(lists, file));
        foreach (var other in others)
        {
            foreach (var file in File.ReadLines(other)) File.Delete(Path.Combine(RootOf(outputFolder), file));
            File.Delete(other);
        }
    }

    /// <summary>True when the files are there and current, or the build cache has them. Otherwise they have to be made.</summary>
    public bool TryReuse()
    {
        if (stamp.IsCurrent && File.Exists(list) && File.ReadLines(list).All(file => File.Exists(Path.Combine(root, file)))) return true;
        stamp.Forget();
        if (BuildCache.Take(cacheName, root) is not { } files) return false;
        Remember(files);
        return stamp.TrySave();
    }

    /// <summary>To be held while the files are made. Null when another build on this machine makes the same ones at this moment.</summary>
    public IDisposable? Claim() => BuildCache.Claim(cacheName);

    /// <summary>To be called when all files are made.</summary>
    public void Keep(params IEnumerable<string> files)
    {
        var names = files.Select(file => NameBelow(root, file)).ToList();
        Remember(names);
        if (stamp.TrySave()) BuildCache.Put(cacheName, root, names);
        BuildProgress.Add(results: 1);
    }

    // The build's own files lie beside the output folder, and a result may have some there.
    private static string RootOf(string outputFolder) =>
        Path.GetDirectoryName(Path.TrimEndingDirectorySeparator(Path.GetFullPath(outputFolder)))!;

    private static string NameBelow(string folder, string file) => Path.GetRelativePath(folder, file).Replace('\\', '/');

    private void Remember(IReadOnlyCollection<string> files)
    {
        var before = File.Exists(list) ? File.ReadAllLines(list) : [];
        foreach (var gone in before.Except(files)) File.Delete(Path.Combine(root, gone));
        File.WriteAllLines(list, files);
    }
}
