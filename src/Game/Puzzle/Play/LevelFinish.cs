using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>Records what a finished level earns. The kind of play chooses which of these steps it takes.</summary>
    internal sealed class LevelFinish(PuzzleManager play)
    {
        public PuzzleManager Play => play;

        public PuzzleName Level => play.CurrentLevel;

        private static PlayerDataManager Player => PlayerDataManager.Instance;

        public void Run() => play.Kind.Finish(this);

        /// <summary>Leaves the level at once for the next one of its run.</summary>
        public void LeaveForNext() => play.ExitBattle();

        public void Announce()
        {
            play.Reports.Finish();
            DailyTaskDataModule.Instance.Count(DailyTaskType.CompleteModels);
            play.CurrentDirect = Direction.Direction_Front;
        }

        /// <summary>The order protects from kills: what the level has earned is on the disk before its pieces are gone.</summary>
        public void Complete()
        {
            Announce();
            play.IsFinished = true;
            var isFirst = !(play.UsesAutoFinish ? play.WasFinishedBefore : Player.GetFinishStatus(Level));
            play.Reward = isFirst ? new(LevelCoins.For(play.PieceNum), IsDue: true) : LevelReward.None;
            if (!play.Kind.IsBorrowed) MarkFinished();
            if (isFirst) CountFirstCompletion();
            if (play.Kind.CountsForTasks(Level)) new FinishTaskReport(Level, isRepeat: !isFirst, isForServer: !play.Kind.IsBorrowed).Send();
            play.Kind.OnFinished(Level);
            play.Shields.Clear();
            play.Progress.Clear();
            play.ShowFinish();
            RecordCityAndKit(Level, isForAchievement: !play.Kind.IsBorrowed);
            if (play.Kind.BringsKeys && Player.GetPuzzleCityByLevelName(Level) != City.None) StairEvent.OnCityLevelFinished();
            InterruptedFinish.End();
            PushGiftManager.Instance.AddSkyDropSuperGiftFinishModelCount();
            play.UsesAutoFinish = false;
        }

        /// <summary>Sets the level's finish flag; for a first finish, after the record of what it earns.</summary>
        public void MarkFinished()
        {
            if (!Player.GetFinishStatus(Level))
                InterruptedFinish.Begin(Level, LevelCoins.For(play.PieceNum), play.Kind.CompletionsOf(Level));
            Player.SetFinishStatus(Level, true);
        }

        /// <summary>Does no harm when it runs twice.</summary>
        public static void RecordCityAndKit(PuzzleName level, bool isForAchievement)
        {
            Player.RefreshCityFinishStatus(level);
            Player.SyncCompleteLevelCoinKitInfo(level);
            if (isForAchievement) AchievementDataManager.Instance.AddCityAchievementLevel(level);

            var city = Player.GetPuzzleCityByLevelName(level);
            if (Player.IsCityUnlockAll(city))
            {
                Player.AddCityCompleteCount(1, (int)city);
                MysteryManager.Instance.ChangeMysteryLevelUnlockStatus();
                ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.asset_city);
            }

            if (Player.IsCityAllLevelFinished(city)) Player.AddCityAllLevelCompleteCount(1, (int)city, false);
            Player.UpdateKitCompleteCount();
        }

        private void CountFirstCompletion()
        {
            if (play.Kind.CompletionsOf(Level) is not (> 0 and var completions)) return;
            Player.AddLevelCompleteCount(completions);
            ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.asset_model);
            CurrencyVerificationManager.Instance.RequestUserCompletePercentSync();
        }
    }
}
