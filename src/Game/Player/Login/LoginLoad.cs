/*
 * Rebuilds the game's state for the account whose save has just arrived. LoadDataFromCloud, which
 * PlayerStartUp hooks to the user data's load event, runs four groups of steps in a fixed order:
 * progress, collections, features and server requests. LoadProgress has to come first, because it
 * clears the previous account's state and fills the player that later steps read.
 * InitDataFinishEnterGame is the second half, meant for after the server's reply; it greets and
 * raises the refresh event again with the final data.
 */
using System.Runtime.CompilerServices;
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.SignIn;
using Brenvale.Game.Ads;
using Brenvale.Game.Arena;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Player;

/// <summary>
/// Loads the player and every feature from the account's save, then syncs with the server. It runs again whenever
/// the account changes. A step that fails is logged and the others go on.
/// </summary>
public static class LoginLoad
{
    extension(PlayerDataManager player)
    {
        public bool GetInitDataStatus() => player.IsInitSuccessData;

        public void LoadDataFromCloud(bool isLoaded)
        {
            LoadProgress(player);
            LoadCollections(player);
            LoadFeatures(player);
            AskServer(player);
            Try(() => PopupWindowManager.Instance.GreetOn(UIManager.Instance.MainPage));
            Try(() => player.ReportInfoInitSuccess());
            Try(() => player.TryUpdateLastVersionIconBgNum());
            Try(() => player.CheckClimbTowerReport());
            Try(() => player.CheckCoinOrLotteryPuzzleReport());
            Try(() => DeleteResourceManager.Instance.Init());
            // Stands outside Try, so the flag is set even when steps before it were logged as
            // failed. NewDayLoad does nothing until it is true, and the two steps below already
            // run with it set.
            player.IsInitSuccessData = true;
            Try(() => ChampionshipsManager.Instance.HandleOnCloudDataComplete());
            Try(() => AdsMgr.Instance.AfterCloudDataLoaded());
        }

        /// <summary>Reads tickets, goods, level flags and city locks from the save, and lists the finished levels.</summary>
        public List<PuzzleName> InitAiriTckets()
        {
            player.LoadTickets();
            player.LoadAttributionDay();
            player.LoadStoredGoods();
            // Must be read before the next line sets the same key; the other way round, no login
            // would count as the first.
            player.IsFirstLogin = PlayerKeys.HasLoggedIn.Value == 0;
            PlayerKeys.HasLoggedIn.IsSet = true;
            // LoadProgress passes this list on to the achievements, so the level flags have to be
            // loaded before them.
            var finished = player.LoadLevelFlags();
            (player.IsNewUser, player.IsRemovePhotoUser) = (PlayerKeys.IsNewUser.Value, false);
            player.LoadCityLocks();
            return finished;
        }

        /// <summary>Asks the server what the player owns; its reply ends the login load.</summary>
        public void SynServerData() => CurrencyVerificationManager.Instance.SynGoodsDataToServer();

        /// <summary>The end of the login load, once the server's state has been applied.</summary>
        public void InitDataFinishEnterGame()
        {
            // Tells listeners about goods and loaded data before the reports and the greeting
            // below.
            Try(() => player.RefreshOnLoadedData());
            Try(() => ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.none));
            Try(() => ThinkingMgr.Instance.ReportBundleName());
            Try(() => player.Activation.ReportLogin());
            Try(() => SecondWorldManager.Instance.Init());
            Try(() => PopupWindowManager.Instance.GreetOn(UIManager.Instance.MainPage));
            // Set before DataRefreshed is raised, so that a listener asking GetInitDataStatus gets
            // true.
            player.IsInitSuccessData = true;
            Try(() => PlayerDataManager.DataRefreshed.Raise());
            // The completion counts are taken last, after SecondWorldManager has been initialised
            // above.
            Try(() => player.UpdateFirstWorldLevelFinishCount());
            Try(() => player.UpdateSecondWorldLevelFinishCount());
            Try(() => player.UpdateKitCompleteCount());
        }

