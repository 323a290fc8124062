/*
 * Loads a record from a file whose outermost element names its type. Load resolves that name to a
 * type that fits the requested one, creates it and has MemberWriter fill it; an element that names
 * no such type is reported and gives null.
 */
namespace Brenvale.Engine;

/// <summary>Records that stand in files of their own: the element is named after the type, its attributes are the members.</summary>
internal sealed class DataLoader(Type type) : IAssetLoader
{
    public static bool Reads(Type type) => type.IsClass && Copier.IsRecord(type);

    public object? Load(AssetStore store, string path)
    {
        var templates = App.Current.Get<Templates>();
        if (templates.Open(path) is not { } file) return null;
        if (ComponentTypes.Find(file.Name, type) is { } exact) return Read(exact, file, templates);
        templates.Report(file.Place, $"{file} should be <{type.Name}>");
        return null;
    }

    public IEnumerable<object> LoadAll(AssetStore store, string path) =>
        store.FilesIn(path, ".xml").Select(file => store.Load(type, file)).OfType<object>();

    private static object Read(Type exact, Markup file, Templates templates)
    {
        var record = Activator.CreateInstance(exact)!;
        // A record has no scene object around it, so signals are skipped and ids are not looked
        // up.
        new MemberWriter(templates, new TemplateIds(), isPart: false).WriteAll(record, file, null);
        return record;
    }
}
