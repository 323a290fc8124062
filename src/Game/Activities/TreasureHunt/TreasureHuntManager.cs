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

    [Pending("treasure hunt")]
    public bool IsTreasureHuntKit(Kit kit) => false;

    [Pending("treasure hunt")]
    public bool IsUnlockAll() => false;
}
