using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Player;

/// <summary>Keeps a climb-tower level while a video or a purchase runs in it, so that it can be continued after a restart.</summary>
public static class ClimbTowerRecords
{
    private const int ReviveRequest = 1;
    private const int TipRequest = 6;
    private const int PurchaseRequest = 7;
    private const int HelpRequest = 9;
    private const int Ended = 8;

    private static readonly PuzzleLevelEnterType[] towers =
    [
        PuzzleLevelEnterType.ClimbTowerFragment, PuzzleLevelEnterType.ClimbTowerAroundWorld, PuzzleLevelEnterType.ClimbTowerDiversified,
    ];

    /// <summary>The list of the tower from which the present level was entered.</summary>
    private static StoredText CurrentList => PlayerKeys.TowerLevels(StairPlay.Current?.Route ?? PuzzleLevelEnterType.NONE);

    extension(PlayerDataManager player)
    {
        public string GetClimbTowerPuzzleProgress(PuzzleName level) => PlayerKeys.TowerProgress(level).Value;

        public float GetClimbTowerPuzzleTime(PuzzleName level) => PlayerKeys.TowerTime(level).Value;

        public float GetClimbTowerLeftTime() => Math.Max(PlayerKeys.TowerTimeLeft.Value, 0);

        /// <summary>A <see cref="WatchVideoRewardType"/>.</summary>
        public int GetClimbTowerVideoWatchType() => PlayerKeys.TowerVideoType.Value;

        public void SetClimbTowerPuzzleProgress(PuzzleName level, string progress)
        {
            PlayerKeys.TowerProgress(level).Value = progress;
            player.SaveExceptionClimbTowerPuzzleInfo(level);
        }

        public void SaveClimbTowerPuzzleTime(PuzzleName level, float time, float leftTime, int rewardType)
        {
            PlayerKeys.TowerTime(level).Value = time;
            PlayerKeys.TowerTimeLeft.Value = leftTime;
            player.SaveExceptionClimbTowerPuzzleInfo(level);
            PlayerKeys.TowerVideoType.Value = rewardType;
        }

        /// <summary>Lists the level among those of the current tower that have a record.</summary>
        public void SaveExceptionClimbTowerPuzzleInfo(PuzzleName level) =>
            CurrentList.Value = string.Join('_', IdList.Parse(CurrentList.Value).Union([(int)level]));

        public bool IsClimbTowerHaveProgress(PuzzleName level) =>
            player.GetClimbTowerPuzzleProgress(level) != "" || player.GetClimbTowerPuzzleTime(level) != 0;

        /// <summary>True when the record of a level belongs to this tower, since several towers can have the same level.</summary>
        public bool IsInterruptedIn(PuzzleLevelEnterType tower, PuzzleName level) =>
            player.IsClimbTowerHaveProgress(level) && IdList.Parse(PlayerKeys.TowerLevels(tower).Value).Contains((int)level);

        /// <summary>Finds the first level of a tower that has a record.</summary>
        public bool IsHaveClimbTowerProgress(PuzzleLevelEnterType tower, out PuzzleName level)
        {
            var listed = IdList.Parse(PlayerKeys.TowerLevels(tower).Value);
            level = (PuzzleName)listed.Find(id => player.IsClimbTowerHaveProgress((PuzzleName)id));
            return level != PuzzleName.None;
        }

        /// <summary>Forgets a level's record when its video or purchase has ended.</summary>
        public void ResetClimbTowerPuzzleProgress(PuzzleName level, int videoRewardType = 0, int leftTime = 0, bool isFromPurchase = false)
        {
            Forget(level);
            foreach (var list in towers.Select(PlayerKeys.TowerLevels))
                list.Value = string.Join('_', IdList.Parse(list.Value).Where(id => id != (int)level));
            player.ResetClimbTowerWatchVideoRewardType();

            var request = (WatchVideoRewardType)videoRewardType switch
            {
                WatchVideoRewardType.TIPS => TipRequest,
                WatchVideoRewardType.HELP_PUZZLE => HelpRequest,
                _ => PurchaseRequest,
            };
            if (isFromPurchase || request != PurchaseRequest)
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_request, request, ReportIndex() ?? 0, Ended, leftTime);
        }

        public void ResetClimbTowerWatchVideoRewardType()
        {
            PlayerKeys.TowerVideoType.Remove();
            PlayerKeys.TowerTimeLeft.Remove();
        }

        /// <summary>Forgets the records of all towers.</summary>
        public void ClearAllSaveClimbTowerPuzzleProgress()
        {
            ReportFailedPurchase();
            foreach (var list in towers.Select(PlayerKeys.TowerLevels))
            {
                foreach (var id in IdList.Parse(list.Value)) Forget((PuzzleName)id);
                list.Remove();
            }

            player.ResetClimbTowerWatchVideoRewardType();
        }

        /// <summary>Reports once a revive video that an earlier run left unfinished.</summary>
        public void CheckClimbTowerReport()
        {
            if (PlayerKeys.TowerReviveVideo.Value == 0) return;

            LaunchReports.ReportInterrupted(ReviveRequest, PlayerKeys.TowerReviveVideo.Value);
            PlayerKeys.TowerReviveVideo.Value = 0;
        }
    }

    private static void Forget(PuzzleName level)
    {
        PlayerKeys.TowerProgress(level).Remove();
        PlayerKeys.TowerTime(level).Remove();
    }

    private static void ReportFailedPurchase()
    {
        var puzzle = PuzzleManager.Instance;
        if (string.IsNullOrEmpty(puzzle.Progress.Tower.ProductId)) return;

        puzzle.Progress.Tower.ForgetPurchase();
        if (ReportIndex() is not { } index) return;

        puzzle.Progress.Tower.ReportedPurchases.Clear();
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_request, PurchaseRequest, index, Ended, 0);
    }

    /// <summary>Null when the current level was not entered from a tower.</summary>
    private static int? ReportIndex() =>
        StairPlay.Current?.Activity is CardTower tower ? tower.GetReportIndex() : null;
}
