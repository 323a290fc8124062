using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Player;

/// <summary>Gives the player, at login, the kits of the activities that they have finished.</summary>
public static class FinishedActivities
{
    extension(PlayerDataManager player)
    {
        public void SyncActivityData()
        {
            foreach (var activity in ActivityManagers.All<IStagedActivity>())
            {
                if (activity is ITicketTower tower) LoadTower(player, tower);
                else Load(player, activity);
            }
        }

        /// <summary>Unlocks the kit's levels that were not unlocked at login.</summary>
        public void SyncActivityKitData(Kit kit)
        {
            foreach (var level in player.LevelsOf(kit))
            {
                if (player.GetLevelDataById(level) is { IsUnlocked: false }) player.SetUnlockState(level, true);
            }
        }
    }

    private static void LoadTower(PlayerDataManager player, ITicketTower tower)
    {
        if (!Load(player, tower))
        {
            var bought = tower.GetKitSuiteFaultTolerantVal();
            if (bought == 0 || bought != tower.GetLevelKitId()) return;
            tower.WinAll();
        }

        tower.ClearKitSuiteFaultTolerantVal();
    }

    /// <summary>True when the player got the kit.</summary>
    private static bool Load(PlayerDataManager player, IStagedActivity activity)
    {
        activity.ResetDataFromServer();
        if (!activity.IsFinished() || !activity.IsActivated()) return false;

        player.SyncActivityKitData((Kit)activity.GetLevelKitId());
        return true;
    }
}
