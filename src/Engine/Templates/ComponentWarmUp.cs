namespace Brenvale.Engine;

/// <summary>
/// Writes the methods that copy the components of templates in the background. Otherwise the runtime compiles them in the frame in which a
/// template is copied for the first time.
/// </summary>
public static class ComponentWarmUp
{
    /// <summary>Covers all templates in a folder and below. Makes no objects, and does nothing without a window.</summary>
    public static void Start(string folder)
    {
        var store = App.Current.Get<AssetStore>();
        if (store.IsShown) Task.Run(() => Prepare(store, folder));
    }

    private static void Prepare(AssetStore store, string folder)
    {
        var names = store.FilesIn(folder, ".xml").Select(path => store.FileOf(path + ".xml")).OfType<string>().SelectMany(NamesInFile);
        foreach (var name in names.Distinct())
        {
            if (ComponentTypes.Find(name, typeof(Component)) is { } type) CopyPlan.Prepare(type);
        }
    }

    private static IEnumerable<string> NamesInFile(string path)
    {
        using var file = File.OpenRead(path);
        return [.. NamesIn(MarkupReader.Read(file, path))];
    }

    private static IEnumerable<string> NamesIn(Markup element)
    {
        var own = element.IsComponent ? [element.Name] : (element["is"] ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return own.Concat(element.Children.SelectMany(NamesIn));
    }
}
