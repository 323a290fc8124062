using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>Decides what a finished level earns, and records it.</summary>
    internal sealed class LevelFinish(PuzzleManager play)
    {
        private static PlayerDataManager Player => PlayerDataManager.Instance;

        private static SecondWorldManager World => SecondWorldManager.Instance;

        private PuzzleName Level => play.currentLevel;

        private bool IsInSecondWorld => play.PuzzlePlayMode == PuzzlePlayMode.SecondWorld;

        private bool IsActivityLevel => IsInSecondWorld && World.GetIsActivityPuzzle();

        private bool IsStarChallenge => play.EnterLevelType == PuzzleLevelEnterType.ChallengeStar;

        private bool IsWishTree => Player.GetLevelType(Level) == (int)LevelType.WishTree;

        /// <summary>How much a first finish adds to the count of completed levels.</summary>
        private int Completions
        {
            get
            {
                if (IsWishTree || World.GetIsLevelBelongSecondWorld(Level) || IsActivityLevel || IsStarChallenge) return 0;
                return CompletionsOf(Level);
            }
        }

        /// <summary>How much the first finish of a city's or a kit's level adds to the count of completed levels.</summary>
        public static int CompletionsOf(PuzzleName level) =>
            Player.GetPuzzleCityByLevelName(level) != City.None && Player.GetLevelType(level) == (int)LevelType.SmallKit ? 2 : 1;

        /// <summary>Sets the level's finish flag; for a first finish, after the record of what it earns.</summary>
        public void MarkFinished()
        {
            var isFirst = !Player.GetFinishStatus(Level) && play.PuzzlePlayMode == PuzzlePlayMode.Normal;
            if (isFirst) InterruptedFinish.Begin(Level, LevelCoins.For(play.pieceNum), Completions);
            Player.SetFinishStatus(Level, true);
        }

        public void Run()
        {
            if (play.PuzzlePlayMode == PuzzlePlayMode.Combos)
            {
                play.Loading.StopListening();
                play.ExitBattle();
                return;
            }

            play.Reports.Finish();
            DailyTaskDataModule.Instance.Count(DailyTaskType.CompleteModels);
            play.currentDirect = Direction.Direction_Front;
            if (play.Route.IsTimed) FinishStairLevel();
            else FinishOrdinaryLevel();
        }

        /// <summary>Does no harm when it runs twice.</summary>
        public static void RecordCityAndKit(PuzzleName level, bool isForAchievement)
        {
            Player.RefreshCityFinishStatus(level);
            Player.SyncCompleteLevelCoinKitInfo(level);
            if (isForAchievement) AchievementDataManager.Instance.AddCityAchievementLevel(level);

            var city = Player.GetPuzzleCityByLevelName(level);
            if (Player.IsCityUnLockAll(city))
            {
                Player.AddCityCompleteCount(1, (int)city);
                MysteryManager.Instance.ChangeMysteryLevelUnlockStatus();
                ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.asset_city);
            }

            if (Player.IsCityAllLevelFinished(city)) Player.AddCityAllLevelCompleteCount(1, (int)city, false);
            Player.UpdateKitCompleteCount();
        }

        private void FinishStairLevel()
        {
            play.RefreshPuzzleFinish();
            play.Route.Finish(Level);
            if (play.Route.IsTower) play.Progress.Tower.OnFinish();
        }

        private void FinishOrdinaryLevel()
        {
            if (IsWishTree) play.Reports.WishTree(ActivityAction.ActivityAction_Success);
            play.isFinishPuzzle = true;
            play.isLevelFinishedBefore = play.isUseAutoFinishProps ? play.isAutoFinishLevelFinishedBefore : Player.GetFinishStatus(Level);
            play.IsNeedReward = !play.isLevelFinishedBefore;
            play.initCoinNum = play.IsNeedReward ? LevelCoins.For(play.pieceNum) : 0;
            var belongsToSecondWorld = World.GetIsLevelBelongSecondWorld(Level);
            if (!IsInSecondWorld && !IsStarChallenge) MarkFinished();
            if (play.IsNeedReward && !IsWishTree && !belongsToSecondWorld) CountFirstCompletion();
            if (!World.isAutoOperate && !belongsToSecondWorld)
            {
                new FinishTaskReport(Level, play.isLevelFinishedBefore, isForServer: !IsActivityLevel && !IsStarChallenge).Send();
            }

            // The victory has to be on the disk when the pieces are gone.
            if (IsStarChallenge) ChallengeStarManager.Instance.NoteVictory();
            play.Shields.Clear();
            play.ClearProgress();
            play.RefreshPuzzleFinish();
            var isInWorld2City = !IsActivityLevel && World.GetFinishStatus(Level);
            RecordCityAndKit(Level, isForAchievement: IsInSecondWorld ? isInWorld2City : !IsStarChallenge);
            if (!IsStarChallenge && Player.GetPuzzleCityByLevelName(Level) != City.None) StairEvent.OnCityLevelFinished();
            InterruptedFinish.End();
            PushGiftManager.Instance.AddSkyDropSuperGiftFinishModelCount();
            play.isUseAutoFinishProps = false;
        }

        private void CountFirstCompletion()
        {
            if (Completions > 0) Player.AddLevelCompleteCount(Completions);
            ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.asset_model);
            var isTower = IsActivityLevel && World.GetCurActivityType() == SecondWorldActivityType.Tower;
            if (!isTower) CurrencyVerificationManager.Instance.RequestUserCompletePercentSync(false);
        }
    }
}