        public void RefreshOnLoadedData()
        {
            // Both currencies are announced without checking for a change, because a new account
            // may have replaced the amounts that are on display.
            player.GoodsChanged.Raise(GoodsType.Diamond);
            player.GoodsChanged.Raise(GoodsType.Coin);
            player.DataLoaded.Raise();
        }

        /// <summary>The number of the release channel on the game server.</summary>
        public int GetChannelID() => CNChannelTools.Instance.IsHuaWeiOverSeas() ? 6 : CNChannelTools.Instance.IsHardCodeChannel() ? 5 : 1;

        public void SetChannelID() => PlayerKeys.Channel.Value = player.GetChannelID();
    }

    /// <summary>
    /// Runs one step and keeps its failure from stopping the load. The name is filled in with the
    /// source text of the argument, so a failure in the kit step is logged as "() =&gt;
    /// player.SyncKitData()". When the log is set to throw errors, the filter doesn't match and the
    /// exception leaves the load, so the steps after it don't run.
    /// </summary>
    internal static void Try(Action step, [CallerArgumentExpression(nameof(step))] string name = "")
    {
        try
        {
            step();
        }
        catch (Exception error) when (!App.Current.Log.ThrowsErrors)
        {
            Log.Error($"The login load failed at {name}: {error}");
        }
    }

    private static void LoadProgress(PlayerDataManager player)
    {
        // Starts empty, so that the achievements still get a list when InitAiriTckets fails.
        List<PuzzleName> finished = [];
        Try(() => CurrencyVerificationManager.Instance.EndQuestions());
        Try(() => UserDataManager.Instance.SwitchAccount());
        // Has to precede InitAiriTckets, which loads goods, level flags and city locks; run later,
        // it would wipe the new account's values.
        Try(() => ForgetLastAccount(player));
        Try(() => GrantChanges.Recover());
        Try(() => LaunchReports.ReportLaunch());
        Try(() => TimeManager.Instance?.SynchronizationServerTimeImmediately());
        Try(() => GameReleaseManager.Instance.SaveGameVerData());
        Try(() => finished = player.InitAiriTckets());
        // Follows InitAiriTckets because that step copies the stored new-user mark to the player,
        // and this one then clears the stored mark.
        Try(() => NoteNewUser(player));
        Try(() => VipDataManager.Instance.ResetDataFromServer());
        Try(() => player.SetMonthCardOrVipSubscriptionVal());
        Try(() => player.SyncIsReturnPlayerData());
        Try(() => AchievementDataManager.Instance.LoadDataFromServer(finished));
        Try(() => player.GetNextLockCity());
        Try(() => player.IsFirstTimeEnterUnlockAnimation = PlayerKeys.FirstUnlockAnimation.Value);
        Try(() => player.RenewFullAccess());
        Try(() => player.ResetLevelDataByVip());
        Try(() => player.SyncKitData());
    }

    private static void LoadCollections(PlayerDataManager player)
    {
        Try(() => CharacterDataManager.Instance.InitFormServer());
        Try(() => player.SyncActivityData());
        Try(() => ArenaManager.Instance.RequestBattleAreaState());
        Try(() => MessageCenterManager.Instance.Request());
        Try(() => LimitedPurchaseManager.Instance.InitLocalData());
        Try(() => LimitedPurchaseDiversifiedManager.Instance.InitLocalData());
        Try(() => PushGiftManager.Instance.ResetDataFromServer());
        Try(() => AntiCheatingManager.Instance.ResetDataFromServer());
        Try(() => GiftManager.Instance.LoadDataFromServer());
        // Uses the goods that LoadProgress has loaded. Each type has its own Try, so a failed
        // check doesn't skip the other types.
        foreach (var (type, count) in player.GoodsItems) Try(() => AntiCheatingManager.Instance.CheckIsCheating(type, count));
        Try(() => player.SyncCoinKitInfo());
    }

    private static void LoadFeatures(PlayerDataManager player)
    {
        Try(() => RankListManager.Instance.LoadData());
        Try(() => RankListManagerAroundWorld.Instance.LoadData());
        Try(() => RankListPuzzleModelManager.Instance.LoadData());
        Try(() => MyWorldManager.Instance.LoadData());
        Try(() => PlayerHeadManager.Instance.ResetDataFromServer());
        Try(() => DailyTaskManager.Instance.LoadDataFromServer());
        Try(() => SevenSignManager.Instance.LoadDataFromServer());
        Try(() => SaleGiftManager.Instance.LoadDataFromServer());
        Try(() => PlayerWorldManager.Instance.InitDataFromServer());
        Try(() => player.RecentRecordKitData.InitData());
        Try(() => PlayerDataManager.DataRefreshed.Raise());
        Try(() => PlayerPurchaseData.Instance.SavePaySumUSDValue());
        if (CNChannelTools.Instance.IsPhoneLoginChannel()) Try(() => LoginManager.Instance.ResetDataFromServer());
        Try(() => GuideMgr.Instance.ResetDataFromServer());
        Try(() => DailyTaskDataModule.Instance.Refresh());
        Try(() => DailyTaskController.Instance.SyncServerTime());
        Try(() => SignManager.Instance.ResetDataFromServer());
        Try(() => WelfareManager.Instance?.ResetDataFromServer());
        Try(() => PlayerHierarchyHelper.TryFirstChangePlayerHierarchy());
        Try(() => TurnTableManager.Instance.ResetDataFromServer());
        Try(() => InnerRecommendManager.Instance.ShowOpenScreen());
    }

    private static void AskServer(PlayerDataManager player)
    {
        Try(() => CurrencyVerificationManager.Instance.Init());
        Try(() => player.SetChannelID());
        // Also stores the number of finished levels, because MathfProgressData saves it while
        // counting the total. The level flags must therefore be loaded by now.
        Try(() => player.SetLevelAllCount());
        Try(() => CommonConfigManager.Instance.InitFromServer());
        Try(() => AdUserManager.Instance.Init());
        Try(() => StoreManager.Instance.Init());
        Try(() => StoreManager.Instance.LoadLimitedRemoveAdDataFromServer());

        // Where minors' limits apply, their check starts the sync once it has passed.
        var channel = CNChannelTools.Instance;
        // Syncs at once on a channel without the anti-addiction check, and on a hard-code channel
        // even if it has that check. With the check and no hard-code channel, nothing is sent from
        // here.
        if (!channel.IsAntiAddictionChannel() || channel.IsHardCodeChannel()) Try(() => player.SynServerData());
    }

    /// <summary>
    /// Empties what the player object still holds from the account before, since the same object
    /// serves the next one. Entries left in the maps would otherwise remain wherever the new save
    /// has no value of its own. The completion counts go to -1, which can't be mistaken for a real
    /// count such as 0.
    /// </summary>
    private static void ForgetLastAccount(PlayerDataManager player)
    {
        player.ClearGoods();
        player.OnEnterNotComplete.Clear();
        // While the map is empty, GetIsUnlockLevelAndCity takes a city as not locked;
        // LoadCityLocks runs later in the same group.
        player.CityLockState_map.Clear();
        player.IsReturnPlayer = false;
        (player.FirstWorldLevelCompleteCount, player.SecondWorldLevelCompleteCount) = (-1, -1);
    }

    private static void NoteNewUser(PlayerDataManager player)
    {
        // Only ever turns the permission on; an account that isn't new leaves it as it was.
        if (player.IsNewUser && CNChannelTools.Instance.IsCnChannel()) ChannelActivation.MayReportNewUser.Value = true;
        // Cleared on every channel, so the next load doesn't see a new user again. The player's
        // own IsNewUser keeps its value for this session.
        PlayerKeys.IsNewUser.Value = false;
    }
}
