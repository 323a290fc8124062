using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The hub of all timed activities: their managers, their open states and the events of the bar.</summary>
public sealed class OverallActivityManager : InnerSingleton<OverallActivityManager>
{
    /// <summary>So many days before its end an activity reminds the player.</summary>
    public const int CountdownDays = 3;

    private const int RetrySeconds = 15;

    private readonly Dictionary<OverallActivityType, OverAllActivityBase> activities = [];
    private readonly OpenStates openStates = new();
    private Deadline nextRetry;
    private bool isInit;

    /// <summary>The kind of the selected tab.</summary>
    public OverallActivityType CurrentActivityType;

    /// <summary>The position of the tab that the bar selects when it opens or is rebuilt.</summary>
    public int ToggleShowID;

    /// <summary>A welfare reward was claimed.</summary>
    public Signal WelfareChanged { get; } = new();

    public Signal Leaving { get; } = new();
    public Signal Refreshing { get; } = new();
    public Signal<bool> TabHeld { get; } = new();

    /// <summary>The player has closed the reminder of an activity's last days.</summary>
    public Signal ReminderClosed { get; } = new();

    /// <summary>Screens raise it to block the bar's input, and to free it again.</summary>
    public Signal<bool> InputBlocked { get; } = new();

    /// <summary>The outcome of every open-state request.</summary>
    public Signal<RemoteCallBackState> StatesAnswered { get; } = new();

    /// <summary>The kinds by the position of their tab, from 1.</summary>
    public Dictionary<int, OverallActivityType> OverallActivityTypeSortDic { get; private set; } = [];

    /// <summary>A guide runs inside the bar, which ignores tab changes and closing meanwhile.</summary>
    public bool IsGuideState { get; private set; }

    public void Init()
    {
        OverallActivityTypeSortDic = GameReleaseManager.Instance.GetOverAllActivityTypeDic();
        var managers = ActivityManagers.All<OverAllActivityBase>();
        foreach (var manager in managers.Where(each => each.Kind != OverallActivityType.None))
            RegisterOverAllActivity(manager.Kind, manager);
        foreach (var manager in managers) ActivityManagers.Guard(manager, manager.InitDataInfo);
        PopupWindowManager.Instance.Offer(GameState.CommonRewardInfoPanel, () => RoundRewards.TryShow(), false);
        if (isInit) return;

        isInit = true;
        TimeManager.OnSecondsChange.Add(_ => WatchRounds());
        if (this.ActivitiesInOrder().FirstOrDefault(each => each.WantsAttention) is { } first) CurrentActivityType = first.Kind;
    }

    /// <summary>The first registration of a kind stays.</summary>
    public void RegisterOverAllActivity(OverallActivityType kind, OverAllActivityBase manager) => activities.TryAdd(kind, manager);

    public OverAllActivityBase? GetActivity(OverallActivityType kind) => activities.GetValueOrDefault(kind);

    /// <summary>True when the activity does <b>not</b> run.</summary>
    public bool GetKitActivityIsOverAllActivated(OverallActivityType kind) => GetActivity(kind)?.IsOverAllActivated() != true;

    public OverallActivityType GetOverallActivitySortType(int position) =>
        OverallActivityTypeSortDic.GetValueOrDefault(position, OverallActivityType.None);

    /// <summary>The position of a kind's tab; 1 when it has none.</summary>
    public int GetOverallActivitySortID(OverallActivityType kind) =>
        Math.Max(OverallActivityTypeSortDic.FirstOrDefault(place => place.Value == kind).Key, 1);

    /// <summary>The tab that opens next.</summary>
    public void SetToggleChange(OverallActivityType type) => ToggleShowID = GetOverallActivitySortID(type);

    public void OpenOverallActivityUI(OverallActivityType type)
    {
        SetToggleChange(type);
        UIManager.Instance.GoTo(() => UIManager.Instance.ShowUI(GameState.OverallActivtyBar));
    }

    public OverallActivityType GetCurrActivityType() => CurrentActivityType;

    public void ExitOverallActivityPanel() => Leaving.Raise();

    public void RefreshOverallActivity() => Refreshing.Raise();

    public void ChangeIsGuideState(bool isopen)
    {
        IsGuideState = isopen;
        TabHeld.Raise(isopen);
    }

    /// <summary>Keeps the player on the open tab, whose buttons still work.</summary>
    public void HoldTab(bool isHeld) => TabHeld.Raise(isHeld);

    public string GetActPopCountdownTimeKey(OverallActivityType kind) => $"IsShowPopCountdownTimeKey_{kind}";

    /// <summary>Notes that the end reminder was shown today.</summary>
    public void SetActivityCountdownPanelShow(OverallActivityType activityType) =>
        new DailyFlag(GetActPopCountdownTimeKey(activityType)).Set();

    /// <summary>Asks the server which activities run; <see cref="StatesAnswered"/> tells the outcome.</summary>
    public void RequestActivityOpenStateData(bool isShowLoading, Action? onAnswered = null) =>
        openStates.Request(isShowLoading, outcome =>
        {
            StatesAnswered.Raise(outcome);
            onAnswered?.Invoke();
        });

    /// <summary>A round has started or ended since the last answer.</summary>
    public bool AreStatesOutdated => openStates.IsOutdated;

    /// <summary>Asks again if a round has started or ended since the last answer.</summary>
    public void RefreshOutdatedStates()
    {
        if (openStates.IsOutdated && !openStates.IsRequesting) RequestActivityOpenStateData(false);
    }

    /// <summary>The latest record of a kind; null before the first.</summary>
    public OverAllActivityOpenStateRetDataConfig? GetActivityOpenStateData(ActivityOpenStateType type) => openStates.Of(type);

    /// <summary>The <see cref="ActivityOpenStateEnum"/> that this device saw last.</summary>
    public int GetActivityLocalOpenState(ActivityOpenStateType type, int id) =>
        UserDataManager.Instance.GetInt(LocalKey(type, id), (int)ActivityOpenStateEnum.UnStarted, KeyStore.Account);

    public void SetActivityLocalOpenState(ActivityOpenStateType type, int id, int state) =>
        UserDataManager.Instance.SetInt(LocalKey(type, id), state, KeyStore.Account);

    internal void ApplyOpenStates(IEnumerable<JsonElement> records) => openStates.Apply(records);

    private static string LocalKey(ActivityOpenStateType type, int id) => $"OverallActivityOpenState_{type}_{id}";

    /// <summary>Asks for the next round as soon as one ends, so that entrances don't vanish between the two.</summary>
    private void WatchRounds()
    {
        if (!openStates.IsOutdated || !nextRetry.IsOver) return;
        nextRetry = Deadline.In(TimeSpan.FromSeconds(RetrySeconds));
        RefreshOutdatedStates();
    }
}
