/*
 * Holds the attributes of one recipe element with their formulas already filled in, and reads them
 * as text, numbers or points. The constructor works out all values at once, even those that nobody
 * reads later. The typed readers all go through Text, which notes the name as read. ExpectAllRead
 * relies on these notes, so it has to be called after the last reader. Bad values end in a
 * RecipeException that tells the place in the recipe.
 */
using System.Globalization;
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Models.Recipes;

/// <summary>What an element of a recipe says, worked out; and a word of complaint about what nobody asked for.</summary>
internal sealed class Attributes
{
    private readonly Markup element;
    private readonly Dictionary<string, string> values = [];
    private readonly HashSet<string> read = [];

    public Attributes(Markup element, Scope scope, Random random)
    {
        this.element = element;
        foreach (var value in element.Values)
        {
            try
            {
                values[value.Name] = Formula.Fill(value.Text, scope, random);
            }
            catch (FormatException error)
            {
                // The formula's error knows no place, so it is wrapped in one that points to the
                // attribute.
                throw new RecipeException(value.Place, $"{value.Name}: {error.Message}");
            }
        }
    }

    public string Name => element.Name;

    public IEnumerable<(string Name, string Text)> All => values.Select(value => (value.Key, value.Value));

    /// <summary>
    /// Asking this, or going through All, does not count as reading.
    /// </summary>
    public bool Has(string name) => values.ContainsKey(name);

    public string? Text(string name)
    {
        // Noted even when the attribute is missing, which does no harm: only names that are
        // present get checked.
        read.Add(name);
        return values.GetValueOrDefault(name);
    }

    public string Text(string name, string fallback) => Text(name) ?? fallback;

    /// <summary>
    /// Only the exact text "true" counts; anything else, or no attribute, gives false.
    /// </summary>
    public bool Flag(string name) => Text(name) == "true";

    public float Number(string name, float fallback) => Numbers(name) switch
    {
        null => fallback,
        [var one] => one,
        _ => throw Wrong(name, "should be one number"),
    };

    /// <summary>
    /// Halves go to the even neighbour: 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    public int Count(string name, int fallback) => (int)MathF.Round(Number(name, fallback));

    /// <summary>
    /// A single number stands for both: "2" gives (2, 2). The fallback is for a missing attribute
    /// only, not for a malformed one.
    /// </summary>
    public Vector2 Pair(string name, Vector2 fallback) => Numbers(name) switch
    {
        null => fallback,
        [var both] => new Vector2(both),
        [var x, var y] => new Vector2(x, y),
        _ => throw Wrong(name, "should be two numbers"),
    };

    public Vector3 Vector(string name, Vector3 fallback) => Numbers(name) switch
    {
        null => fallback,
        [var all] => new Vector3(all),
        [var x, var y, var z] => new Vector3(x, y, z),
        _ => throw Wrong(name, "should be three numbers"),
    };

    /// <summary>Any count of numbers; null when the attribute is missing.</summary>
    public float[]? Numbers(string name) => Text(name) is not { } text ? null : Read(text) ?? throw Wrong(name, "should be numbers");

    /// <summary>Points with ; between them: "0 0; 1 0; 1 2".</summary>
    public Vector2[] Points(string name)
    {
        var text = Text(name) ?? throw Wrong(name, "is missing");
        // Empty pieces are dropped, so a ; at the end is allowed.
        return [.. text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(point =>
            Read(point) is [var x, var y] ? new Vector2(x, y) : throw Wrong(name, "should be pairs of numbers with ; between them"))];
    }

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can throw within an
    /// expression. Without such an attribute, it names the element and points there.
    /// </summary>
    public RecipeException Wrong(string name, string message)
    {
        var what = values.TryGetValue(name, out var text) ? $"{name}=\"{text}\"" : $"{element}: {name}";
        return new RecipeException(element.Find(name)?.Place ?? element.Place, $"{what} {message}");
    }

    /// <summary>Every attribute has to be of use: a misspelt one would else be left out in silence.</summary>
    public void ExpectAllRead()
    {
        foreach (var name in values.Keys)
        {
            if (!read.Contains(name)) throw Wrong(name, $"means nothing to <{element.Name}>");
        }
    }

    /// <summary>
    /// Null as soon as one word is no number, which Numbers turns into a complaint. The invariant
    /// culture makes "0.5" read alike on every machine, while "1,5" is refused.
    /// </summary>
    private static float[]? Read(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[words.Length];
        for (var i = 0; i < words.Length; i++)
        {
            if (!float.TryParse(words[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])) return null;
        }

        return numbers;
    }
}
