namespace Brenvale.Engine;

/// <summary>Merges markup elements: a style over a kind, an object's attributes over its style, an override over a part.</summary>
internal static class MarkupLayers
{
    /// <summary>What <paramref name="over"/> says wins; what only <paramref name="under"/> says stays.</summary>
    public static void Lay(Markup under, Markup over)
    {
        foreach (var value in over.Values)
        {
            under.Values.RemoveAll(old => IsReplaced(old.Name, value.Name));
            under.Set(Joined(under, value));
        }

        foreach (var child in over.Children)
        {
            if (under.IsComponent) Replace(under, child);
            else if (child.IsComponent) LayComponent(under, child);
            else under.Host.Children.Add(child);
        }
    }

    /// <summary>A copy that can be changed; objects inside it are shared.</summary>
    public static Markup Copy(Markup element, MarkupPlace place)
    {
        var copy = new Markup(element.Name, place);
        copy.Values.AddRange(element.Values);
        foreach (var child in element.Children) copy.Children.Add(child.IsComponent ? Copy(child, child.Place) : child);
        return copy;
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
        var same = ComponentTypes.IsRepeatable(component.Name) ? null : under.Children.Find(own => own.Name == component.Name);
        if (same is null) under.Children.Add(Copy(component, component.Place));
        else Lay(same, component);
    }

    private static void Replace(Markup under, Markup child)
    {
        under.Children.RemoveAll(own => own.Name == child.Name);
        under.Children.Add(child);
    }
}
