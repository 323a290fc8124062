using System.Globalization;
using System.Text.RegularExpressions;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Texts that say how many of how many: "Score: 600/1,500".</summary>
internal static partial class CountTexts
{
    /// <summary>They tell what the player owns of something, which may be more than is asked for.</summary>
    private static readonly string[] owned =
        ["Material/CountText", "Need/countTxt", "/Count", "Progress/CharacterScoreTextName", "/EnergyNumText", "/TicketText"];

    public static List<(string Text, int Done, int All)> Below(SceneObject page) =>
    [
        .. page.GetAllBelow<Text>().Where(text => text.IsRunning && !owned.Any(PathOf(text).EndsWith))
            .SelectMany(text => Count().Matches(text.Text).Select(count => (text.Text, NumberIn(count, 1), NumberIn(count, 2)))),
    ];

    private static string PathOf(Text text) => Sight.PathOf(text.Owner).Replace("(Clone)", "", StringComparison.Ordinal);

    private static int NumberIn(Match count, int group) =>
        int.Parse(count.Groups[group].Value, NumberStyles.Number, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"(\d[\d,]*)/(\d[\d,]*)")]
    private static partial Regex Count();
}
