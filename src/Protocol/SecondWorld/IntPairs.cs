using System.Globalization;

namespace Brenvale.Protocol;

/// <summary>Reads lists such as "3,600|1,300", in which a main property stands before its value.</summary>
public static class IntPairs
{
    /// <summary>Parts that are not two numbers are skipped.</summary>
    public static List<(int Key, int Value)> Parse(string? text)
    {
        List<(int, int)> pairs = [];
        foreach (var part in (text ?? "").Split('|'))
        {
            if (part.Split(',') is not [var key, var value]) continue;
            if (Read(key, out var first) && Read(value, out var second)) pairs.Add((first, second));
        }

        return pairs;
    }

    private static bool Read(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);
}
