namespace Brenvale.Engine;

/// <summary>Merges markup elements: a style over a kind, an object's attributes over its style, an override over a part.</summary>
internal static class MarkupLayers
{
    /// <summary>
    /// What <paramref name="over"/> says wins; what only <paramref name="under"/> says stays. The components inside are replaced, never
    /// changed, since several elements may share them.
    /// </summary>
    public static void Lay(Markup under, Markup over)
    {
        foreach (var value in over.Values)
        {
            if (IsSize(value.Name)) RemoveReplaced(under.Values, value.Name);
            under.Set(Joined(under, value));
        }

        foreach (var child in over.Children)
        {
            if (under.IsComponent) Replace(under, child);
            else if (child.IsComponent) LayComponent(under, child);
            else under.Host.Children.Add(child);
        }
    }

    /// <summary>A copy whose attributes can be changed; everything inside it is shared.</summary>
    /// <param name="added">How many attributes will probably be added.</param>
    public static Markup Copy(Markup element, MarkupPlace place, int added = 0)
    {
        var copy = new Markup(element.Name, place);
        copy.Values.EnsureCapacity(element.Values.Count + added);
        copy.Values.AddRange(element.Values);
        copy.Children.AddRange(element.Children);
        return copy;
    }

    private static bool IsSize(string name) => name is "at" or "size" or "width" or "height";

    private static void RemoveReplaced(List<MarkupValue> values, string now)
    {
        for (var i = values.Count - 1; i >= 0; i--)
        {
            if (IsReplaced(values[i].Name, now)) values.RemoveAt(i);
        }
    }

    // Filling the parent and having a size exclude each other, and the later one wins.
    private static bool IsReplaced(string old, string now) => old switch
    {
        "fill" => now is "at" or "size" or "width" or "height",
        "fillx" => now is "size" or "width",
        "filly" => now is "size" or "height",
        _ => false,
    };

    // Styles and types add up; everything else has one value.
    private static MarkupValue Joined(Markup under, MarkupValue value)
    {
        if (value.Name is not ("is" or "style") || under[value.Name] is not { } before) return value;
        return value with { Text = $"{before} {value.Text}" };
    }

    private static void LayComponent(Markup under, Markup component)
    {
        var index = under.Children.FindIndex(own => own.Name == component.Name);
        if (index < 0 || ComponentTypes.IsRepeatable(component.Name))
        {
            under.Children.Add(component);
            return;
        }

        var merged = Copy(under.Children[index], under.Children[index].Place);
        Lay(merged, component);
        under.Children[index] = merged;
    }

    private static void Replace(Markup under, Markup child)
    {
        under.Children.RemoveAll(own => own.Name == child.Name);
        under.Children.Add(child);
    }
}
