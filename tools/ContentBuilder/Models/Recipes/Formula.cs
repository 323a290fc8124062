/*
 * Puts values in place of the braces in a text. Fill asks the scope for the whole content of a
 * pair of braces first and computes it as a formula only when the scope has no such name. Solve
 * then goes down from Sum through Product to Single, so that * binds tighter than +: 1+2*3 gives
 * 7. These methods share the unread rest of the text, which Take and Word shorten from the front.
 */
using System.Globalization;

namespace Brenvale.ContentBuilder.Models.Recipes;

/// <summary>Works out what stands in braces: numbers, names, + - * / and brackets, sin and cos of degrees.</summary>
internal ref struct Formula(ReadOnlySpan<char> text, Scope scope, Random random)
{
    private ReadOnlySpan<char> left = text;

    /// <summary>Replaces everything in braces. A name alone may stand for any text.</summary>
    /// <exception cref="FormatException">It is no formula, or names something unknown.</exception>
    public static string Fill(string text, Scope scope, Random random)
    {
        // The search goes on at the start of the inserted value, so braces inside a value are
        // filled as well.
        for (var open = text.IndexOf('{'); open >= 0; open = text.IndexOf('{', open))
        {
            var close = text.IndexOf('}', open);
            if (close < 0) throw new FormatException($"a brace is never closed in \"{text}\"");
            var inner = text[(open + 1)..close];
            var value = scope[inner] ?? new Formula(inner, scope, random).Solve().ToString(CultureInfo.InvariantCulture);
            text = text[..open] + value + text[(close + 1)..];
        }

        return text;
    }

    private float Solve()
    {
        var value = Sum();
        // Sum stops at the first sign it cannot use, so anything left over, such as the second
        // number in "2 3", is an error.
        if (!left.Trim().IsEmpty) throw new FormatException($"\"{left}\" was not expected there");
        return value;
    }

    private float Sum()
    {
        var value = Product();
        while (true)
        {
            if (Take('+')) value += Product();
            else if (Take('-')) value -= Product();
            else return value;
        }
    }

    private float Product()
    {
        var value = Single();
        while (true)
        {
            if (Take('*')) value *= Single();
            else if (Take('/')) value /= Single();
            else if (Take('%')) value %= Single();
            else return value;
        }
    }

    /// <summary>
    /// A sign or function takes just the next single value: sin 30 * 2 is the sine of 30, doubled.
    /// </summary>
    private float Single()
    {
        if (Take('-')) return -Single();
        if (Take('('))
        {
            var inner = Sum();
            return Take(')') ? inner : throw new FormatException("a bracket is never closed");
        }

        var word = Word();
        if (float.TryParse(word, CultureInfo.InvariantCulture, out var number)) return number;
        if (word is "sin") return MathF.Sin(Single() * MathF.PI / 180);
        if (word is "cos") return MathF.Cos(Single() * MathF.PI / 180);
        if (word is "random") return random.NextSingle();
        // Inside a longer formula a name must stand for a number; other text counts as unknown.
        if (float.TryParse(scope[word.ToString()], CultureInfo.InvariantCulture, out number)) return number;
        throw new FormatException($"{{{word}}} is not known here");
    }

    /// <summary>
    /// May return an empty word, which Single then rejects as unknown.
    /// </summary>
    private ReadOnlySpan<char> Word()
    {
        left = left.TrimStart();
        var length = 0;
        while (length < left.Length && (char.IsLetterOrDigit(left[length]) || left[length] == '.')) length++;
        var word = left[..length];
        left = left[length..];
        return word;
    }

    private bool Take(char sign)
    {
        left = left.TrimStart();
        if (left.IsEmpty || left[0] != sign) return false;
        left = left[1..];
        return true;
    }
}
