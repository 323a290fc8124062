using System.Globalization;
using System.Text.RegularExpressions;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Packs whose pages tell what is in them: "×2, ×8, ×3". A new one is a line here.</summary>
public sealed partial class PackContentTests
{
    /// <summary>The activities' pages, the days after which they are open, and what opens the pack there.</summary>
    private static readonly Dictionary<string, (int Days, string Page, string Offer)> packs = new()
    {
        ["climb"] = (0, "open ClimbTowerDiversifiedChallengePanel", "click PackBtn"),
        ["world tour"] = (19, "open ClimbTowerAroundWorldChallengePanel", "click PackBtn"),
        ["dinosaurs"] = (31, "open FastFuriousChallengePanel", "click PackBtn"),
        ["puzzle models"] = (19, "option OpenPuzzleModels", "click SpeedUpPackageBtn"),
        ["workshop"] = (19, "option OpenWorkshop; wait 2; option OpenWorkshop", "click PackBtn"),
        ["treasure hunt"] = (14, "option OpenTreasureHunt; wait 2; option OpenTreasureHunt", "click ComeOnGiftBtn"),
        ["championships"] = (0, "option OpenChampionships", "click PackBtn"),
        ["star challenge"] = (0, "option OpenStarChallenge", "click BagBtn"),
        ["value pack"] = (0, "option OpenStarChallenge", "open ValueGiftPanel"),
    };

    public static TheoryData<string> Packs => [.. packs.Keys];

    [Theory]
    [MemberData(nameof(Packs))]
    public void ItGivesWhatItsPageTells(string name)
    {
        var (days, path, offer) = packs[name];
        using var game = new TestGame(PlayerStage.Rich);
        game.Play($"option DaysAhead {days}; {GameScripts.Greetings}; {path}; {GameScripts.Greetings}; try ConfirmBtn");
        game.Play($"{offer}; wait 1");
        var page = UIManager.Instance.GetObjByGameState(UIManager.Instance.OpenStates[^1])!;
        var told = page.GetAllBelow<Text>().SelectMany(text => Times().Matches(text.Text)).Select(count => NumberIn(count.Groups[1]));
        var contents = told.ToList();
        var before = Count();
        game.Play("click BuyBtn; try PaymentSheet/ConfirmBtn; wait 1; try YesBtnObj; wait 2");
        var gained = Count().Select(thing => thing.Value - before.GetValueOrDefault(thing.Key)).Where(gain => gain > 0).ToList();

        Assert.NotEmpty(contents);
        var all = string.Join(", ", gained);
        Assert.All(contents, count => Assert.True(gained.Remove(count), $"×{count} is told, and the player gains {all}."));
    }

    /// <summary>How many the player has of each thing.</summary>
    private static Dictionary<string, int> Count() => new(
        from word in Belongings.List()
        from count in Counts().Matches(word)
        select KeyValuePair.Create($"{word.Split(':')[0].Split('=')[0]} {count.Groups[1]}", NumberIn(count.Groups[2])));

    private static int NumberIn(Group digits) => int.Parse(digits.Value, NumberStyles.Number, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"×(\d[\d,]*)")]
    private static partial Regex Times();

    [GeneratedRegex(@"(\w+)=(\d+)")]
    private static partial Regex Counts();
}
