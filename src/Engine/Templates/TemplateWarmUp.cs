using System.Diagnostics;
using System.Xml;

namespace Brenvale.Engine;

/// <summary>
/// Prepares templates before the player opens their panels: reads the files and writes the methods that copy components in the background,
/// then makes chosen templates in frames that have time left. Does nothing without a window.
/// </summary>
public sealed class TemplateWarmUp : AppPart
{
    private const double BusyMilliseconds = 8;
    private const double MillisecondsAFrame = 3;
    private readonly Queue<string> waiting = new();

    // The store releases what nobody has used for a while.
    private readonly List<SceneObject> made = [];
    private AssetStore store = null!;
    private Templates templates = null!;
    private IEnumerator<SceneObject?>? steps;
    private long frameStart;

    /// <param name="folder">All files in it and below are read.</param>
    /// <param name="chosen">The templates to make, the most wanted first.</param>
    public void Start(string folder, IEnumerable<string> chosen)
    {
        if (!store.IsShown) return;
        var paths = chosen.ToArray();
        Task.Run(() =>
        {
            var files = ReadFiles(folder);
            var components = files.Values.SelectMany(NamesIn).Distinct().ToArray();
            App.Post(() => templates.Take(files));
            foreach (var name in components)
            {
                if (ComponentTypes.Find(name, typeof(Component)) is not { } type) continue;
                CopyPlan.Prepare(type);
                _ = ComponentTraitsReader.Of(type);
            }

            App.Post(() => Array.ForEach(paths, waiting.Enqueue));
        });
    }

    protected override void OnStart()
    {
        (store, templates) = (App.Get<AssetStore>(), App.Get<Templates>());
        App.Each(FramePhase.Arrivals, () => frameStart = Stopwatch.GetTimestamp());
        App.Each(FramePhase.End, UseSpareTime);

        // Whole templates get the new texts, but what is half done would keep the old ones.
        App.Get<Translations>().Refreshed.Add(() => steps = null);
        store.Changed.Add(_ => Forget());
    }

    /// <summary>Files have changed.</summary>
    private void Forget()
    {
        made.Clear();
        steps = null;
    }

    private void UseSpareTime()
    {
        if (waiting.Count == 0 || App.Get<Painter>().IsIncomplete) return;
        var busy = Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds;
        if (busy > BusyMilliseconds) return;
        store.DefersPictures = true;
        try
        {
            while (waiting.Count > 0 && Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds < busy + MillisecondsAFrame) MakeStep();
        }
        finally
        {
            store.DefersPictures = false;
        }
    }

    /// <summary>A template stays unknown until it is whole: whoever asks for it before gets one of its own.</summary>
    private void MakeStep()
    {
        var path = waiting.Peek();
        steps ??= templates.BuildInSteps(path).GetEnumerator();
        if (!store.IsLoaded<SceneObject>(path) && steps.MoveNext())
        {
            if (steps.Current is not { } whole) return;
            store.Put(path, whole);
            made.Add(whole);

            // The runtime looks up the code of each component when it is copied for the first time.
            Copier.Copy(whole);
        }

        steps = null;
        waiting.Dequeue();
    }

    private Dictionary<string, Markup> ReadFiles(string folder)
    {
        var files = new Dictionary<string, Markup>();
        foreach (var path in store.FilesIn(folder, ".xml"))
        {
            if (store.FileOf(path + ".xml") is not { } file) continue;
            try
            {
                using var stream = File.OpenRead(file);
                files[path] = MarkupReader.Read(stream, ContentPaths.ToSource(path + ".xml"));
            }
            catch (XmlException)
            {
                // Reported when the game asks for the file.
            }
        }

        return files;
    }

    private static IEnumerable<string> NamesIn(Markup element)
    {
        var own = element.IsComponent ? [element.Name] : (element["is"] ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return own.Concat(element.Children.SelectMany(NamesIn));
    }
}
