/*
 * Picks a destination by the task's type and opens it. Some screens open at once, while the arena,
 * the towers and the timed activities may first need an answer or a load. For a timed activity
 * RequestOpenStates notes the type in awaited and shows the loading screen; OnOpenStates then
 * reads the type back, because the hub's signal carries only success or failure.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Arena;
using Brenvale.Game.Home;
using Brenvale.Game.Pets;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>Leads from the task panel to where a task is done. It lives on the panel, so a reply after its close is ignored.</summary>
public sealed class TaskRoutes : Component
{
    /// <summary>
    /// The longest the loading screen stays up without an answer. Its end leaves awaited set, so a
    /// late answer can still open the activity.
    /// </summary>
    private const float LongestLoading = 15;

    /// <summary>The task whose destination waits for the server.</summary>
    private DailyTaskNewType awaited;

    private static UIManager Ui => UIManager.Instance;

    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    public void GoToTask(DailyTaskNewType type)
    {
        // A new choice drops the earlier wait, so that its late answer can't lead the player to
        // the old destination.
        awaited = DailyTaskNewType.None;
        Action go = type switch
        {
            DailyTaskNewType.CompleteModels or DailyTaskNewType.Prompt or DailyTaskNewType.WatchVideoAd => GoToLevels,
            DailyTaskNewType.JoinAreanTimes or DailyTaskNewType.ArenaWinTimes or DailyTaskNewType.ArenaMaxTier => RequestArena,
            DailyTaskNewType.JoinFortune or DailyTaskNewType.JoinClimbTower or DailyTaskNewType.JoinWorkshop => () => GoToHub(type),
            DailyTaskNewType.JoinCivilizationTree => GoToTree,
            DailyTaskNewType.JoinGacha => () => GoToGacha(GameState.GachaPanel),
            DailyTaskNewType.JoinDailyGacha => () => GoToGacha(GameState.DailyGachaPanel),
            DailyTaskNewType.JoinStoreWatchAd => GoToStore,
            DailyTaskNewType.JoinExpMystery or DailyTaskNewType.JoinMystery => () => GoToMystery(MysteryPanelFromType.Level),
            DailyTaskNewType.JoinStarMystery => () => GoToMystery(MysteryPanelFromType.Star),
            DailyTaskNewType.SendPetGift => GoToPets,
            DailyTaskNewType.JoinTower => OpenTowers,
            _ => () => TryOpenActivity(type),
        };
        go();
    }

    protected override void OnCreated()
    {
        this.Listen(Hub.StatesAnswered, OnOpenStates);
    }

    protected override void OnDestroyed()
    {
        // The loading screen is a separate screen, so it is closed here if the panel goes while an
        // answer is awaited.
        if (TaskActivities.TimedActivityOf(awaited) is not null) HideLoading();
    }

    private static void LeaveHome() =>
        HomeUi.Close(GameState.DailyTaskPanel, GameState.MainUI, GameState.MyWorld, GameState.WorldChoicePanel);

    private static void GoToLevels()
    {
        LeaveHome();
        Ui.ShowUI(GameState.WorldChoicePanel);
    }

    private static void GoToTree()
    {
        Ui.ShowAchievementByEnterType(1, AchievementEnterType.CivilizationTree);
        LeaveHome();
    }

    private static void GoToGacha(GameState panel) => Ui.GoTo(panel);

    private static void GoToStore()
    {
        PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Coin);
        HomeUi.Close(GameState.DailyTaskPanel);
    }

    private static void GoToMystery(MysteryPanelFromType from) => Ui.ShowUIWithInputData(GameState.MysteryPanel, UIGroup.SECOND, from);

    /// <summary>
    /// Tries three ways in order: a locked feature is only told of, a guide that can start loads
    /// the pet home, and otherwise the first unlocked pet is shown.
    /// </summary>
    internal static void GoToPets()
    {
        if (!PetHomeManager.Instance.IsFunctionUnlock()) HomeUi.Tell(Texts.Get(TextId.TaskNotOpenYet));
        else if (GuideHelper.Instance.IsCanStartGuide(GuideIdType.PetHome)) PetHomeManager.Instance.LoadPetHomeScene(HomeJumpToScene.None);
        else if (PetDataManager.Instance.GetAllUnlockPetDatas() is [var pet, ..])
            PetShowManager.Instance.ShowPet(pet.PetId, recordsUI: false);
    }

    /// <summary>
    /// A missing or ended activity gets a toast. One that is neither activated nor ended opens
    /// nothing and the task panel stays.
    /// </summary>
    private static void GoToHub(DailyTaskNewType type)
    {
        var activity = TaskActivities.HubActivityOf(type);
        if (activity is null) HomeUi.Toast(TextId.ActivityEnded);
        else if (activity.IsActivated()) OpenHub(activity.Kind);
        else if (activity.IsEnd()) HomeUi.Toast(TextId.ActivityEnded);
    }

    private static void OpenHub(OverallActivityType tab)
    {
        Hub.OpenOverallActivityUI(tab);
        HomeUi.Close(GameState.DailyTaskPanel, GameState.MainUI, GameState.WorldChoicePanel);
    }

    private static void OpenOverExplore(GameState panel, object? data)
    {
        LeaveHome();
        Ui.ShowUI(GameState.ExplorePanel);
        Ui.ShowUIWithInputData(panel, UIGroup.FIRST, data);
    }

    private void HideLoading() => HomeUi.Close(GameState.Loading);

    /// <summary>
    /// Does nothing for a type without a timed activity. Without a record of its state the server
    /// is asked first; with one, the hub opens only if the record says Started and the activity
    /// itself is activated.
    /// </summary>
    private void TryOpenActivity(DailyTaskNewType type)
    {
        if (TaskActivities.TimedActivityOf(type) is not { } activity) return;

        if (activity.GetActivityOpenStateData() is not { } record) RequestOpenStates(type);
        else if ((ActivityOpenStateEnum)record.openState == ActivityOpenStateEnum.Started && activity.IsActivated()) OpenHub(activity.Kind);
    }

    /// <summary>
    /// A retry comes through here too and sets awaited again, since OnOpenStates has cleared it by
    /// then.
    /// </summary>
    private void RequestOpenStates(DailyTaskNewType type) => RequestDialogs.WhenOnline(() =>
    {
        awaited = type;
        Ui.ShowUI(GameState.Loading)?.Get<LoadingPanel>()?.AppearLate();
        CallLater(HideLoading, LongestLoading);
        Hub.RequestActivityOpenStateData(false);
    });

    private void OnOpenStates(RemoteCallBackState state)
    {
        // Kept in a local because the field is cleared below, while the retry still needs the
        // type.
        var type = awaited;
        if (TaskActivities.TimedActivityOf(type) is not { } activity) return;

        awaited = DailyTaskNewType.None;
        // Without this the delayed call could close the loading screen of a later request too
        // early.
        CancelCalls(HideLoading);
        HideLoading();
        if (state != RemoteCallBackState.SUCCESS) RequestDialogs.AskToRetry(TextId.GoodsPaymentFailed, () => RequestOpenStates(type));
        else if (activity.IsActivated()) OpenHub(activity.Kind);
    }

    /// <summary>
    /// Only an OPEN arena leads on to its season. In other states, except NOT_UNLOCKCITY, just the
    /// arena's state is requested and the player stays on the panel.
    /// </summary>
    private void RequestArena()
    {
        var arena = ArenaManager.Instance;
        if (arena.IsOpen() == ArenaOpenState.OPEN) arena.RequestBattleAreaGlobalData(OnArenaData);
        else if (arena.IsOpen() != ArenaOpenState.NOT_UNLOCKCITY) arena.RequestBattleAreaState();
    }

    private void OnArenaData(ArenaGloableMessageParse? season)
    {
        // Checked again because the panel can close, or the arena's state change, while the
        // request is under way.
        if (IsDestroyed || season is null || ArenaManager.Instance.IsOpen() != ArenaOpenState.OPEN) return;

        Ui.GoTo(() =>
        {
            HomeUi.Close(GameState.DailyTaskPanel);
            ArenaEntry.Enter(season);
        });
    }

    private void OpenTowers() => TowerDataManager.Instance.Load(() =>
    {
        // Loading can end after the panel was closed; the player has moved on by then, so no
        // screen is opened.
        if (!IsDestroyed) OpenOverExplore(GameState.TowerSelectPanel, null);
    });
}
