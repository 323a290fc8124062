/*
 * Joins four texts with line breaks as the panel starts, and takes both prices from
 * TurnTableManager, so that the rules name the amounts the wheel itself uses.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The rules of the lucky wheel.</summary>
public sealed class TurnTableRulePanel : Component
{
    public RuleList Rules = null!;

    protected override void OnStart() => Rules.Show(string.Join(
        '\n', Texts.Get(TextId.WheelRuleFree), Texts.Get(TextId.WheelRulePrice, TurnTableManager.FirstPrice),
        Texts.Get(TextId.WheelRuleAll, TurnTableManager.BuyAllPrice), Texts.Get(TextId.WheelRuleDay)));

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.TurnTableRulePanel);
}
