using System.Text.RegularExpressions;

namespace Brenvale.Tests.Records;

/// <summary>Finds what changes by itself, such as times and draws, and marks it with a "~" that stands for anything.</summary>
internal static partial class Steadiness
{
    /// <summary>Stands in a record for any text.</summary>
    public const string Anything = "~";

    private const string Separator = "; ";

    /// <summary>Marks in the record what another run has shown differently.</summary>
    public static void KeepSteady(Dictionary<string, string> record, IReadOnlyDictionary<string, string> other)
    {
        foreach (var name in record.Keys.Union(other.Keys).ToList())
        {
            var isInBoth = record.TryGetValue(name, out var text) & other.TryGetValue(name, out var again);
            record[name] = isInBoth ? Common(text!, again!) : Anything;
        }
    }

    /// <summary>Whether a text agrees with a record; null stands for a case that did not occur.</summary>
    public static bool Fits(string record, string? text)
    {
        if (record == Anything) return true;
        if (text is null) return false;
        if (record == text) return true;
        return record.Contains(Anything, StringComparison.Ordinal) && HasInOrder(text, record.Split(Anything));
    }

    /// <summary>Whether a text begins with the first part, ends with the last, and has the others in between.</summary>
    private static bool HasInOrder(string text, string[] parts)
    {
        if (!text.StartsWith(parts[0], StringComparison.Ordinal)) return false;

        var end = parts[0].Length;
        foreach (var part in parts[1..^1])
        {
            var place = text.IndexOf(part, end, StringComparison.Ordinal);
            if (place < 0) return false;
            end = place + part.Length;
        }

        return text.Length - parts[^1].Length >= end && text.EndsWith(parts[^1], StringComparison.Ordinal);
    }

    /// <summary>Parts that only one of them has become "~", and so do differing words of otherwise equal parts.</summary>
    private static string Common(string text, string other)
    {
        if (text == other || Fits(text, other)) return text;
        var (parts, others) = (text.Split(Separator), other.Split(Separator));
        if (parts.Length == others.Length) return string.Join(Separator, parts.Zip(others, CommonWords));

        var kept = parts.Select(part => others.Any(each => Fits(part, each)) ? part : Anything).ToList();
        for (var i = kept.Count - 1; i > 0; i--)
        {
            if (kept[i] == Anything && kept[i - 1] == Anything) kept.RemoveAt(i);
        }

        return kept.Contains(Anything) ? string.Join(Separator, kept).Replace(Separator + Anything, Anything, StringComparison.Ordinal)
            : string.Join(Separator, kept) + Anything;
    }

    private static string CommonWords(string part, string other)
    {
        var (words, others) = (Word().Matches(part), Word().Matches(other));
        if (words.Count != others.Count) return CommonEnds(words, others);
        var common = words.Zip(others, (word, again) => word.Value == again.Value ? word.Value : Anything);
        return Repeated().Replace(string.Concat(common), Anything);
    }

    private static string CommonEnds(MatchCollection words, MatchCollection others)
    {
        var shorter = Math.Min(words.Count, others.Count);
        var (first, last) = (0, 0);
        while (first < shorter && words[first].Value == others[first].Value) first++;
        while (last < shorter - first && words[^(last + 1)].Value == others[^(last + 1)].Value) last++;
        return $"{string.Concat(words.Take(first))}{Anything}{string.Concat(words.TakeLast(last))}";
    }

    /// <summary>Numbers keep their sign and fraction, so that two of them in a row of places are told apart.</summary>
    [GeneratedRegex(@"(?<= )-?\p{N}+\.?\p{N}*\b|[\p{L}\p{N}_]+|.", RegexOptions.Singleline)]
    private static partial Regex Word();

    [GeneratedRegex("~[~ ]*~")]
    private static partial Regex Repeated();
}
