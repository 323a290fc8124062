/*
 * Makes live objects from assembled markup, in steps that run only as the caller enumerates Build.
 * The first pass makes the objects and their components and only notes what has to be written, in
 * described and attributes. The second pass writes the values, when all ids are known, and the
 * last one runs the binder. Each entry of made holds how far both lists had grown after its
 * object, which ties the passes together. The lists and ids belong to the builder and are not
 * emptied, so a builder is good for one Build.
 */
using System.Collections.Concurrent;

namespace Brenvale.Engine;

/// <summary>
/// Makes the objects of one template: first all of them with their components, then their values, which may refer to any of
/// them.
/// </summary>
internal sealed class TemplateBuilder
{
    /// <summary>
    /// Shared by all builders: the split texts of is attributes, so that equal texts are split
    /// once.
    /// </summary>
    private static readonly ConcurrentDictionary<string, string[]> Lists = new();
    /// <summary>
    /// Holds only names that were found, so an unknown name is reported at each place that uses it.
    /// </summary>
    private static readonly ConcurrentDictionary<string, Type> Types = new();
    private readonly Templates templates;
    private readonly TemplateIds ids = new();
    /// <summary>
    /// Elements still to be made, with their parents. A stack in place of recursion lets Build
    /// pause after each object.
    /// </summary>
    private readonly Stack<(Markup Written, SceneObject Parent)> open = [];
    private readonly List<Made> made = [];
    /// <summary>
    /// Also tells which components already have an element of their own, see IsDescribed.
    /// </summary>
    private readonly List<(Component Component, Markup Element)> described = [];
    private readonly List<Assignment> attributes = [];
    private readonly ObjectPlacer placer;
    private readonly MemberWriter writer;
    private readonly FieldBinder binder;

    public TemplateBuilder(Templates templates, bool isPart)
    {
        this.templates = templates;
        placer = new ObjectPlacer(templates);
        writer = new MemberWriter(templates, ids, isPart);
        binder = new FieldBinder(templates, ids, isPart);
    }

    /// <summary>Gives null after every step but the last one, which gives the template.</summary>
    /// <param name="root">The outermost object, with all parts in place.</param>
    /// <param name="known">Told of the template before its values are read: templates may refer to each other in a circle.</param>
    public IEnumerable<SceneObject?> Build(Markup root, string name, Action<SceneObject>? known)
    {
        var whole = Make(root, null);
        if (root["id"] is null) whole.Name = name;
        while (open.TryPop(out var next))
        {
            Make(next.Written, next.Parent);
            yield return null;
        }

        known?.Invoke(whole);
        // Both counters run on across all objects and are not reset. If the first object has two
        // described components and the second has one, their counts are 2 and 3, and the second
        // starts at index 2.
        var (component, attribute) = (0, 0);
        foreach (var (item, element, components, values) in made)
        {
            for (; component < components; component++) writer.WriteAll(described[component].Component, described[component].Element, item);
            for (; attribute < values; attribute++) writer.Write(attributes[attribute], item);
            NaturalSize.Apply(item, element);
            yield return null;
        }

        // A pass of its own, so that binding finds the values of all objects written.
        foreach (var (item, element, _, _) in made) binder.Bind(item, element.Place);
        yield return whole;
    }

    private SceneObject Make(Markup written, SceneObject? parent)
    {
        var element = templates.Dress(written);
        if (ObjectKinds.Find(element.Name) is null) templates.Report(element.Place, $"{element}: there is no such kind of object");
        var item = Begin(element);
        // Comes before SetOwnValues, so that the element's own layer wins over the inherited one.
        item.SetLayerDeep(parent?.Layer ?? Layers.Default);
        item.LinkParent(parent);
        parent?.ChildList.Add(item);
        if (element["id"] is not null) ids.Add(item);

        AddComponents(item, element);
        AddAttributes(item, element);
        // Must follow both Add calls, because the counts mark the end of this object's entries.
        made.Add(new(item, element, described.Count, attributes.Count));
        SetOwnValues(item, element);
        placer.Place(item, element);
        // Pushed in reverse, so the first child is popped first. Its whole subtree is made before
        // its next sibling, which keeps the order of the document.
        for (var i = element.Children.Count - 1; i >= 0; i--)
        {
            if (!element.Children[i].IsComponent) open.Push((element.Children[i], item));
        }

        return item;
    }

    /// <summary>An empty object, or a copy of a model, whose parts can be referred to like those of the template.</summary>
    private SceneObject Begin(Markup element)
    {
        // While KnowsAsset is set no model is loaded, and an empty object stands in for it, as it
        // does when nothing is found.
        var model = element["from"] is { } path && templates.KnowsAsset is null ? Resources.Load<SceneObject>(path) : null;
        if (model is null) return new SceneObject(App.Current.World, element["id"] ?? element.Name);
        var copy = Copier.Copy(model);
        copy.Name = element["id"] ?? model.Name;
        Adopt(copy);
        return copy;
    }

