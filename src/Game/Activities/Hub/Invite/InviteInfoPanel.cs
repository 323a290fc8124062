/*
 * Fills the rules with the first and last day of the invitations when the screen starts. While
 * InviteManager has no end there are no dates to name, so the rules are left as they are.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The rules of the invitations.</summary>
public sealed class InviteInfoPanel : Component
{
    public RuleList Rules = null!;

    public void OnClickClose() => UIManager.Instance.HideUI(GameState.InviteInfoPanel);

    protected override void OnStart()
    {
        var manager = InviteManager.Instance;
        if (manager.End is null) return;

        Rules.Show(Texts.Get(TextId.InviteRules, Texts.Date(manager.FirstDay), Texts.Date(manager.LastDay)));
    }
}
