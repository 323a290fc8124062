namespace Brenvale.Engine;

/// <summary>The objects of one template that have an id, for references between them.</summary>
internal sealed class TemplateIds
{
    private readonly Dictionary<string, List<SceneObject>> known = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The object itself or its component of that type, whichever a reference wants.</summary>
    public static EngineObject? PartOf(SceneObject item, Type type) =>
        type == typeof(SceneObject) ? item : item.Components.FirstOrDefault(type.IsInstanceOfType);

    public void Add(SceneObject item)
    {
        if (!known.TryGetValue(item.Name, out var same)) known[item.Name] = same = [];
        same.Add(item);
    }

    /// <summary>
    /// The object that a path means for <paramref name="reader"/>: the nearest of its first name, first below the reader, then
    /// below its parents.
    /// </summary>
    public SceneObject? Find(SceneObject reader, string path, out bool isDouble)
    {
        isDouble = false;
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        for (var around = reader; around is not null; around = around.Parent)
        {
            var found = Has(around, name) ? around : FindBelow(around, name, _ => true, out isDouble);
            if (found is null) continue;
            return slash < 0 ? found : found.FindChild(path[(slash + 1)..]);
        }

        return null;
    }

    /// <summary>The topmost object of that name below another; its exact spelling counts first.</summary>
    public SceneObject? FindBelow(SceneObject above, string name, Predicate<SceneObject> suits, out bool isDouble)
    {
        isDouble = false;
        if (!known.TryGetValue(name, out var same)) return null;
        var below = same.Where(item => item.IsBelow(above) && suits(item)).ToArray();
        var found = below.Where(item => item.Name == name).ToArray() is { Length: > 0 } exact ? exact : below;
        if (found.Length < 2) return found.FirstOrDefault();

        var byDepth = found.GroupBy(item => DepthOf(item)).MinBy(group => group.Key)!;
        isDouble = byDepth.Count() > 1;
        return byDepth.First();
    }

    private bool Has(SceneObject item, string name) => item.Name == name && known.TryGetValue(name, out var same) && same.Contains(item);

    private static int DepthOf(SceneObject item) => item.Parent is { } parent ? DepthOf(parent) + 1 : 0;
}
