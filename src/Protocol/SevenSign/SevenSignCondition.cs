using System.Globalization;

namespace Brenvale.Protocol;

/// <summary>When a task of the first days is finished.</summary>
/// <param name="Count">How often it is to be done.</param>
/// <param name="Threshold">The level or the stars that a character must have; 0 for other tasks.</param>
public readonly record struct SevenSignCondition(int Count, int Threshold)
{
    /// <summary>A text without a usable count asks for one.</summary>
    public static SevenSignCondition Parse(string? text)
    {
        var numbers = (text ?? "").Split(',').Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0);
        return numbers.ToList() is [var count, .. var rest] ? new(Math.Max(count, 1), rest.FirstOrDefault()) : new(1, 0);
    }
}
