using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Arena;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>
/// What purchases and gift packs ask of features that are not built yet. A real member of the same name takes over by itself;
/// delete its line here then.
/// </summary>
internal static class PendingProductOwners
{
    extension(ArenaManager arena)
    {
        [Pending("arena")]
        public int GetEverySeasonFirstStepWinTimes() => 0;

        [Pending("arena")]
        public void ResetEverySeasonFirstStepWinTimes(int seasonId) => Skip();

        /// <summary>0 while the arena's data is not loaded.</summary>
        [Pending("arena")]
        public int GetSeasonId() => 0;

        [Pending("arena")]
        public void SetArenaShopWeeklyHasBuyCountById(int id, int count) => Skip();

        [Pending("arena")]
        public void SetArenaShopWeeklyHasBuyTotalCountById(int id, int count) => Skip();
    }

    [Pending("treasure hunt")]
    public static bool IsHuntProduct(this TreasureHuntManager hunt, string productId) => false;

    private static void Skip([System.Runtime.CompilerServices.CallerMemberName] string member = "") =>
        U2Utils.DebugLog("No feature takes ", member);
}
