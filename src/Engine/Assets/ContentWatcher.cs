using System.Diagnostics;

namespace Brenvale.Engine;

/// <summary>
/// In a debug run, brings changes of the content folder to the running game: a changed file is built, and
/// <see cref="AssetStore.Changed"/> tells those who show it.
/// </summary>
public sealed class ContentWatcher : AppPart
{
    // Editors write a file in several steps.
    private const float QuietSeconds = 0.15f;
    private readonly List<FileSystemWatcher> watchers = [];
    private readonly Lock gate = new();
    private readonly HashSet<string> changedSources = [];
    private readonly HashSet<string> changedAssets = [];
    private float quiet;
    private Process? build;

    /// <summary>Brings changed files of the built content to the screen; the paths have their extensions.</summary>
    public void Report(params IReadOnlyCollection<string> paths)
    {
        foreach (var path in paths.Where(path => !TemplateReload.Covers(path)))
            App.Get<AssetStore>().Forget(Path.ChangeExtension(path, null));
        App.Get<TemplateReload>().Run();
    }

    protected override void OnStart()
    {
        if (!App.Options.Debug || App.Files.Content is not { } content) return;
        Watch(content, changedAssets);
        if (App.Options.SourceFolder is { } source) Watch(source, changedSources);
        App.Each(FramePhase.Arrivals, Step);
    }

    protected override void OnStop()
    {
        foreach (var watcher in watchers) watcher.Dispose();
        build?.Dispose();
    }

    private void Watch(string folder, HashSet<string> changed)
    {
        var watcher = new FileSystemWatcher(folder) { IncludeSubdirectories = true };
        watcher.Changed += (_, change) => Add(change.FullPath);
        watcher.Created += (_, change) => Add(change.FullPath);
        watcher.Renamed += (_, change) => Add(change.FullPath);
        watcher.EnableRaisingEvents = true;
        watchers.Add(watcher);

        void Add(string file)
        {
            lock (gate)
            {
                if (File.Exists(file)) changed.Add(Path.GetRelativePath(folder, file).Replace('\\', '/'));
                quiet = 0;
            }
        }
    }

    private void Step()
    {
        string[] assets;
        lock (gate)
        {
            quiet += App.Clock.UnscaledFrameTime;
            if (quiet < QuietSeconds || build is { HasExited: false }) return;
            if (changedSources.Count > 0) Build();
            assets = [.. changedAssets];
            changedAssets.Clear();
        }

        if (assets.Length > 0) Report(assets);
    }

    private void Build()
    {
        var files = changedSources.ToArray();
        changedSources.Clear();
        if (files.All(TryCopy) || App.Options.ContentBuilder is not { } builder) return;
        build?.Dispose();
        build = Process.Start("dotnet", [builder, App.Options.SourceFolder!, App.Files.Content!]);
    }

    /// <summary>Templates and themes are used as they are written; scores of sounds are not.</summary>
    private bool TryCopy(string file)
    {
        if (!file.EndsWith(".xml", StringComparison.Ordinal) || file.StartsWith("sounds/", StringComparison.Ordinal)) return false;
        if (ContentPaths.ToResource(file) is not { } path) return false;
        var target = Path.Combine(App.Files.Content!, path);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.Copy(Path.Combine(App.Options.SourceFolder!, file), target, true);
        return true;
    }
}
