using System.Globalization;

namespace Brenvale.Game.Tower;

/// <summary>What the table says of a board's texts and prize.</summary>
/// <param name="Frame">The name of the frame that is won; empty when there is none.</param>
public sealed record RankListReward(int Title, int FrameName, IReadOnlyList<int> Rules, string Frame)
{
    private const int FramePrize = 1, TitleText = 1, FrameText = 3, RuleTexts = 4;

    /// <summary>Reads cells like "1:21;3:22;4:23_24_25_26" and "1:IconBg65". What is missing or no number is left out.</summary>
    public static RankListReward Parse(string? texts, string? prizes)
    {
        var numbers = Entries(texts).ToDictionary(entry => entry.Kind, entry => Numbers(entry.Value));
        int First(int kind) => numbers.GetValueOrDefault(kind, []).FirstOrDefault(-1);
        return new(
            First(TitleText),
            First(FrameText),
            numbers.GetValueOrDefault(RuleTexts, []),
            Entries(prizes).LastOrDefault(entry => entry.Kind == FramePrize).Value ?? "");
    }

    private static IEnumerable<(int Kind, string Value)> Entries(string? cell) =>
        from entry in (cell ?? "").Split(';')
        let parts = entry.Split(':')
        where parts.Length > 1 && int.TryParse(parts[0], CultureInfo.InvariantCulture, out _)
        group parts[1] by int.Parse(parts[0], CultureInfo.InvariantCulture) into kind
        select (kind.Key, kind.Last());

    private static List<int> Numbers(string list) =>
    [
        .. list.Split('_')
            .Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0)
            .Where(id => id > 0),
    ];
}
