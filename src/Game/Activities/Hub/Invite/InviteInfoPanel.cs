using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The rules of the invitations.</summary>
public sealed class InviteInfoPanel : Component
{
    public Text bodyText = null!;

    public void OnClickClose() => UIManager.Instance.HideUI(GameState.InviteInfoPanel);

    protected override void OnStart()
    {
        var manager = InviteManager.Instance;
        if (manager.End is null) return;

        bodyText.Text = Texts.Get(TextId.InviteRules, Texts.Date(manager.FirstDay), Texts.Date(manager.LastDay));
    }
}
