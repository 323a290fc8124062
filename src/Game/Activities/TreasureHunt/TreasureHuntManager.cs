using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The treasure hunt.</summary>
public sealed class TreasureHuntManager : PendingKitActivity<TreasureHuntManager>
{
    [Pending("treasure hunt")]
    public void LoadDataFromServer()
    {
    }
}
