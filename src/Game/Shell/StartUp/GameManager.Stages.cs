/*
 * Starts the game's services in two fixed lists of steps, each step wrapped in Try so that one
 * failure is logged and the next step still runs. OnStart runs the first list on the one surviving
 * instance; Init runs the second once the consent question is answered. The private methods here
 * are steps of those lists or are called back by them. Since Init goes on whatever the answer was,
 * steps that send device ids or reports check isAgreedGdpr themselves.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Activities.SignIn;
using Brenvale.Game.Ads;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Game.Tower;
using static Brenvale.Game.Shell.StartStep;

namespace Brenvale.Game.Shell;

/// <summary>The two stages of the start-up. Their order matters: later steps read what earlier ones have set up.</summary>
public sealed partial class GameManager
{
    private const string BuildVersion = "200";
    private const float SecondsBeforeReport = 15;
    private bool isInitialised;

    /// <summary>
    /// The second stage: everything that waits for the player's answer to the consent question, whatever it is. It runs once,
    /// or every event would be handled twice afterwards.
    /// </summary>
    public void Init()
    {
        if (isInitialised) return;
        // Set before the steps, not after them, so a second call does nothing even if some step
        // failed or calls Init itself.
        isInitialised = true;

        // Try logs the text of its argument as the step's name, here "() => StartGameApp()", so
        // each step stays a call of its own. Where the log is set to throw errors, the exception
        // leaves Init and the remaining steps don't run.
        Try(() => StartGameApp());
        Try(() => LanguageManager.Instance.InitLanguage());
        Try(() => MissingBrowser.Init());
        Try(() => GameReleaseManager.Instance.Init());
        Try(() => SensitiveWordManager.Instance.Init());
        Try(() => ThirdPartDataManager.Instance.Init());
        Try(() => InitPoolManager());
        Try(() => PayMgr.Instance.Init());
        Try(() => UserDataManager.Instance.Init());
        Try(() => PropDataManager.Instance.Init());
        Try(() => GiftManager.Instance.Init());
        Try(() => CumulateRechargeManager.Instance.Init());
        Try(() => DailyTaskManager.Instance.Init());
        Try(() => SecretDataManager.Instance.InitLocalData());
        Try(() => PlayerDataManager.Instance.Init());
        Try(() => SceneLoadManager.Instance.Init());
        Try(() => NotchScreenManager.Instance.GetNotchInfo());
        Try(() => SafeAreaController.Instance.Inits());
        Try(() => AchievementDataManager.Instance.Init());
        Try(() => ActivityManager.Instance.Init());
        Try(() => PushGiftManager.Instance.Init());
        Try(() => AntiAddictionManager.Instance.Init());
        Try(() => RarityManager.Instance.Init());
        Try(() => GuideMgr.Instance.Init());
        Try(() => PopupWindowManager.Instance.Init());
        Try(() => LoginManager.Instance.Init());
        Try(() => CharacterLoadManager.Instance.Init());
        Try(() => DailyTaskController.Instance.Init());
        Try(() => SignManager.Instance.Init());
        Try(() => AnniversarySignManager.Instance.Init());
        Try(() => WelfareManager.Instance?.Init());
        Try(() => IconManager.Instance.Init());
        Try(() => TurnTableManager.Instance.Init());
        Try(() => PlayerHeadManager.Instance.Init());
        Try(() => DiamondConfigManager.Instance.Init());
        Try(() => MysteryManager.Instance.Init());
        Try(() => SevenSignManager.Instance.Init());
        Try(() => WatchLogins());
        Try(() => InnerRecommendManager.Instance.Init());
        Try(() => SaleGiftManager.Instance.Init());
        Try(() => TellWhoThisIs());
        Try(() => AssetProvider.Instance.InitABInfo());
        Try(() => RankListManager.Instance.Init());
        Try(() => RankListManagerAroundWorld.Instance.Init());
        Try(() => RankListPuzzleModelManager.Instance.Init());
        // Reads through UserDataManager, so it has to stay below that manager's Init.
        Try(() => ReadLevelTimeSwitch());
        Try(() => HandleVersionUpdate());
        Try(() => KeepAccountSDKDataManagerNew.Instance?.Init());
        Try(() => ReportVersion());
    }

    /// <summary>The first stage: what may run before the player has been asked for consent. It ends with the question.</summary>
    private void RunFirstStage()
    {
        // Comes first, so that whatever later steps parse or format already uses the fixed
        // culture.
        Try(() => SetDefaultCulture());
        // The handlers must be in place before a later step can lead to DataLoaded; a signal
        // raised earlier would leave the player on the loading screen.
        Try(() => RegisterEvent());
        Try(() => MessageCenterManager.Instance.Init());
        Try(() => UIManager.Instance.Init());
        Try(() => DeviceManager.Instance.Init());
        Try(() => OstrelMgr.Instance.Init());
        Try(() => SdkIntegrateManager.Initialize());
        Try(() => AdsMgr.Instance.Init());
        // Try covers the start of the routine only. What fails in a later frame is outside it.
        Try(() => StartRoutine(CloudMgr.Instance.LoadCloudData()));
        // Stays up until OnPlayerDataLoadFinish hides it.
        Try(() => UIManager.Instance.ShowUI(GameState.Loading));
    }

    private void RegisterEvent()
    {
        PlayerDataManager.Instance.DataLoaded.Add(OnPlayerDataLoadFinish);
        AchievementDataManager.Instance.CityCompleted.Add(OnCityAchieveComplete);
    }

    /// <summary>
    /// This is a single step for Try: if a line throws, the lines after it are skipped, while Init
    /// goes on with the language.
    /// </summary>
    private void StartGameApp()
    {
        // Passes each switch of state on as a switch of scene, under the state's name. It is
        // subscribed before StarUp so that a switch made during StarUp is heard too.
        GameApp.StateManager.Switching.Add(state => SceneLoadManager.Instance.SceneSwitching.Raise(state.ToString()));
        // A state that the game should be able to enter needs its instance in this list.
        GameApp.StarUp(
        [
            new SelectLevelState(), new CouplecardState(), new PuzzleLevelState(), new OtherPlayerInfoLevelState(),
            new CharacterShowState(), new ArenaBattleState(), new ChangeLevelState(), new GetCharacterState(),
            new PetHomeState(), new PetShowState(), new GetPetState(), new SmallHouseState(),
        ]);
        OneClickStitchingDataModule.Instance.Init();
    }

    /// <summary>
    /// Pools is assigned last, so it stays null if loading or copying the prefab throws.
    /// </summary>
    private void InitPoolManager()
    {
        var pools = Resources.Load<SceneObject>("prefab/Pool/PoolManager")!.Copy();
        pools.Name = "PoolManager";
        Pools = pools.Get<PoolManager>();
    }

    private void WatchLogins()
    {
        // Without an account manager there is nothing to watch, and the step ends quietly.
        if (KeepAccountSDKDataManagerNew.Instance is { } accounts) accounts.LoginStarted.Add(OnStartLogin);
    }

    /// <summary>
    /// Uses the same key and store as SetLevelTimeSwitch, but assigns the property directly so that
    /// reading doesn't write the value back.
    /// </summary>
    private void ReadLevelTimeSwitch() => LevelTimeSwitch = UserDataManager.Instance.GetBoolean(LevelTimeSwitchSign, true, KeyStore.Device);

    /// <summary>Ids of the device leave it only with the player's consent.</summary>
    private void TellWhoThisIs()
    {
        // Returning here also leaves SendAFData unscheduled, so the delayed report depends on
        // consent as well.
        if (!SdkIntegrateManager.isAgreedGdpr) return;

        var (device, attribution) = (PellixNativeUtil.Instance, InstallAttribution.Instance);
        PellixUtils.Instance.DataEvent("setAppsflyerDeviceId", attribution.GetDeviceId());
        // The IMEI is neither read nor passed on in the Oppo channel; the Android id below is set
        // in every channel.
        if (!CNChannelTools.Instance.IsOppoChannel()) attribution.SetImei(device.getIMEI());
        attribution.SetAndroidId(device.getAndroidId());
        // AfSource is read when the call comes, not now, so a source that attribution reports
        // within these 15 seconds is still sent.
        CallLater(SendAFData, SecondsBeforeReport);
    }

    private void SendAFData()
    {
        // Checked at the time of the call: if Firebase isn't initialised 15 seconds after the ids
        // were set, none of the values below are sent.
        if (!FirebaseMgr.Instance.isInitSuccess) return;

        var reporter = OstrelMgr.Instance;
        if (AfSource != "") reporter.SendAfData("af_mediasource", AfSource);
        reporter.SendAFData(PlayerDataManager.Instance.GetAfDay());
        if (PlayerDataManager.Instance.GetFirstOpen()) reporter.SendAfData("app_open", "1");
    }

    private static void ReportVersion()
    {
        // The version is part of the event's name: with "200" the event is "version_200" and its
        // value "1".
        if (SdkIntegrateManager.isAgreedGdpr) OstrelMgr.Instance.SendAfData("version_" + BuildVersion, "1");
    }
}
