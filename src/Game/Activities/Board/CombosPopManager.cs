using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Board;

/// <summary>The combo challenge as an activity.</summary>
public sealed class CombosPopManager : PendingKitActivity<CombosPopManager>
{
    /// <summary>Asks whether to load the level again.</summary>
    [Pending("combo challenge")]
    public void ShowDownLoadNetErrorDialog()
    {
    }

    [Pending("combo challenge")]
    public Action<RemoteCallBackState, CombosPopResultsSyncResData?>? OnCombosPopResultsSyncResDataAction;

    /// <summary>Sends the counts of the run, while the activity is open.</summary>
    [Pending("combo challenge")]
    public void RequestCombosPopResultsSyncResDataAction(bool isShowLoading, bool isShowNoNetAlert, Action? onNoNetwork)
    {
    }

    [Pending("combo challenge")]
    public bool IsCombosPopKit(Kit kit) => false;

    [Pending("combo challenge")]
    public bool IsAllFinished() => false;
}
