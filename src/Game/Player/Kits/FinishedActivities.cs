using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Workshop;

namespace Brenvale.Game.Player;

/// <summary>Gives the player, at login, the kits of the activities that they have finished.</summary>
public static class FinishedActivities
{
    extension(PlayerDataManager player)
    {
        public void SyncActivityData()
        {
            UpStairsActivityManager.Instance.ResetDataFromServer();
            LoadIfRunning(
                player,
                UpStairChangAnActivityManager.Instance, UpStairTroyActivityManager.Instance, ClimbTowerLostPiecesActivityManager.Instance,
                ClimbTowerFastFuriousActivityManager.Instance, ClimbTowerPuzzleModelActivityManager.Instance,
                ClimbTowerPuzzleModelDiversifiedActivityManager.Instance);
            Load(player, FortuneManager.Instance);
            LoadTower(player, ClimbTowerFragmentActivityManager.Instance);
            LoadIfRunning(player, WorkShopManager.Instance, ClimbTowerAroundWorldActivityManager.Instance);
            LoadTower(player, ClimbTowerDiversifiedActivityManager.Instance);
        }

        /// <summary>Unlocks the kit's levels that were not unlocked at login.</summary>
        public void SyncActivityKitData(Kit kit)
        {
            foreach (var level in player.LevelsOf(kit))
            {
                if (player.getLevelDataByID(level) is { isUnLock: false }) player.SetUnLockState(level, true);
            }
        }
    }

    private static void LoadIfRunning(PlayerDataManager player, params IStagedActivity[] activities)
    {
        foreach (var activity in activities.Where(activity => activity.IsActived())) Load(player, activity);
    }

    private static void LoadTower(PlayerDataManager player, ITicketTower tower)
    {
        if (!Load(player, tower))
        {
            if (tower.GetKitSuiteFaultTolerantVal() != tower.GetLevelKitId()) return;
            tower.DataFaultTolerance();
        }

        tower.ClearKitSuiteFaultTolerantVal();
    }

    /// <summary>True when the player got the kit.</summary>
    private static bool Load(PlayerDataManager player, IStagedActivity activity)
    {
        activity.ResetDataFromServer();
        if (!activity.IsFinished() || !activity.IsActived()) return false;

        player.SyncActivityKitData((Kit)activity.GetLevelKitId());
        return true;
    }
}
