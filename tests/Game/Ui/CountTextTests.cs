/*
 * Opens page after page for a veteran and looks for counts above their whole and for sentences
 * that stand twice side by side. LookThrough brings each page into its different states by
 * clicking tabs and scrolling lists, and hands it over in each state. CountTexts and RepeatedTexts
 * then read it as it stands at that moment. Faults are gathered and reported together at the end,
 * so one run names them for all pages of a group.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Pages that say how far the player is: "Score: 600/1,500". Their tabs and lists are looked through.</summary>
public sealed class CountTextTests
{
    /// <summary>On which a veteran has begun something, but not finished it.</summary>
    private const string Contests = """
        ArenaPanel ArenaResultPanel ArenaBattleResultRewardPanel ArenaSuccessTipPanel ArenaStoreBuyConfirmDialogPanel
        ActivityChallengePanel AdventureStorePanel ChallengeStarTaskPanel ClimbTowerAroundWorldChallengePanel MysteryPanel
        ClimbTowerDiversifiedChallengePanel FastFuriousChallengePanel FlourishChangAnChallengePanel TroyChallengePanel
        THCharacterChoicePanel TravelDiaryTaskRewardPanel TowerSelectPanel RankListPanel
        """;

    /// <summary>
    /// Each name must be a GameState, or Enum.Parse throws, and its page must show a count when it
    /// opens, or it is reported as a fault.
    /// </summary>
    private const string Collections = """
        AchievementPanel AllBuildsPanel CharactorsPanel CharacterDetailsPanel CharacterUnlockSecondDialog DailyTaskPanel
        DailyGachaDetailsPanel DailyTimeGachaPickPanel DecorateListPanel GachaDetailsPanel GachaMakeWishPanel InvitePanel KitCategoryPanel
        KitInfoPanel KitUI MainUI MyWorld OtherPlayerWorldPanel PetHomeBattleTaskPanel PetHomeLevelExchange PetListPanel
        SecondWorldCityChoicePanel SecondWorldPanel TreasureBoxRewardPanel WelfareFortunePanel WelfareWorkShopPanel
        """;

    private static UIManager Ui => UIManager.Instance;

    [Theory]
    [InlineData(Contests)]
    [InlineData(Collections)]
    public void NoCountIsAboveItsWholeAndNoTextStandsTwiceInARow(string panels)
    {
        using var game = new TestGame(PlayerStage.Veteran);
        List<string> faults = [];
        // A null separator splits at any white space, line breaks included.
        foreach (var name in panels.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            Ui.HideAllUI();
            game.Open(Enum.Parse<GameState>(name));
            game.App.Run(1);
            // Guards against a page that passes only because nothing was found on it, perhaps for
            // want of data.
            if (OpenPages().All(page => CountTexts.Below(page).Count == 0)) faults.Add($"{name} tells no count.");
            foreach (var page in LookThrough(game))
            {
                faults.AddRange(CountTexts.Below(page).Where(count => count.Done > count.All).Select(count => $"{name}: {count.Text}"));
                faults.AddRange(RepeatedTexts(page).Select(text => $"{name}: twice \"{text}\""));
            }
        }

        // The same page is looked at several times, so its faults are listed once each.
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    /// <summary>
    /// Builds a new list, so panels that open or close during the look do not disturb the loop over
    /// it.
    /// </summary>
    private static List<SceneObject> OpenPages() => Ui.OpenStates.ConvertAll(state => Ui.GetObjByGameState(state)!);

    /// <summary>Gives the open pages with each of their tabs, and with each part of their lists.</summary>
    private static IEnumerable<SceneObject> LookThrough(TestGame game)
    {
        const int RowsAtOnce = 4;
        // The null at the front stands for the page as it opened, before any tab is clicked.
        foreach (var tab in game.Hand.Sight.FindTouchable().Where(IsTab).Prepend(null))
        {
            if (tab is not null)
            {
                // The tabs were gathered before the first click, and an earlier one may have
                // removed or covered this one.
                if (tab.IsDestroyed || !game.Hand.Sight.CanTouch(tab)) continue;
                game.Hand.Click(tab);
                game.App.RunUntilIdle();
                game.App.Run(0.5f);
            }

            foreach (var page in OpenPages())
            {
                // The caller reads the page before the loop goes on, so this must stay lazy:
                // gathered into a list first, all entries would show the last state.
                yield return page;
                foreach (var list in page.GetAllBelow<RecyclingList>())
                {
                    // The first rows were seen with the page itself, so this starts at row 4 and
                    // goes on by 4 until the list is at its end. A list that fits is not moved.
                    for (var row = RowsAtOnce; list.Offset < list.MaxOffset; row += RowsAtOnce)
                    {
                        list.MoveTo(row);
                        game.App.Frames(2);
                        yield return page;
                    }
                }
            }
        }
    }

    private static bool IsTab(SceneObject control) =>
        control.Get<Toggle>() is { Group: not null } || control.Name.EndsWith("Tab", StringComparison.Ordinal);

    /// <summary>Sentences with which a neighbour begins, too: a name in place of a description.</summary>
    private static IEnumerable<string> RepeatedTexts(SceneObject page) =>
        from neighbours in page.GetAllBelow<Text>().Where(text => text.IsRunning).GroupBy(text => text.Owner.Parent)
        from text in neighbours
        where text.Text.Contains(' ', StringComparison.Ordinal)
            && neighbours.Any(other => other != text && other.Text.StartsWith(text.Text, StringComparison.Ordinal))
        select text.Text;
}
