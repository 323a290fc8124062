using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Brenvale.Tests.Records;

/// <summary>Stands in a record for what is too long to be told, so that a change there shows, too.</summary>
internal static partial class Checksum
{
    private const int Digits = 4;
    private static readonly ConcurrentDictionary<string, string> texts = new();

    public static string Of(string text)
    {
        var sum = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..Digits];
        texts[sum] = text;
        return sum;
    }

    /// <summary>Only the beginning of a longer text, with the checksum of the rest.</summary>
    public static string Shorten(string text, int longest) =>
        text.Length <= longest ? text : $"{text[..longest]} +{text.Length - longest} #{Of(text[longest..])}";

    /// <summary>Adds to each checksum what it stands for, if this run has seen that.</summary>
    public static string Explain(string line) => Sum().Replace(
        line, sum => texts.TryGetValue(sum.Groups[1].Value, out var text) ? $"{sum.Value} ({text})" : sum.Value);

    [GeneratedRegex(@"\+\d+ #([0-9A-F]{4})\b")]
    private static partial Regex Sum();
}
