using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>
/// What purchases and gift packs ask of features that are not built yet. A real member of the same name takes over by itself;
/// delete its line here then.
/// </summary>
internal static class PendingProductOwners
{
    [Pending("treasure hunt")]
    public static bool IsHuntProduct(this TreasureHuntManager hunt, string productId) => false;
}
