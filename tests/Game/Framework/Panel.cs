using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

/// <summary>Observes notices in both ways: with the notice and without.</summary>
public sealed class Panel : Component
{
    public List<string> Heard = [];

    private void On_RefreshDiamond(Notification notice) => Heard.Add($"{Name} {notice.data}");

    /// <summary>Leaves the board from inside its own call.</summary>
    private void On_RefreshCoin()
    {
        Heard.Add($"{Name} coin");
        NotificationMgr.Instance.RemoveObserver(this, "On_RefreshDiamond");
    }
}
