using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Pages that say how far the player is: "Score: 600/1,500".</summary>
public sealed class CountTextTests
{
    /// <summary>On which a veteran has begun something, but not finished it.</summary>
    private const string Contests = """
        ArenaPanel ArenaResultPanel ArenaBattleResultRewardPanel ArenaSuccessTipPanel ArenaStoreBuyConfirmDialogPanel
        ActivityChallengePanel AdventureStorePanel ChallengeStarTaskPanel ClimbTowerAroundWorldChallengePanel MysteryPanel
        ClimbTowerDiversifiedChallengePanel FastFuriousChallengePanel FlourishChangAnChallengePanel TroyChallengePanel
        THCharacterChoicePanel TravelDiaryTaskRewardPanel TowerSelectPanel RankListPanel
        """;

    private const string Collections = """
        AchievementPanel AllBuildsPanel CharactorsPanel CharacterDetailsPanel CharacterUnlockSecondDialog DailyTaskPanel
        DailyGachaDetailsPanel DailyTimeGachaPickPanel DecorateListPanel GachaDetailsPanel GachaMakeWishPanel InvitePanel KitCategoryPanel
        KitInfoPanel KitUI MainUI MyWorld OtherPlayerWorldPanel PetHomeBattleTaskPanel PetHomeLevelExchange PetListPanel
        SecondWorldCityChoicePanel SecondWorldPanel TreasureBoxRewardPanel WelfareFortunePanel WelfareWorkShopPanel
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
            var counts = UIManager.Instance.UIStateList
                .SelectMany(state => CountTexts.Below(UIManager.Instance.GetObjByGameState(state)!)).ToList();
            if (counts.Count == 0) faults.Add($"{name} tells no count.");
            faults.AddRange(counts.Where(count => count.Done > count.All).Select(count => $"{name}: {count.Text}"));
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
