using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>
/// The workshop: rounds of a card game bring fragments, which are traded for the models of a kit. The server counts tickets and
/// fragments.
/// </summary>
public sealed partial class WorkShopManager : CalendarActivity<WorkShopManager>, IStagedActivity, IDiamondKitSeller, IMailReceiver, IWelfare
{
    /// <summary>What VIP players win on top, in percent.</summary>
    public const int VipAddPercent = 50;

    /// <summary>Rounds for a video, for coins or for VIP players: one count for all of them.</summary>
    public const int PlaysADay = 2;

    /// <summary>The groups of cards that are dealt to players with bought tickets follow these.</summary>
    private const int FreeGroups = 9;
    private const int TicketsADay = 1;
    private const int GroupsADay = 3;

    private readonly AccountLocal<WorkShopResData?> data = new();
    private readonly AccountLocal<int> leftoverCoins = new();

    /// <summary>Bought or won tickets have arrived.</summary>
    public Signal TicketsGained { get; } = new();

    /// <summary>Raised when a reply has replaced <see cref="Data"/>.</summary>
    public Signal Changed { get; } = new();

    /// <summary>A model was traded for.</summary>
    public Signal<PuzzleName> ModelUnlocked { get; } = new();

    public override OverallActivityType Kind => OverallActivityType.WorkShop;

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.WorkShop;

    public override int ActivityId => WorkShopResData.Id;

    public override Action? WelfareWhenFinished => HasWelfare ? OpenWelfare : null;

    /// <summary>The server's latest state; null before the first reply.</summary>
    public WorkShopResData? Data => data.Value;

    /// <summary>The models in their order. Before the first reply nothing is known of their fragments.</summary>
    public List<WorkShopLevel> Models => Data is { workShopLevel: { Count: > 0 } models } ? models : TableModels;

    public int UnlockedCount => Models.Count(IsOwned);

    /// <summary>The channels without videos and VIP plays have as many free tickets more.</summary>
    public int FreeTickets => Data is null ? 0 : Data.freeTimes + (NeedsVideo ? 0 : Data.adOrVipTimes);

    /// <summary>Rounds for a video or for VIP players that are left today.</summary>
    public int PlaysLeft => NeedsVideo ? Data?.adOrVipTimes ?? 0 : 0;

    public int TicketsForSale => Data?.surplusTicketsSum ?? 0;

    /// <summary>The strip above its tab.</summary>
    public WorkShopActivityTopInfo? TopInfo { get; set; }

    /// <summary>Names the season in stored keys.</summary>
    public int WorkShopId => WorkShopResData.Id;

    public string Rules => string.Join("\n\n", WorkShopHelp.Lines(NeedsVideo));

    internal static bool HasWelfare => WelfareManager.Instance?.GetModel(OverallActivityType.WorkShop)?.IsShowRedDot() == true;

    /// <summary>What the last round has won is not booked yet.</summary>
    internal static bool HasReport => WorkShopKeys.Report.ReadRecord<WorkShopReport>() is not null;

    internal static bool NeedsVideo => !CNChannelTools.Instance.IsHardCodeChannel();

    protected override FunctionIdType? Function => FunctionIdType.WorkShop;

    protected override bool RemindsOfEnd => false;

    protected override string? NextEditionSwitch => CloudDataKey.IsHaveNewWorkShop;

    private static WorkShopConfig_WorkShopActivityItem? Season =>
        LocalModelManager.Instance.WorkShopConfig_WorkShopActivityItem.GetBeanById(WorkShopResData.Id);

    private static List<WorkShopLevel> TableModels => [.. (Season?.RelateDatas ?? "").Split('_')
        .Select(id => LocalModelManager.Instance.WorkShopConfig_WorkShopLevelExchange.GetBeanById(IdList.Number(id)))
        .OfType<WorkShopConfig_WorkShopLevelExchange>()
        .Select(row => new WorkShopLevel(row.Id, row.LevelID, [], WorkShopModelExchangeStatus.UnExchange))];

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>The free tickets of a day.</summary>
    public static int GetMaxFreeTicketNum() => TicketsADay + (NeedsVideo ? 0 : PlaysADay);

    public override void InitDataInfo()
    {
        AnnounceDaily(GameState.WorkShopPopPanel, WorkShopKeys.Announced);
        Player.DataLoaded.Add(() => SendReport());
    }

    /// <summary>Another day may have brought new tickets; then the state of the day before is of no use.</summary>
    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        if (record.redPoint > 0 && !IsShowRedPoint()) data.Value = null;
    }

    public override IReadOnlyList<string> GetDeleteKeepAccountKeyList() => WorkShopKeys.Outdated();

    /// <summary>True once the player has all models.</summary>
    public override bool IsFinished() => Models.Count > 0 && Models.TrueForAll(IsOwned);

    public override bool IsShowRedPoint() => Data is null
        ? base.IsShowRedPoint()
        : IsActivated() && !IsFinished() && (FreeTickets > 0 || Models.Exists(CanTrade));

    public override bool IsPrizeWaiting => Data is not null && IsShowRedPoint() && Models.Exists(CanTrade);

    public override int GetActivityLanguageId() => TextId.WorkshopName;

    public bool IsOwned(WorkShopLevel model) => Player.GetIsUnlocked((PuzzleName)model.levelId);

    public bool CanTrade(WorkShopLevel model) => model.isExchange == WorkShopModelExchangeStatus.CanExchange && !IsOwned(model);

    /// <summary>The coins for one missing fragment of a kind.</summary>
    public int GetFragmentPrice(GoodsType goods) => Data?.workShopConvertConfig.Find(price => price.goodid == (int)goods)?.var2 ?? 0;

    /// <summary>Counts a round that begins.</summary>
    public void CountRound()
    {
        WorkShopKeys.RoundCount.Value++;
        WorkShopKeys.RoundsToday.Value++;
    }

    /// <summary>The cards of the next round: three groups a day, others on the next two days, and hard ones for bought tickets.</summary>
    public int GetNextGroup()
    {
        var groups = LocalModelManager.Instance.Couplecard_Group.GetAllBeans();
        var bought = (Data?.ticketsSum ?? 0) - TicketsForSale;
        if (bought > 0) return Math.Min(groups.Max(group => group.Id), FreeGroups + bought);

        var day = Math.Max((TimeManager.Now - FirstDay).Days, 0);
        return day % GroupsADay * GroupsADay + WorkShopKeys.RoundsToday.Value % GroupsADay + 1;
    }

    /// <summary>The coins for leftover fragments that the player was not told of.</summary>
    public int TakeLeftoverCoins()
    {
        var coins = leftoverCoins.Value;
        leftoverCoins.Value = 0;
        return coins;
    }

    internal static void OpenWelfare() => UIManager.Instance.ShowUI(GameState.WelfareWorkShopPanel, UIGroup.SECOND);

    /// <summary>Leaves for the card game; the round is paid.</summary>
    internal static void StartRound()
    {
        Instance.SendAfData("enter");
        OstrelMgr.Instance.SendAfData("af_activity_enter", "1");
        DailyTaskDataModule.Instance.Count(DailyTaskType.GoOnActivity, DailyTaskActivityType.WorkShop);
        DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.JoinWorkshop);
        Hub.ExitOverallActivityPanel();
        GameApp.State.ActiveState(StateName.CouplecardState);
    }

    internal void SendAfData(string what) => OstrelMgr.Instance.SendAfData($"event_{GetReportKeyWords()}_{what}", "1");
}
