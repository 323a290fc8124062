using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>A player in the first hour of the workshop.</summary>
public abstract class WorkShopTest : ActivityTest
{
    /// <summary>From the press on a ticket to the first cards.</summary>
    protected const float SecondsUntilTheRoad = 8;

    protected WorkShopTest()
    {
        Player.FirstWorldLevelCompleteCount = 35;
        StartRound(ActivityOpenStateType.WorkShop);
    }

    protected static WorkShopManager Workshop => WorkShopManager.Instance;

    protected void Open()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.WorkShop, true);
        Hub.OpenOverallActivityUI(OverallActivityType.WorkShop);
        Settle(2);
    }
}
