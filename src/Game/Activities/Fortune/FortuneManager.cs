using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>
/// The fortune tower: rides up twenty floors bring fragments, which are traded for the models of a kit, and pieces of a character.
/// Everything happens on the device and is kept in the player's save.
/// </summary>
public sealed partial class FortuneManager : CalendarActivity<FortuneManager>, IStagedActivity, IMailReceiver, IWelfare
{
    private readonly FortunePools pools = new();
    private readonly AccountLocal<FortuneTowerData> tower = new(() => new());
    private readonly ConfirmedDay day;
    private bool? isPlayable;

    public FortuneManager() => day = new(FortuneKeys.LastRefresh, StartDay);

    /// <summary>Tickets or second chances have changed.</summary>
    public Signal CountsChanged { get; } = new();

    /// <summary>The player has traded fragments for a model.</summary>
    public Signal LevelUnlocked { get; } = new();

    /// <summary>A ride goes on after a bomb.</summary>
    public Signal Revived { get; } = new();

    /// <summary>Diamonds for a second chance were bought and spent.</summary>
    public Signal RevivalPaid { get; } = new();

    public Signal GuideFinished { get; } = new();

    public override OverallActivityType Kind => OverallActivityType.Fortune;

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.Fortune;

    public override bool HasFinishedOverlay => false;

    public FortuneRewardHandler RewardHandler { get; } = new();

    /// <summary>The models of the chosen kit.</summary>
    public FortuneModelHandler ModelHandler => Kits[Math.Max(GetSelectAssociatedIndex(), 0)];

    public FortuneTowerData TowerData => tower.Value;

    protected override FunctionIdType? Function => FunctionIdType.Fortune;

    protected override bool RemindsOfEnd => false;

    protected override string? NextEditionSwitch => CloudDataKey.IsHaveNewFortune;

    /// <summary>False, and logged once, when a damaged row leaves the tower without prizes.</summary>
    private bool IsPlayable => isPlayable ??= CheckTables();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static bool IsPaidVip => VipDataManager.Instance.IsShowMonthTakeEffect();

    private static bool IsHardCore => CNChannelTools.Instance.IsHardCodeChannel();

    public override void InitDataInfo()
    {
        TimeManager.OnMinutesChange.Add(day.Check);
        TimeManager.OnNewDay.Add(() => day.Check(TimeManager.Now));
        AnnounceDaily(GameState.FortunePublicityPanel, AnnouncedKey, TryShowPopUp);
        FortuneHierarchyManager.Instance.Init();
    }

    /// <summary>Reads the save that has just been loaded, and settles a ride that a kill has interrupted.</summary>
    public void ResetDataFromServer()
    {
        SettleInterruptedRide();
        LoadGuide();
        day.Check(TimeManager.Now);
        if (IsEnd()) TryUnlockAvatar();
    }

    /// <summary>The server counts the player's goods from now on, so open prizes can be paid.</summary>
    public void OnPlayerDataLoadFinish()
    {
        if (!FortunePrizes.IsEmpty) FortunePrizes.Pay();
    }

    /// <summary>Whether the tower is still open is known only now. A ride in the open lift may go on.</summary>
    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        if (IsEnd()) TryUnlockAvatar();
        if (!GetIsFunctionOpen() && !UIManager.Instance.IsOpenPanel(GameState.FortuneLotteryDrawPanel))
            SettleInterruptedRide(isTowerClosed: true);
    }

    public override bool IsActivated(Kit kit = Kit.None) => base.IsActivated(kit) && IsPlayable;

    /// <summary>The player has all models, both forms of the character and its second head.</summary>
    public override bool IsFinished() =>
        Character is { } character && character.IsAllLevelUnlocked() && character.IsHeterochromiaHeadUnlocked() && IsExchangeAllKitLevel();

    /// <summary>A ride waits or can begin without diamonds, or the wheel has a free spin.</summary>
    public override bool IsShowRedPoint() =>
        IsActivated()
        && (HasOpenRide || (!IsFinished() && !IsOnlyWheelLeft() && HasFreeRide) || TurnTableManager.Instance.IsShowFreeTicketRedPoint());

    public override bool IsPrizeWaiting => false;

    /// <summary>The tower has given all that it has; only pieces of heads are missing, which the wheel gives.</summary>
    public bool IsOnlyWheelLeft() =>
        TurnTableManager.Instance.IsPlayable && IsExchangeAllKitLevel() && Character?.IsAllLevelUnlocked() == true;

    public override IReadOnlyList<string> GetDeleteKeepAccountKeyList() => FortuneKeys.Outdated();

    public override int GetActivityLanguageId() => GetActivityNameLanguageId();

    public int GetActivityNameLanguageId() => MetaData.LanguageID;

    public bool GetIsFunctionUnlock() => GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.Fortune);

    public bool GetIsFunctionOpen() => GetActivityState() == ActivityOpenStateEnum.Started;

    /// <summary>How many rides have begun.</summary>
    public int GetParticipationTimes() => FortuneKeys.Rides.Value;

    public string GetLastTime() => U2TimeUtils.TimeLeft(LeftTime());

    public string GetWelfareDataKey() => FortuneKeys.Of("FortuneWelfareRewardKey");

    public bool IsActFinished() => IsFinished();

    private bool CheckTables()
    {
        if (pools.AreComplete && Character is not null && Kits.TrueForAll(kit => kit.GetTotalModelCount() > 0)) return true;

        Log.Warning("The fortune tower stays closed, since a row of its tables is damaged.");
        return false;
    }
}
