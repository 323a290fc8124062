using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>The journey over the dice board.</summary>
public sealed class AdventureManager : PendingKitActivity<AdventureManager>
{
    [Pending("adventure")]
    public bool IsAdventureKit(Kit kit) => false;
}
