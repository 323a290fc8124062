using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Board;

/// <summary>The combo challenge as an activity.</summary>
public sealed class CombosPopManager : PendingKitActivity<CombosPopManager>
{
    /// <summary>Asks whether to load the level again.</summary>
    [Pending("board and idle activities")]
    public void ShowDownLoadNetErrorDialog()
    {
    }

    [Pending("board and idle activities")]
    public Action<RemoteCallBackState, CombosPopResultsSyncResData?>? OnCombosPopResultsSyncResDataAction;

    /// <summary>Sends the counts of the run, while the activity is open.</summary>
    [Pending("board and idle activities")]
    public void RequestCombosPopResultsSyncResDataAction(bool isShowLoading, bool isShowNoNetAlert, Action? onNoNetwork)
    {
    }

    [Pending("board and idle activities")]
    public bool IsCombosPopKit(Kit kit) => false;

    [Pending("board and idle activities")]
    public bool IsAllFinished() => false;
}
