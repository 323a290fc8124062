using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>
/// The Sky Tower, which runs in rounds, and the six attribute towers beside it. Every reply replaces what is kept of its tower.
/// </summary>
public sealed partial class TowerDataManager : CalendarActivity<TowerDataManager>
{
    public const int ID = 7;
    public const string AnnouncedKey = "IsShowTowerPopPanelTimeKey";

    private const TowerAttributeValue Sky = TowerAttributeValue.Activity;
    private const int UsualFreeTickets = 3;

    private static readonly StoredBool hasEntered = new("has_enter_activity_new_key_7", KeyStore.Account);
    private static readonly StoredInt propGuide = new("TowerShowPropKey", fallback: -1);

    private readonly AccountLocal<TowerConfigData?> towers = new();
    private readonly AccountLocal<Dictionary<TowerAttributeValue, TowerOneData>> known = new(() => []);
    private readonly AccountLocal<TowerAttributeValue> current = new();
    private readonly AccountLocal<Dictionary<TowerAttributeValue, int>> seenCoins = new(() => []);
    private readonly AccountLocal<Dictionary<GoodsType, TicketOffer>> ticketOffers = new(() => []);

    /// <summary>A level card of the tower's kit asks for the explore tab.</summary>
    public Signal ExploreWanted { get; } = new();

    /// <summary>The ways into the towers have changed: state, red point or the mark of something new.</summary>
    public Signal EntranceChanged { get; } = new();

    /// <summary>A reply has changed a tower, its tickets or its rewards.</summary>
    public Signal Changed { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.Tower;

    /// <summary>All towers; null before the server has been asked.</summary>
    public TowerConfigData? Towers => towers.Value;

    /// <summary>The floor that is being prepared or played.</summary>
    public TowerLevelconfig? Floor { get; private set; }

    /// <summary>The result of the floor that was played last; null when its level was left.</summary>
    public TowerChallengeLevelFinishData? LastResult { get; private set; }

    /// <summary>The characters' score with which plain building wins the floor.</summary>
    public int Recommended { get; set; }

    /// <summary>What the chosen characters are worth.</summary>
    public int TeamScore { get; set; }

    /// <summary>The auto-finish prop builds the running floor. The server takes it with the result.</summary>
    public bool UsesAutoFinish { get; set; }

    /// <summary>The coins in the current tower's piggy bank when the player saw it last.</summary>
    public int SeenCoins
    {
        get => seenCoins.Value.GetValueOrDefault(Current, CurrentTower?.piggyBank?.gold ?? 0);
        set => seenCoins.Value[Current] = value;
    }

    public bool HasBankGrown => CurrentTower?.piggyBank is { } bank && SeenCoins < bank.gold;

    /// <summary>The tower that the player is in.</summary>
    public ref TowerAttributeValue Current => ref current.Value;

    /// <summary>Its floors, tickets and rewards; null before the server has answered.</summary>
    public TowerOneData? CurrentTower => known.Value.GetValueOrDefault(Current);

    /// <summary>How long the current tower still pays what waits. An attribute tower does so until the month ends.</summary>
    public TimeSpan TimeForRewards =>
        CurrentTower is { } tower ? Deadline.AtTimestamp(tower.endActivityTime * 1000).Left : TimeSpan.MaxValue;

    public TowerLevel? NextFloor => CurrentTower?.towerLevelList.Find(floor => floor.status == TowerLevelChanllengeStatus.canChanllenge);

    protected override FunctionIdType? Function => FunctionIdType.Tower;

    /// <summary>False in editions without ads, where no reward waits for a video.</summary>
    public static bool HasVideos => !CNChannelTools.Instance.IsHardCodeChannel();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static GoodsType TicketOf(TowerAttributeValue tower) =>
        tower == Sky ? GoodsType.Tower_Ticket : GoodsType.Attribute_Tower_Ticket;

    public static GoodsType RewardOf(TowerAttributeValue tower) => tower == Sky ? GoodsType.Tower_Token : GoodsType.Coin;

    public override void InitDataInfo() => AnnounceDaily(GameState.TowerPopPanel, AnnouncedKey);

    /// <summary>The explore tab's towers are open, the Sky Tower among them or not.</summary>
    public bool IsFunctionUnlock() => GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.TowerEntrance);

