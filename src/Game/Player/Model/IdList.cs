using System.Globalization;

namespace Brenvale.Game.Player;

/// <summary>Reads the ids that table cells and stored values join by "_".</summary>
internal static class IdList
{
    /// <summary>The ids above 0, in their order; other parts are dropped.</summary>
    public static List<int> Parse(string? text) => [.. (text ?? "").Split('_').Select(Number).Where(id => id > 0)];

    /// <summary>0 for a text that is no whole number.</summary>
    public static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
