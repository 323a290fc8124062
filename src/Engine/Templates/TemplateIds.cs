namespace Brenvale.Engine;

/// <summary>The objects of one template that have an id, for references between them.</summary>
internal sealed class TemplateIds
{
    private readonly Dictionary<string, List<SceneObject>> known = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The object itself or its component of that type, whichever a reference wants.</summary>
    public static EngineObject? PartOf(SceneObject item, Type type)
    {
        if (type == typeof(SceneObject)) return item;
        foreach (var component in item.ComponentList)
        {
            if (type.IsInstanceOfType(component)) return component;
        }

        return null;
    }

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
            var found = Has(around, name) ? around : FindBelow(around, name, typeof(SceneObject), out isDouble);
            if (found is null) continue;
            return slash < 0 ? found : found.FindChild(path[(slash + 1)..]);
        }

        return null;
    }

    /// <summary>
    /// The topmost object of that name below another that has a component of the type; its exact spelling counts first.
    /// </summary>
    public SceneObject? FindBelow(SceneObject above, string name, Type type, out bool isDouble)
    {
        isDouble = false;
        if (!known.TryGetValue(name, out var same)) return null;
        SceneObject? found = null;
        var best = (IsOther: true, Depth: int.MaxValue);
        foreach (var item in same)
        {
            if (!item.IsBelow(above) || PartOf(item, type) is null) continue;
            var rank = (item.Name != name, DepthOf(item));
            var order = rank.CompareTo(best);
            if (order == 0) isDouble = true;
            if (order >= 0) continue;
            (found, best, isDouble) = (item, rank, false);
        }

        return found;
    }

    private bool Has(SceneObject item, string name) => item.Name == name && known.TryGetValue(name, out var same) && same.Contains(item);

    private static int DepthOf(SceneObject item) => item.Parent is { } parent ? DepthOf(parent) + 1 : 0;
}
