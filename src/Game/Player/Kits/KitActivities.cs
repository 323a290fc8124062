using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Player;

/// <summary>Which activity a kit belongs to, and whether it runs.</summary>
public static class KitActivities
{
    /// <summary>The limited offer of the current release.</summary>
    internal static ILimitedPurchase? LimitedPurchase =>
        ActivityManagers.All<ILimitedPurchase>().Find(offer => offer.IsMustReleaseLimited());

    extension(PlayerDataManager player)
    {
        public bool IsKitInActivity(Kit kit, out bool isActivityGoing, out bool isEnd)
        {
            var run = kit == Kit.None ? null : RunOf(kit);
            (isActivityGoing, isEnd) = run ?? default;
            return run is not null;
        }

        /// <param name="operation">0 removes the kit, anything else adds it.</param>
        public void ChangeActivityKitList(int kitId, int operation)
        {
            if (operation == 0) player.ActivityKitList.Remove(kitId);
            else if (!player.ActivityKitList.Contains(kitId)) player.ActivityKitList.Add(kitId);
        }

        /// <summary>The kit belongs to an activity that has not started yet.</summary>
        internal bool IsKitUpcoming(Kit kit) => player.IsKitInActivity(kit, out var isGoing, out var isEnd) && !isGoing && !isEnd;
    }

    private static KitRun? RunOf(Kit kit) =>
        ActivityManagers.InOrder<IKitOwner>().Select(owner => owner.RunOf(kit)).FirstOrDefault(run => run is not null);
}
