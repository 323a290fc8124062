/*
 * Shows the invitation rules below the dates of the event.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Invite;

/// <summary>The rules of the invitations.</summary>
public sealed class InviteInfoPanel : Component
{
    public RuleList Rules = null!;

    public void OnClickClose() => UIManager.Instance.HideUI(GameState.InviteInfoPanel);

    protected override void OnStart()
    {
        var (manager, rules) = (InviteManager.Instance, Texts.Get(TextId.InviteRules));
        // Without an end there are no dates to show, and the text begins with an empty line.
        var dates = manager.End is null ? "" : Texts.Labelled(TextId.EventTime, Texts.Days(manager.FirstDay, manager.LastDay));
        Rules.Show($"{dates}\n{rules}");
    }
}
