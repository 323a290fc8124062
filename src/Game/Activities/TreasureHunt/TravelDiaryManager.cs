using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The travel diary.</summary>
public sealed class TravelDiaryManager : PendingKitActivity<TravelDiaryManager>
{
    [Pending("travel diary")]
    public void LoadDataFromServer()
    {
    }
}
