using System.Globalization;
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
        if (manager.End is not null) bodyText.Text = Texts.Get(TextId.InviteRules, Day(manager.FirstDay), Day(manager.LastDay));

        static string Day(DateTime day) => day.ToString("yyyy.MM.dd", CultureInfo.InvariantCulture);
    }
}
