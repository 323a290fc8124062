/*
 * Turns the placement attributes of a template element into values on its object. Place goes
 * through two fixed lists of names, not through the attributes as written, and hands each one
 * present to PlaceFlat, which works on the object's rectangle, or to PlaceSolid, which sets its
 * local position, angles or scale. Flat texts are read as side words, margins or plain numbers. A
 * text that cannot be read is reported at its place, and the object keeps what it had.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Puts an object where its template says: anchored to its parent's rectangle, or in space.</summary>
internal sealed class ObjectPlacer(Templates templates)
{
    // Size and margins are measured from the anchors, so these come first.
    private static readonly string[] Flat = ["at", "pivot", "size", "width", "height", "fill", "fillx", "filly", "z"];
    /// <summary>
    /// These apply with or without a rectangle, and after the flat ones.
    /// </summary>
    private static readonly string[] Solid = ["pos", "angles", "scale"];

    /// <summary>
    /// TemplateBuilder skips these names when it looks for component members, so a name added to
    /// either list no longer reaches a component.
    /// </summary>
    public static bool Knows(string attribute) => Flat.Contains(attribute) || Solid.Contains(attribute);

    public void Place(SceneObject item, Markup element)
    {
        // The list decides the order: size="10 20" with width="30" ends as 30 by 20, whichever was
        // written first.
        foreach (var name in Flat)
        {
            if (element.Find(name) is not { } value) continue;
            if (item.Rect is null) templates.Report(value.Place, $"{element} stands in space: {name} is for objects of a canvas, use pos");
            else PlaceFlat(item.Rect, value);
        }

        foreach (var name in Solid)
        {
            if (element.Find(name) is { } value) PlaceSolid(item, value);
        }
    }

    private void PlaceFlat(UiRect rect, MarkupValue value)
    {
        var isRead = value.Name switch
        {
            "at" => PlaceAt(rect, value.Text),
            "fill" or "fillx" or "filly" => Fill(rect, value.Name, value.Text),
            _ => PlaceByNumbers(rect, value.Name, templates.Reader.ReadNumbers(value.Text)),
        };
        if (!isRead) templates.Report(value.Place, $"{value} should be {Describe(value.Name)}");
    }

    private static string Describe(string name) => name switch
    {
        "at" => "a side, then the way from there: bottom right -20 40",
        "fill" => "true, window, cover, or one margin, or the left, top, right and bottom ones",
        "fillx" => "true, window, or two margins",
        "filly" => "true, or two margins",
        "width" or "height" or "z" => "a number",
        _ => "two numbers",
    };

    private bool PlaceAt(UiRect rect, ReadOnlySpan<char> text)
    {
        // Starts in the middle, so a side that is not named stays centred. "bottom right -20 40"
        // gives the anchor (1, 0), stops at index 13 and reads -20 and 40 as the way.
        var anchor = new Vector2(0.5f, 0.5f);
        var numbers = text.Length;
        foreach (var range in text.Split(' '))
        {
            if (text[range] is "left") anchor.X = 0;
            else if (text[range] is "right") anchor.X = 1;
            else if (text[range] is "bottom") anchor.Y = 0;
            else if (text[range] is "top") anchor.Y = 1;
            else if (text[range] is not ("centre" or "center" or "middle" or ""))
            {
                numbers = range.Start.Value;
                break;
            }
        }

        // Runs before the rectangle is touched, so a refused text changes nothing.
        if (templates.Reader.ReadNumbers(text[numbers..]) is not { Length: 0 or 2 } way) return false;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = anchor;
        rect.AnchoredPosition = way.Length == 0 ? Vector2.Zero : new Vector2(way[0], way[1]);
        return true;
    }

    /// <summary>
    /// Name and count must both fit; null, or a wrong count, falls to the default and is reported
    /// by PlaceFlat.
    /// </summary>
    private static bool PlaceByNumbers(UiRect rect, string name, float[]? numbers)
    {
        switch (name, numbers)
        {
            case ("pivot", [var x, var y]): rect.Pivot = new Vector2(x, y); return true;
            case ("size", [var width, var height]): rect.SizeDelta = new Vector2(width, height); return true;
            case ("width", [var width]): rect.SizeDelta = rect.SizeDelta with { X = width }; return true;
            case ("height", [var height]): rect.SizeDelta = rect.SizeDelta with { Y = height }; return true;
            case ("z", [var depth]): rect.Owner.SetDepth(depth); return true;
            default: return false;
        }
    }

    private bool Fill(UiRect rect, string name, string text)
    {
        if ((name, text) is ("fill", "window" or "cover") or ("fillx", "window"))
        {
            // The right-hand side is evaluated first, so "cover" is still seen before the text
            // becomes "true", which then stretches the rectangle without margins.
            var fill = rect.Owner.Add<WindowFill>();
            (fill.FillsHeight, fill.Covers, text) = (name == "fill", text == "cover", "true");
            if (!fill.Covers) rect.Pivot = rect.Pivot with { X = 0.5f };
        }

        if (Margins(name, text) is not { } margins) return false;
        if (name != "filly") FillX(rect, margins);
        if (name != "fillx") FillY(rect, margins);
        return true;
    }

    /// <summary>
    /// Only X is written, so the height and vertical anchors survive. Offsets count to the right
    /// from their anchors: margins of 10 and 20 give 10 and -20.
    /// </summary>
    private static void FillX(UiRect rect, Edges margins)
    {
        rect.AnchorMin = rect.AnchorMin with { X = 0 };
        rect.AnchorMax = rect.AnchorMax with { X = 1 };
        rect.OffsetMin = rect.OffsetMin with { X = margins.Left };
        rect.OffsetMax = rect.OffsetMax with { X = -margins.Right };
    }

    private static void FillY(UiRect rect, Edges margins)
    {
        rect.AnchorMin = rect.AnchorMin with { Y = 0 };
        rect.AnchorMax = rect.AnchorMax with { Y = 1 };
        // Y grows upwards, so the bottom margin is positive and the top one negative.
        rect.OffsetMin = rect.OffsetMin with { Y = margins.Bottom };
        rect.OffsetMax = rect.OffsetMax with { Y = -margins.Top };
    }

    private Edges? Margins(string name, string text)
    {
        if (text == "true") return default(Edges);
        var numbers = templates.Reader.ReadNumbers(text);
        if (numbers is [var all]) return new Edges(all);
        // Both axes share this form: "5 10" puts 5 on left and top and 10 on right and bottom, and
        // FillX or FillY takes only its own pair.
        if (name != "fill") return numbers is [var first, var last] ? new Edges(first, first, last, last) : null;
        // For fill, two numbers mean the sides and then top and bottom: "5 10" leaves 5 left and
        // right, 10 above and below.
        if (numbers is [var beside, var above]) return new Edges(beside, above, beside, above);
        return numbers is [var left, var top, var right, var bottom] ? new Edges(left, top, right, bottom) : null;
    }

    private void PlaceSolid(SceneObject item, MarkupValue value)
    {
        if (!templates.Reader.TryRead(typeof(Vector3), value.Text, out var read))
        {
            templates.Report(value.Place, $"{value} should be 3 numbers");
            return;
        }

        var vector = (Vector3)read!;
        if (value.Name == "pos") item.LocalPosition = vector;
        else if (value.Name == "angles") item.LocalAngles = vector;
        else item.LocalScale = vector;
    }
}
