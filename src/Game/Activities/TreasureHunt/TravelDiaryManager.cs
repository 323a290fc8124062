using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The travel diary.</summary>
public sealed class TravelDiaryManager : PendingKitActivity<TravelDiaryManager>
{
    [Pending("travel diary")]
    public void LoadDataFromServer()
    {
    }

    [Pending("travel diary")]
    public bool IsActived() => false;

    [Pending("travel diary")]
    public void ExitBattlePanel()
    {
    }

    [Pending("travel diary")]
    public void HandleTaskSystemReportDataSuccess(TraveFinishEventData data)
    {
    }
}
