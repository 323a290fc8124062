/*
 * Turns texts into boxed values, with null standing for a text that can't be read. TryRead unwraps
 * nullable types and trims the text, then Read chooses by type: colours, floats and vectors go
 * through TryReadColor and TryReadNumber, which fall back on the theme's tables, enums through a
 * cache, and types without a case of their own through their TryParse, found by reflection. The
 * theme is asked at each call, so values read after a reload follow it.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Brenvale.Engine;

/// <summary>
/// Reads values from the short texts of content files. Any type with a static TryParse(string, out itself) can be written, and
/// names of the theme can stand for colours and numbers.
/// </summary>
public sealed class ValueReader(Theme theme)
{
    private static readonly char[] Gaps = [' ', ','];
    /// <summary>
    /// One cache can serve all readers because enum texts don't depend on a theme. Failures are
    /// kept too, as null.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type Type, string Text), object?> Enums = new();

    public bool TryRead(Type type, string text, out object? value)
    {
        value = Read(Nullable.GetUnderlyingType(type) ?? type, text.Trim());
        return value is not null;
    }

    /// <summary>What a text for this type should look like, for messages.</summary>
    public static string Describe(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(bool)) return "true or false";
        if (type.IsEnum) return "one of " + string.Join(", ", Enum.GetNames(type));
        if (type == typeof(Color)) return "a colour of the theme or #RRGGBB";
        if (type.IsPrimitive) return IsWhole(type) ? "a whole number" : "a number";
        if (type == typeof(Edges)) return "one number, or the left, top, right and bottom ones";
        if (CountNumbers(type) is var count and > 0) return $"{count} numbers";
        return $"a {type.Name}";
    }

    /// <summary>Reads "#RRGGBB", "#RRGGBBAA" or a name of the theme, with an opacity behind it if need be: "ink 0.5".</summary>
    public bool TryReadColor(string text, out Color color)
    {
        // The first space splits: "ink 0.5" gives the name "ink" and the opacity 0.5, which may
        // itself be a name among the theme's numbers.
        var gap = text.IndexOf(' ');
        var name = gap < 0 ? text : text[..gap];
        if (!Color.TryParse(name, out color) && !theme.Colors.TryGetValue(name, out color)) return false;
        if (gap < 0) return true;
        if (!TryReadNumber(text.AsSpan(gap + 1), out var alpha)) return false;
        color = color.WithAlpha(alpha);
        return true;
    }

    /// <summary>Reads "12.5" or a name of the theme, which may have a minus: "-gap".</summary>
    public bool TryReadNumber(ReadOnlySpan<char> text, out float number)
    {
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number)) return true;
        // With gap at 8, "-gap" is no float, so the name behind the minus is looked up and 8
        // becomes -8.
        if (!text.StartsWith('-')) return theme.Numbers.TryGetValue(text.ToString(), out number);
        var isKnown = theme.Numbers.TryGetValue(text[1..].ToString(), out number);
        number = -number;
        return isKnown;
    }

    /// <summary>Reads numbers with gaps between them; null when one of them is none.</summary>
    public float[]? ReadNumbers(ReadOnlySpan<char> text)
    {
        var numbers = new List<float>(4);
        foreach (var range in text.SplitAny(Gaps))
        {
            // "1, 2" splits into "1", an empty piece and "2". Blank text therefore gives an empty
            // array, not null, and ReadVector has to refuse that itself.
            if (text[range].IsEmpty) continue;
            if (!TryReadNumber(text[range], out var number)) return null;
            numbers.Add(number);
        }

        return [.. numbers];
    }

    private object? Read(Type type, string text)
    {
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return bool.TryParse(text, out var flag) ? flag : null;
        if (type == typeof(Color)) return TryReadColor(text, out var color) ? color : null;
        if (type.IsEnum) return Enums.GetOrAdd((type, text), static written => ReadEnum(written.Type, written.Text));
        if (type.IsPrimitive) return ReadPrimitive(type, text);
        return CountNumbers(type) > 0 ? ReadVector(type, text) : Parse(type, text);
    }

    private static object? ReadEnum(Type type, string text)
    {
        // Enum.TryParse wants commas between words, so "a b" and "a, b" both become "a,b".
        var words = string.Join(',', text.Split(Gaps, StringSplitOptions.RemoveEmptyEntries));
        if (!Enum.TryParse(type, words, ignoreCase: true, out var value)) return null;
        // Enum.TryParse also accepts bare numbers, so the value must be a defined one. Flags are
        // exempt, as a combination of them often has no name of its own.
        return type.IsDefined(typeof(FlagsAttribute)) || Enum.IsDefined(type, value) ? value : null;
    }

    private object? ReadPrimitive(Type type, string text)
    {
        if (type == typeof(float)) return TryReadNumber(text, out var single) ? single : null;
        // Written out as text again so that the type's own parser judges it: a theme number of 12
        // fits an int, while 12.5 is refused.
        if (theme.Numbers.TryGetValue(text, out var number)) text = number.ToString(CultureInfo.InvariantCulture);
        if (type == typeof(int)) return int.TryParse(text, CultureInfo.InvariantCulture, out var whole) ? whole : null;
        return Parse(type, text);
    }

    private static bool IsWhole(Type type) => type != typeof(float) && type != typeof(double);

    /// <summary>
    /// Zero means that the type isn't made of numbers and sends Read on to Parse. A Quaternion
    /// counts as its three angles, although ReadRotation takes four numbers as well.
    /// </summary>
    private static int CountNumbers(Type type)
    {
        if (type == typeof(Vector2)) return 2;
        if (type == typeof(Vector3) || type == typeof(Quaternion)) return 3;
        return type == typeof(Vector4) || type == typeof(Box2) || type == typeof(Edges) ? 4 : 0;
    }

    // One number stands for all; two margins for those beside and those above and below.
    private object? ReadVector(Type type, string text)
    {
        if (type == typeof(Vector4) && TryReadColor(text, out var color)) return color.ToVector();
        if (ReadNumbers(text) is not { Length: > 0 } n) return null;
        // Stands before the filling below, so that a single number is never spread into a
        // rotation.
        if (type == typeof(Quaternion)) return ReadRotation(n);
        if (type == typeof(Edges) && n.Length == 2) n = [n[0], n[1], n[0], n[1]];
        // One number fills four places whatever the type needs, and the else spares it the count
        // check: "5" as a Vector2 gives (5, 5). A Vector4 with two or three numbers is filled up
        // with zeros, so "1 2" gives (1, 2, 0, 0); otherwise the count must match.
        if (n.Length == 1) n = [n[0], n[0], n[0], n[0]];
        else if (type == typeof(Vector4) && n.Length < 4) Array.Resize(ref n, 4);
        else if (n.Length != CountNumbers(type)) return null;
        if (type == typeof(Vector2)) return new Vector2(n[0], n[1]);
        if (type == typeof(Vector3)) return new Vector3(n[0], n[1], n[2]);
        if (type == typeof(Vector4)) return new Vector4(n[0], n[1], n[2], n[3]);
        return type == typeof(Edges) ? new Edges(n[0], n[1], n[2], n[3]) : new Box2(n[0], n[1], n[2], n[3]);
    }

    /// <summary>
    /// Three numbers are angles; four are the quaternion's own parts, taken as written without
    /// normalising.
    /// </summary>
    private static object? ReadRotation(float[] numbers) => numbers switch
    {
        [var pitch, var yaw, var roll] => Angles.ToRotation(pitch, yaw, roll),
        [var x, var y, var z, var w] => new Quaternion(x, y, z, w),
        _ => null,
    };

    private static object? Parse(Type type, string text)
    {
        const BindingFlags PublicStatic = BindingFlags.Public | BindingFlags.Static;
        var result = type.MakeByRefType();
        // The overload with a provider is preferred, so that "1.5" reads the same whatever the
        // machine's culture.
        if (type.GetMethod("TryParse", PublicStatic, [typeof(string), typeof(IFormatProvider), result]) is { } cultured)
        {
            object?[] values = [text, CultureInfo.InvariantCulture, null];
            // Invoke writes the out value back into the argument array, as its last element.
            return (bool)cultured.Invoke(null, values)! ? values[2] : null;
        }

        if (type.GetMethod("TryParse", PublicStatic, [typeof(string), result]) is not { } plain) return null;
        object?[] arguments = [text, null];
        return (bool)plain.Invoke(null, arguments)! ? arguments[1] : null;
    }
}