    public bool IsActTowerFunctionUnlock() => GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.Tower);

    public bool IsAttributeTowerUnlock(TowerAttributeValue tower) => GuideHelper.Instance.GetIsFunctionUnlock(FunctionOf(tower));

    /// <summary>The city that opens a tower.</summary>
    public int GetUnlockNeedNum(TowerAttributeValue tower) => GuideHelper.Instance.GetUnlockNeedNum(FunctionOf(tower));

    /// <summary>What opens a tower, as dialogs tell it.</summary>
    public string ConditionOf(TowerAttributeValue tower) => ConditionOf(FunctionOf(tower));

    /// <summary>The same for the towers as a whole.</summary>
    public string EntranceCondition => ConditionOf(FunctionIdType.TowerEntrance);

    public bool GetIsAttributeTower() => Current is not (TowerAttributeValue.None or Sky);

    public override bool HasKit(Kit kit) =>
        LocalModelManager.Instance.TowerLevelConfig_TowerConfig.GetAllBeans().Exists(row => row.KitId == (int)kit);

    public override int GetLevelKitId() => base.GetLevelKitId() is > 0 and var kit
        ? kit
        : LocalModelManager.Instance.TowerLevelConfig_TowerConfig.GetBeanById(ID)?.KitId ?? 0;

    /// <summary>A round that the player has not entered yet.</summary>
    public bool IsShowNewIcon() => GetActivityState() == ActivityOpenStateEnum.Started && !hasEntered.Value;

    public void SetHasEnterActivity()
    {
        if (hasEntered.Value) return;

        hasEntered.Value = true;
        EntranceChanged.Raise();
    }

    public bool IsShowTowerRedPoint() => (GetActivityOpenStateData()?.redPoint ?? Towers?.wanTowerData.redPoint) > 0
        || Towers?.attribTowerDataList.Exists(tower => tower is { redPoint: > 0, openState: > 0 }) == true
        || (IsFunctionUnlock() && IsActTowerFunctionUnlock() && IsShowNewIcon());

    /// <summary>Up to this count the tickets are filled up every night.</summary>
    public static int FreeTicketsOf(TowerAttributeValue tower)
    {
        if (tower == Sky) return LocalModelManager.Instance.TowerLevelConfig_TowerConfig.GetBeanById(ID)?.EnergyLimit ?? 0;
        return CommonConfigManager.Instance.GetAttributeTowerDayFreeNum() is > 0 and var count ? count : UsualFreeTickets;
    }

    internal TicketOffer TicketOfferOf(TowerAttributeValue tower) =>
        ticketOffers.Value.GetValueOrDefault(TicketOf(tower)) ?? new(new(), 0, 0);

    /// <summary>The auto-finish prop has not been presented yet.</summary>
    public bool GetAutoFinishPropGuide() => propGuide.Value == -1;

    public void SetAutoFinishPropGuideVal(int value) => propGuide.Value = value;

    /// <summary>Takes over what the end of a round has paid.</summary>
    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        AchievementDataManager.Instance.UpdateTowerAchievementDatasByServer(record.towerAchieveList);
        EntranceChanged.Raise();
    }

    private static string ConditionOf(FunctionIdType function) => Texts.Get(
        TextId.ExploreTowerLocked,
        Texts.Get(TextId.SecondWorld),
        CityLook.NameOf((City)GuideHelper.Instance.GetUnlockNeedNum(function)));

    private static FunctionIdType FunctionOf(TowerAttributeValue tower) =>
        tower == Sky ? FunctionIdType.Tower : FunctionIdType.RwTower + (tower - TowerAttributeValue.RW);

    private static void Unlock(int level)
    {
        if (!Player.GetIsUnlocked((PuzzleName)level)) Player.SetUnlockState((PuzzleName)level, true);
    }
}
