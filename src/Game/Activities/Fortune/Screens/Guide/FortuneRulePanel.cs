/*
 * Builds two numbered rule lists and the table of chances from localized texts. Refresh does all
 * of it, at the start and again on each change of language, since the texts are put together here
 * and not looked up when drawn.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The rules of the tower, with the chances on the floors without a bomb.</summary>
public sealed class FortuneRulePanel : Component
{
    public RuleList RideRules = null!;
    public RuleList RewardRules = null!;
    public FortuneChanceRow Chances = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    protected override void OnStart()
    {
        Refresh();
        this.Listen(LanguageManager.LanguageChanged, Refresh);
    }

    /// <summary>
    /// Numbers the rules from first upwards. The ride rules take 1 to 4, so the reward rules start
    /// at 5 and run to 7; a rule added to the ride list means moving that 5.
    /// </summary>
    private static string Lines(int first, params string[] rules) => string.Join('\n', rules.Select((rule, i) => $"{first + i}. {rule}"));

    private void Refresh()
    {
        var (tower, coins) = (FortuneTexts.TowerName, Texts.Get(TextId.FortuneLuckyCoins));
        var ride = Lines(
            1, Texts.Get(TextId.FortuneRuleFloors, tower, FortuneTowerData.MAX_FLOOR), Texts.Get(TextId.FortuneRuleCards),
            Texts.Get(TextId.FortuneRuleBomb, coins), Texts.Get(TextId.FortuneRuleSafe));
        RideRules.Show($"{Tower.GetPosterTime()}\n{ride}");
        RewardRules.Show(Lines(
            5, Texts.Get(TextId.FortuneRuleTrade), Texts.Get(TextId.FortuneRulePieces, FortuneTexts.Character(CharacterForm.None)),
            Texts.Get(TextId.WorkshopRuleLeftovers)));
        Chances.ShowSafeFloors();
    }

    private void OnCloseClick() => UIManager.Instance.HideUI(GameState.FortuneActivityRulePanel);
}