    private void Adopt(SceneObject item)
    {
        // TemplateChange finds live copies by their Origin, and this copy is now part of a
        // template itself.
        item.Origin = null;
        foreach (var child in item.Children)
        {
            // The outermost object is not added here; Make does that if it has an id.
            ids.Add(child);
            Adopt(child);
        }
    }

    private void AddComponents(SceneObject item, Markup element)
    {
        if (element.Find("is") is { } list)
        {
            foreach (var name in Lists.GetOrAdd(list.Text, static text => text.Split(' ', StringSplitOptions.RemoveEmptyEntries)))
            {
                // A component that the model brought along or that was named before is not added
                // twice.
                if (FindType(name, list.Place) is { } type && Find(item, type) is null) item.Add(type);
            }
        }

        // Only this object's entries count from here. With one component present and two elements
        // of its type, the first element describes that component and the second gets a new one.
        var first = described.Count;
        foreach (var inner in element.Children)
        {
            if (!inner.IsComponent || FindType(inner.Name, inner.Place) is not { } type) continue;
            described.Add((Find(item, type, first) ?? item.Add(type), inner));
        }
    }

    private void AddAttributes(SceneObject item, Markup element)
    {
        var first = attributes.Count;
        foreach (var value in element.Values)
        {
            if (IsOwn(value.Name) || ObjectPlacer.Knows(value.Name)) continue;
            // The start index confines the insertion to this object's entries, which keeps the
            // counts of earlier objects valid.
            if (FindMember(item, element, value) is { } found) Assignment.Insert(attributes, first, found);
            else templates.Report(value.Place, $"{element} has no {value.Name}");
        }
    }

    private static bool IsOwn(string attribute) => attribute is "id" or "is" or "style" or "from" or "active" or "layer" or "tag";

    /// <summary>The component of exactly that type, without those that are described already from <paramref name="first"/> on.</summary>
    private Component? Find(SceneObject item, Type type, int first = int.MaxValue)
    {
        foreach (var component in item.ComponentList)
        {
            // The type must match exactly; a derived component does not count.
            if (component.GetType() == type && !IsDescribed(component, first)) return component;
        }

        return null;
    }

    private bool IsDescribed(Component component, int first)
    {
        // With int.MaxValue, the default in Find, the loop does not run and nothing counts as
        // described.
        for (var i = first; i < described.Count; i++)
        {
            if (ReferenceEquals(described[i].Component, component)) return true;
        }

        return false;
    }

    private void SetOwnValues(SceneObject item, Markup element)
    {
        if (element.Find("active") is { } active)
        {
            if (bool.TryParse(active.Text, out var isActive)) item.SetActiveBeforePlacing(isActive);
            else templates.Report(active.Place, $"active=\"{active.Text}\" should be true or false");
        }

        // Written even without an attribute, so the tag of a copied model is cleared.
        item.Tag = element["tag"] ?? "";
        if (element.Find("layer") is not { } layer) return;
        // A name is tried first, then a number. Children are made later and take their layer from
        // this object.
        if (Layers.Find(layer.Text) is var number and >= 0 || int.TryParse(layer.Text, out number)) item.Layer = number;
        else templates.Report(layer.Place, $"there is no layer \"{layer.Text}\"");
    }

    /// <summary>The component that an object's attribute is meant for: the one that its kind is about comes first.</summary>
    private Assignment? FindMember(SceneObject item, Markup element, MarkupValue value)
    {
        // A short name leads to a fixed component, which is added if the object lacks it; the
        // later searches only look at components that are there.
        if (ObjectKinds.TryFindShort(value.Name, out var typeName, out var memberName) && FindType(typeName, value.Place) is { } added)
        {
            return new(TemplateIds.PartOf(item, added) ?? item.Add(added), MemberTable.Of(added)[memberName], value);
        }

        foreach (var type in ObjectKinds.ComponentsOf(element.Name))
        {
            if (MemberTable.Find(type, value.Name) is { } member && Find(item, type) is { } own) return new(own, member, value);
        }

        // Last come all other components in their order, and the first with such a member wins.
        // Null makes the caller report the attribute.
        foreach (var component in item.ComponentList)
        {
            if (MemberTable.Find(component.GetType(), value.Name) is { } member) return new(component, member, value);
        }

        return null;
    }

    private Type? FindType(string name, MarkupPlace place)
    {
        if (Types.TryGetValue(name, out var known)) return known;
        if (ComponentTypes.Find(name, typeof(Component)) is { } type) return Types[name] = type;
        // More than one type of that name means that the name alone cannot decide.
        var isDouble = ComponentTypes.Find(name).Length > 1;
        if (isDouble) templates.Report(place, $"several components are named {name}; write its folder too: Arena.{name}");
        else templates.Report(place, $"there is no component {name}");
        return null;
    }

    /// <param name="Components">The number of described components so far.</param>
    /// <param name="Attributes">The number of attributes so far.</param>
    private readonly record struct Made(SceneObject Item, Markup Element, int Components, int Attributes);
}
