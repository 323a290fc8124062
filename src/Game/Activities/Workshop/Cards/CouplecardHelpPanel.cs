/*
 * Shows the rule texts as one list and holds one pause on the running round from its start until
 * it is destroyed.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The rules of the card game. The road waits while they are open.</summary>
public sealed class CouplecardHelpPanel : Component
{
    private static readonly int[] lines = [TextId.CardsRule1, TextId.CardsRule2, TextId.CardsRule3, TextId.CardsRule4];

    public RuleList Rules = null!;

    protected override void OnStart()
    {
        Rules.Show(string.Join('\n', lines.Select(line => Texts.Get(line))));
        CouplecardPanel.Current.OrNone()?.Game.PauseGame(true);
    }

    /// <summary>
    /// Pauses are counted, so this must release exactly the one taken in OnStart.
    /// </summary>
    protected override void OnDestroyed() => CouplecardPanel.Current.OrNone()?.Game.PauseGame(false);

    private void OnClickClose() => UIManager.Instance.HideUI(GameState.CouplecardHelpPanel);
}
