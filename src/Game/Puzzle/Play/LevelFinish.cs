using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>Decides what a finished level earns, and records it.</summary>
internal sealed class LevelFinish(PuzzleManager play)
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private PuzzleName Level => play.currentLevel;

    private bool IsInSecondWorld => play.PuzzlePlayMode == PuzzlePlayMode.SecondWorld;

    private bool IsActivityLevel => IsInSecondWorld && World.GetIsActivityPuzzle();

    private bool IsStarChallenge => play.enterLevelType == PuzzleLevelEnterType.ChallengeStar;

    public void Run()
    {
        if (play.PuzzlePlayMode == PuzzlePlayMode.Combos)
        {
            play.Loading.StopListening();
            play.ExitBattle();
            return;
        }

        play.Reports.Finish();
        GameApp.Event.Dispatch(LocalMessageName.CC_Data_DailyTaskDataModule_AddCompleteModels);
        play.currentDirect = Direction.Direction_Front;
        if (play.Route.IsTimed) FinishStairLevel();
        else FinishOrdinaryLevel();
    }

    private void FinishStairLevel()
    {
        play.RefreshPuzzleFinish();
        play.Route.Finish(Level);
        if (play.Route.IsTower) play.Progress.Tower.OnFinish();
    }

    private void FinishOrdinaryLevel()
    {
        var isWishTree = Player.GetLevelType(Level) == (int)LevelType.WishTree;
        if (isWishTree) play.Reports.WishTree(ActivityAction.ActivityAction_Success);
        play.isFinishPuzzle = true;
        play.isLevelFinishedBefore = play.isUseAutoFinishProps ? play.isAutoFinishLevelFinishedBefore : Player.GetFinishStatus(Level);
        play.IsNeedReward = !play.isLevelFinishedBefore;
        play.initCoinNum = play.IsNeedReward ? LevelCoins.For(play.pieceNum) : 0;
        var belongsToSecondWorld = World.GetIsLevelBelongSecondWorld(Level);
        if (play.IsNeedReward && !isWishTree && !belongsToSecondWorld) CountFirstCompletion();
        if (!IsInSecondWorld && !IsStarChallenge) Player.SetFinishStatus(Level, true);
        if (!World.isAutoOperate && !belongsToSecondWorld)
        {
            new FinishTaskReport(Level, play.isLevelFinishedBefore, isForServer: !IsActivityLevel && !IsStarChallenge).Send();
        }

        play.Shields.Clear();
        play.ClearProgress();
        play.RefreshPuzzleFinish();
        RecordCityAndKit();
        PushGiftManager.Instance.AddSkyDropSuperGiftFinishModelCount();
        play.isUseAutoFinishProps = false;
    }

    private void CountFirstCompletion()
    {
        var isSmallKitInCity = Player.GetPuzzleCityByLevelName(Level) != City.None && play.Data?.Type == (int)LevelType.SmallKit;
        if (!IsActivityLevel && !IsStarChallenge) Player.AddLevelCompleteCount(isSmallKitInCity ? 2 : 1);
        ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.asset_model);
        var isTower = IsActivityLevel && World.GetCurActivityType() == SecondWorldActivityType.Tower;
        if (!isTower) CurrencyVerificationManager.Instance.RequestUserCompletePercentSync(false);
    }

    private void RecordCityAndKit()
    {
        Player.RefreshCityFinishStatus(Level);
        Player.SyncCompleteLevelCoinKitInfo(Level);
        var isForAchievement = IsInSecondWorld ? !IsActivityLevel && World.GetFinishStatus(Level) : !IsStarChallenge;
        if (isForAchievement) AchievementDataManager.Instance.AddCityAchievementLevel(Level);

        var city = Player.GetPuzzleCityByLevelName(Level);
        if (Player.IsCityUnLockAll(city))
        {
            Player.AddCityCompleteCount(1, (int)city);
            MysteryManager.Instance.ChangeMysteryLevelUnlockStatus();
            ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.asset_city);
        }

        if (Player.IsCityAllLevelFinished(city)) Player.AddCityAllLevelCompleteCount(1, (int)city, false);
        Player.UpdateKitCompleteCount();
    }
}
