namespace Brenvale.Engine;

/// <summary>An element of a template or theme. In lower case it is an object, with a capital a component of the object around it.</summary>
public sealed class Markup(string name, MarkupPlace place)
{
    private Markup? host;

    public string Name { get; } = name;

    public MarkupPlace Place { get; } = place;

    public List<MarkupValue> Values { get; } = [];

    public List<Markup> Children { get; } = [];

    public bool IsComponent => char.IsUpper(Name[0]);

    /// <summary>The element that takes further children; another one where a part says so with its slot.</summary>
    public Markup Host
    {
        get => host ?? this;
        set => host = value;
    }

    /// <summary>The text of an attribute, or null.</summary>
    public string? this[string name] => Find(name)?.Text;

    public MarkupValue? Find(string name)
    {
        foreach (var value in Values)
        {
            if (value.Name == name) return value;
        }

        return null;
    }

    public void Set(MarkupValue value)
    {
        for (var i = 0; i < Values.Count; i++)
        {
            if (!Values[i].Name.Equals(value.Name, StringComparison.OrdinalIgnoreCase)) continue;
            Values[i] = value;
            return;
        }

        Values.Add(value);
    }

    public override string ToString() => this["id"] is { } id ? $"<{Name} id=\"{id}\">" : $"<{Name}>";
}
