using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Activities.Workshop;

namespace Brenvale.Game.Player;

/// <summary>Gives the player, at login, the kits of the activities that they have finished.</summary>
public static class FinishedActivities
{
    extension(PlayerDataManager player)
    {
        public void SyncActivityData()
        {
            IStagedActivity[] activities =
            [
                UpStairsActivityManager.Instance, UpStairChangAnActivityManager.Instance, UpStairTroyActivityManager.Instance,
                ClimbTowerLostPiecesActivityManager.Instance, ClimbTowerFastFuriousActivityManager.Instance,
                ClimbTowerPuzzleModelActivityManager.Instance, ClimbTowerPuzzleModelDiversifiedActivityManager.Instance,
                FortuneManager.Instance, WorkShopManager.Instance, ClimbTowerAroundWorldActivityManager.Instance,
            ];
            foreach (var activity in activities) Load(player, activity);
            LoadTower(player, ClimbTowerFragmentActivityManager.Instance);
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

    private static void LoadTower(PlayerDataManager player, ITicketTower tower)
    {
        if (!Load(player, tower))
        {
            var bought = tower.GetKitSuiteFaultTolerantVal();
            if (bought == 0 || bought != tower.GetLevelKitId()) return;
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
