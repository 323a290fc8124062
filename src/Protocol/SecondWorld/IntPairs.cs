using System.Globalization;

namespace Brenvale.Protocol;

/// <summary>Reads lists of pairs, such as "3,600|1,300".</summary>
public static class IntPairs
{
    /// <summary>Parts that are not two numbers are skipped.</summary>
    public static List<(int Key, int Value)> Parse(string? text, char separator = ',')
    {
        List<(int, int)> pairs = [];
        foreach (var part in (text ?? "").Split('|'))
        {
            if (part.Split(separator) is not [var key, var value]) continue;
            if (Read(key, out var first) && Read(value, out var second)) pairs.Add((first, second));
        }

        return pairs;
    }

    private static bool Read(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);
}
