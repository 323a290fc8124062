namespace Brenvale.Engine;

/// <summary>
/// Makes the objects of one template: first all of them with their components, then their values, which may refer to any of
/// them.
/// </summary>
internal sealed class TemplateBuilder
{
    private static readonly HashSet<string> OwnAttributes = ["id", "is", "style", "from", "active", "layer", "tag"];
    private readonly Templates templates;
    private readonly TemplateIds ids = new();
    private readonly List<(SceneObject Item, MarkupPlace Place)> made = [];
    private readonly List<Action> values = [];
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

    /// <param name="root">The outermost object, with all parts in place.</param>
    /// <param name="known">Told of the template before its values are read: templates may refer to each other in a circle.</param>
    public SceneObject Build(Markup root, string name, Action<SceneObject> known)
    {
        var whole = Make(root, null);
        if (root["id"] is null) whole.Name = name;
        known(whole);
        foreach (var setValues in values) setValues();
        foreach (var (item, place) in made) binder.Bind(item, place);
        return whole;
    }

    private SceneObject Make(Markup written, SceneObject? parent)
    {
        var element = templates.Dress(written);
        if (ObjectKinds.Find(element.Name) is null) templates.Report(element.Place, $"{element}: there is no such kind of object");
        var item = Begin(element);
        item.SetLayerDeep(parent?.Layer ?? Layers.Default);
        item.LinkParent(parent);
        parent?.ChildList.Add(item);
        made.Add((item, element.Place));
        if (element["id"] is not null) ids.Add(item);

        AddComponents(item, element);
        SetOwnValues(item, element);
        placer.Place(item, element);
        values.Add(() => NaturalSize.Apply(item, element));
        foreach (var child in element.Children.Where(child => !child.IsComponent)) Make(child, item);
        return item;
    }

    /// <summary>An empty object, or a copy of a model, whose parts can be referred to like those of the template.</summary>
    private SceneObject Begin(Markup element)
    {
        var model = element["from"] is { } path && templates.KnowsAsset is null ? Resources.Load<SceneObject>(path) : null;
        if (model is null) return new SceneObject(App.Current.World, element["id"] ?? element.Name);
        var copy = Copier.Copy(model);
        copy.Name = element["id"] ?? model.Name;
        Adopt(copy);
        return copy;
    }

    private void Adopt(SceneObject item)
    {
        item.Origin = null;
        foreach (var child in item.Children)
        {
            ids.Add(child);
            Adopt(child);
        }
    }

    private void AddComponents(SceneObject item, Markup element)
    {
        foreach (var name in (element["is"] ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (FindType(name, element.Find("is")!.Place) is { } type && !item.Components.Any(own => own.GetType() == type)) item.Add(type);
        }

        var described = new HashSet<Component>();
        foreach (var inner in element.Children.Where(child => child.IsComponent))
        {
            if (FindType(inner.Name, inner.Place) is not { } type) continue;
            var component = item.Components.FirstOrDefault(own => own.GetType() == type && !described.Contains(own)) ?? item.Add(type);
            described.Add(component);
            values.Add(() => writer.WriteAll(component, inner, item));
        }

        AddAttributes(item, element);
    }

    private void AddAttributes(SceneObject item, Markup element)
    {
        var found = new List<(Component Target, Member Member, MarkupValue Value)>();
        foreach (var value in element.Values)
        {
            if (OwnAttributes.Contains(value.Name) || ObjectPlacer.Knows(value.Name)) continue;
            if (FindMember(item, element, value) is { } target) found.Add((target.Component, target.Member, value));
            else templates.Report(value.Place, $"{element} has no {value.Name}");
        }

        foreach (var (target, member, value) in found.OrderBy(entry => entry.Member.Order))
        {
            values.Add(() => writer.Write(target, member, value, item));
        }
    }

    private void SetOwnValues(SceneObject item, Markup element)
    {
        if (element.Find("active") is { } active)
        {
            if (bool.TryParse(active.Text, out var isActive)) item.SetActiveBeforePlacing(isActive);
            else templates.Report(active.Place, $"active=\"{active.Text}\" should be true or false");
        }

        item.Tag = element["tag"] ?? "";
        if (element.Find("layer") is not { } layer) return;
        if (Layers.Find(layer.Text) is var number and >= 0 || int.TryParse(layer.Text, out number)) item.Layer = number;
        else templates.Report(layer.Place, $"there is no layer \"{layer.Text}\"");
    }

    /// <summary>The component that an object's attribute is meant for: the one that its kind is about comes first.</summary>
    private (Component Component, Member Member)? FindMember(SceneObject item, Markup element, MarkupValue value)
    {
        if (ObjectKinds.TryFindShort(value.Name, out var typeName, out var memberName) && FindType(typeName, value.Place) is { } type)
        {
            var component = item.Components.FirstOrDefault(type.IsInstanceOfType) ?? item.Add(type);
            return (component, MemberTable.Of(type)[memberName]);
        }

        var ofKind = (ObjectKinds.Find(element.Name)?["is"] ?? "").Split(' ');
        foreach (var component in item.Components.OrderByDescending(own => Array.IndexOf(ofKind, own.GetType().Name)))
        {
            if (MemberTable.Find(component.GetType(), value.Name) is { } member) return (component, member);
        }

        return null;
    }

    private Type? FindType(string name, MarkupPlace place)
    {
        if (ComponentTypes.Find(name, typeof(Component)) is { } type) return type;
        var isDouble = ComponentTypes.Find(name).Count > 1;
        if (isDouble) templates.Report(place, $"several components are named {name}; write its folder too: Arena.{name}");
        else templates.Report(place, $"there is no component {name}");
        return null;
    }
}
