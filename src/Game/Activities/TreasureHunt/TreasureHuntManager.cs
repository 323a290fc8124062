using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The treasure hunt.</summary>
public sealed class TreasureHuntManager : PendingKitActivity<TreasureHuntManager>
{
    [Pending("treasure hunt")]
    public void LoadDataFromServer()
    {
    }

    [Pending("treasure hunt")]
    public bool IsTreasureHuntKit(Kit kit) => false;

    [Pending("treasure hunt")]
    public bool IsUnlockAll() => false;

    [Pending("treasure hunt")]
    public Action<RemoteCallBackState, TreasureHuntBuyCasePropResData?>? BuyCasePropResDataAction;

    [Pending("treasure hunt")]
    public Action? UpdateGoodsNum;

    [Pending("treasure hunt")]
    public void RequestBuyCasePropData(int caseGoodsId, int count, bool isRetry) { }
}
