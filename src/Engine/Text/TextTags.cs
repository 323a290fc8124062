/*
 * Reads the tags that stand in a text and prepares texts that are still appearing. TryRead alone
 * decides what a tag is: it looks at one position, splits what stands between the brackets into
 * name and value, and accepts the tag if the value suits its kind. Reveal walks the text with it,
 * so whatever TryRead refuses is shown or hidden like other characters. Nothing is kept between
 * calls.
 */
using System.Globalization;
using System.Text;

namespace Brenvale.Engine;

/// <summary>
/// The tags that texts may hold: b, i, size=30, color=red or color=#RRGGBB, and links as in &lt;a href=address/&gt;here&lt;/a&gt;.
/// Everything else in angle brackets is plain text.
/// </summary>
public static class TextTags
{
    /// <summary>
    /// Bounds the search for the closing bracket, counted from the opening one; a longer tag is
    /// plain text.
    /// </summary>
    private const int LongestTag = 2048;

    private static readonly Dictionary<string, TextTagKind> Kinds = new()
    {
        ["b"] = TextTagKind.Bold,
        ["i"] = TextTagKind.Italic,
        ["size"] = TextTagKind.Size,
        ["color"] = TextTagKind.Color,
        ["a"] = TextTagKind.Link,
    };

    /// <summary>
    /// The text with all but its first characters transparent: for texts that appear letter by letter. No line moves, since what is still
    /// to come takes its room already.
    /// </summary>
    public static string Reveal(string text, int visible)
    {
        var revealed = new StringBuilder();
        for (var i = 0; i < text.Length;)
        {
            if (TryRead(text, i, out var tag))
            {
                revealed.Append(text, i, tag.Length);
                i += tag.Length;
            }
            else if (visible > 0)
            {
                // Takes a whole text element, so that a surrogate pair is not torn apart. With
                // visible at 1, a pair is still shown and leaves -1, which hides the rest.
                var length = StringInfo.GetNextTextElementLength(text, i);
                revealed.Append(text, i, length);
                visible -= length;
                i += length;
            }
            else
            {
                // The hidden run ends before the next tag, so the text's own tags stay outside the
                // transparent ones and still open and close in their order.
                var end = i + 1;
                while (end < text.Length && !TryRead(text, end, out _)) end++;
                revealed.Append("<color=#00000000>").Append(text, i, end - i).Append("</color>");
                i = end;
            }
        }

        return revealed.ToString();
    }

    internal static bool TryRead(string text, int at, out TextTag tag)
    {
        tag = default;
        if (text[at] != '<') return false;
        var end = text.IndexOf('>', at, Math.Min(text.Length - at, LongestTag));
        if (end < 0) return false;

        var inside = text[(at + 1)..end];
        var length = end + 1 - at;
        if (inside.StartsWith('/'))
        {
            // An unknown name gets the default kind here, so the tag means something only when the
            // method returns true.
            tag = new TextTag(Kinds.GetValueOrDefault(inside[1..]), true, length);
            return Kinds.ContainsKey(inside[1..]);
        }

        var (name, value) = Split(inside);
        if (!Kinds.TryGetValue(name, out var kind)) return false;
        tag = new TextTag(kind, false, length);
        return TryReadValue(value, ref tag);
    }

    private static (string Name, string Value) Split(string inside)
    {
        // Must come first: cutting at the equals sign would give the name "a href", which Kinds
        // does not hold.
        if (inside.StartsWith("a href=", StringComparison.Ordinal)) return ("a", inside["a href=".Length..]);
        var equals = inside.IndexOf('=');
        return equals < 0 ? (inside, "") : (inside[..equals], inside[(equals + 1)..].Trim('"'));
    }

    private static bool TryReadValue(string value, ref TextTag tag)
    {
        switch (tag.Kind)
        {
            case TextTagKind.Size:
                if (!float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) || size <= 0) return false;
                tag = tag with { Size = size };
                return true;
            case TextTagKind.Color:
                if (!Color.TryParse(value, out var color) && !TryFindColor(value, out color)) return false;
                tag = tag with { Color = color };
                return true;
            case TextTagKind.Link:
                // The slash goes first because it stands behind the closing quote: "x"/ becomes x.
                tag = tag with { Link = (value.EndsWith('/') ? value[..^1] : value).Trim('"') };
                return value.Length > 0;
            default:
                return value.Length == 0;
        }
    }

    private static bool TryFindColor(string name, out Color color)
    {
        // An unknown name does not throw but gives a colour that is not a known one, hence the
        // check below.
        var known = System.Drawing.Color.FromName(name);
        color = new Color(known.R / 255f, known.G / 255f, known.B / 255f);
        return known.IsKnownColor;
    }
}
