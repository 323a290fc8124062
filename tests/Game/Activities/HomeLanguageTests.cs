/*
 * Switches the language while a screen is open, notes its texts, then closes and reopens the
 * screen and compares. The newly opened screen supplies the expected texts, so no translation is
 * written here, and a text left in the old language shows as a difference.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Screens that are open when the language changes, most of them below the settings.</summary>
public sealed class HomeLanguageTests() : ActivityTest(PlayerStage.Rich)
{
    [Theory]
    [InlineData(GameState.WorldChoicePanel)]
    [InlineData(GameState.ExplorePanel)]
    [InlineData(GameState.KitCategoryPanel)]
    [InlineData(GameState.FestivalMainPanel)]
    [InlineData(GameState.ArenaPanel)]
    [InlineData(GameState.SevenSignPanel)]
    [InlineData(GameState.TowerSelectPanel)]
    [InlineData(GameState.TowerPopPanel)]
    [InlineData(GameState.RankListRulePanel)]
    public void AnOpenScreenTakesOnAnotherLanguageAsAWhole(GameState state)
    {
        // The festival page needs a running round.
        if (state == GameState.FestivalMainPanel) StartRound(ActivityOpenStateType.Festival);
        Game.Open(state);
        Settle(2);
        LanguageManager.Instance.SetLanguageType(LanguageType.ChineseSimplified);
        Settle();
        var changed = ShownTexts(state);

        Ui.HideUI(state);
        Settle();
        Game.Open(state);
        Settle(2);

        Assert.Equal(ShownTexts(state), changed);
    }

    /// <summary>
    /// Sorting makes the order of the objects irrelevant, while a missing or doubled text still
    /// counts.
    /// </summary>
    private static string[] ShownTexts(GameState state) =>
        [.. Ui.GetObjByGameState(state)!.GetAllBelow<Text>().Select(text => text.Text).Order(StringComparer.Ordinal)];
}
