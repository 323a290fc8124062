using System.Globalization;
using System.Text.RegularExpressions;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Pages that say how far the player is: "Score: 600/1,500".</summary>
public sealed partial class CountTextTests
{
    /// <summary>On which a veteran has begun something, but not finished it.</summary>
    private const string Contests = """
        ArenaPanel ArenaResultPanel ArenaBattleResultRewardPanel ArenaSuccessTipPanel ArenaStoreBuyConfirmDialogPanel
        ActivityChallengePanel AdventureStorePanel ChallengeStarTaskPanel ClimbTowerAroundWorldChallengePanel MysteryPanel
        ClimbTowerDiversifiedChallengePanel FastFuriousChallengePanel FlourishChangAnChallengePanel TroyChallengePanel
        THCharacterChoicePanel TravelDiaryTaskRewardPanel TowerSelectPanel TowerMainPanel RankListPanel
        """;

    private const string Collections = """
        AchievementPanel AllBuildsPanel CharactorsPanel CharacterDetailsPanel CharacterUnlockSecondDialog DailyTaskPanel
        DailyGachaDetailsPanel DailyTimeGachaPickPanel DecorateListPanel GachaDetailsPanel GachaMakeWishPanel InvitePanel KitCategoryPanel
        KitInfoPanel KitUI MainUI MyWorld OtherPlayerWorldPanel PetHomeBattleTaskPanel PetHomeLevelExchange PetListPanel
        SecondWorldCityChoicePanel SecondWorldPanel TreasureBoxRewardPanel TurnTablePanel WelfareFortunePanel WelfareWorkShopPanel
        """;

    [Theory]
    [InlineData(Contests)]
    [InlineData(Collections)]
    public void NoCountIsAboveItsWhole(string panels)
    {
        using var game = new TestGame(PlayerStage.Veteran);
        List<string> faults = [];
        foreach (var name in panels.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            UIManager.Instance.HideAllUI();
            game.Open(Enum.Parse<GameState>(name));
            game.App.Run(1);
            var counts = game.App.World.FindComponents<Text>().Where(text => text.IsRunning)
                .SelectMany(text => Count().Matches(text.Text).Select(count => (text.Text, Done: Number(count, 1), All: Number(count, 2))))
                .ToList();
            if (counts.Count == 0) faults.Add($"{name} tells no count.");
            faults.AddRange(counts.Where(count => count.Done > count.All).Select(count => $"{name}: {count.Text}"));
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static int Number(Match count, int group) =>
        int.Parse(count.Groups[group].Value, NumberStyles.Number, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"(\d[\d,]*)/(\d[\d,]*)")]
    private static partial Regex Count();
}
