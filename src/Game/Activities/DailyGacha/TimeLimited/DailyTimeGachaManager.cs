using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The time-limited gacha: the player picks a kit that returns, and draws for it with the daily gacha's tickets.</summary>
public sealed partial class DailyTimeGachaManager : InnerSingleton<DailyTimeGachaManager>, IOpenStateReceiver, IDailyDraw
{
    private const int RemoveKit = 0, AddKit = 1;

    private readonly DrawFlow<DailyTimeGachaConfigData> flow;
    private readonly AccountLocal<DailyTimeGachaConfigData?> data = new();
    private ActivityOpenStateEnum openState;

    public DailyTimeGachaManager() => flow = new(this, Adopt);

    public ActivityOpenStateType OpenStateType => ActivityOpenStateType.DailyTimeGacha;

    public DrawSetup Setup { get; } = DailyGachaSetups.Timed;

    public DailyTimeGachaConfigData? Data => data.Value;

    /// <summary>The picked kit; 0 for none, like its character.</summary>
    public int TimeUpCurKit { get; private set; }

    public int TimeCharId { get; private set; }

    public DrawPeriod Period { get; private set; }

    /// <summary>What can be picked, in the order of the list.</summary>
    public List<DailyTimeReOpenData> TimeUpKitList { get; private set; } = [];

    public List<int> TimeUpKitIds => TimeUpKitList.ConvertAll(entry => entry.themeId);

    public List<int> TimeUpCharIds => TimeUpKitList.ConvertAll(entry => entry.charId);

    /// <summary>A pick is over at its end time, before the server has been asked again.</summary>
    public bool IsRunning => openState == ActivityOpenStateEnum.Started && TimeUpCurKit > 0 && !Period.End.IsOver;

    /// <summary>The screen to open for it now.</summary>
    public GameState Screen => IsRunning ? GameState.DailyTimeGachaPanel : GameState.DailyTimeGachaPickPanel;

    public List<int> CharsAll => [.. Daily.Chars, TimeCharId];

    public IReadOnlyList<int> DetailsKits => [TimeUpCurKit, .. Daily.KitIds];

    public string Rules => Texts.Get(TextId.TimedDrawRules);

    /// <summary>It counts as shown until the first state arrives, so that its red dot is there as soon as the game has started.</summary>
    public bool IsShopShown => IsRunning && Data is not { isShowShop: < 1 };

    public bool IsShopNew => IsShopShown && !ShopSeen.IsSet;

    DrawData? IDailyDraw.State => Data;

    private static DailyGachaManager Daily => DailyGachaManager.Instance;

    private ShopVisit ShopSeen => new($"DailyTimeStoreRedPointKey_{TimeUpCurKit}");

    public void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record) =>
        Adopt(record.kitId, record.upCharId, record.openState, record.startTime, record.endTime, record.timeReopenUpList);

    public bool IsTimeUpActivated(Kit kit = Kit.None) => IsRunning && (kit == Kit.None || (int)kit == TimeUpCurKit);

    public bool IsTimeUpEnd(Kit kit) => (int)kit != TimeUpCurKit || !IsRunning;

    /// <summary>False while no kit is picked, since the player can still pick this one.</summary>
    public bool IsOtherKitPicked(Kit kit) => IsRunning && IsTimeUpEnd(kit);

    /// <summary>True for the picked kit, and for every kit of the list while no pick runs.</summary>
    public bool IsCurrentKitCanOpenInTimeUp(Kit kit) => IsRunning ? (int)kit == TimeUpCurKit : TimeUpKitIds.Contains((int)kit);

    public bool IsCurrentCharacterCanOpenInTimeUp(int charId) => IsRunning ? charId == TimeCharId : TimeUpCharIds.Contains(charId);

    public int MissingTickets(DrawType type) => flow.MissingTickets(type);

    /// <summary>Is answered without a running pick too.</summary>
    public void RequestState(Action? onOk = null, Action? onFailed = null, bool showLoading = true, bool offersRetry = true) =>
        Daily.Request<DailyTimeGachaConfigData>(NetMessageId.DAILY_TIME_GACHA_DATA_CONFIG, null, data =>
        {
            Adopt(data);
            onOk?.Invoke();
        }, _ => onFailed?.Invoke(), showLoading: showLoading, offersRetry: offersRetry);

    public void Draw(DrawType type, bool costAds, Action<List<Prize>> onDrawn) => flow.Draw(type, costAds, (data, prizes) =>
    {
        DailyGachaReports.Drawn(type, prizes, data.totalHunchTimes, data.timeTotalHunchTimes, TimeUpCurKit);
        onDrawn(prizes);
    }, () => RequestState(showLoading: false, offersRetry: false));

    /// <summary>The state is adopted from refusals too. The caller tells of the outcome.</summary>
    public void RequestPick(int id, Action<NetReply> onReply) => NetWorkManager.Instance.Send<DailyTimeGachaConfigData>(
        NetMessageId.DAILY_TIME_GACHA_PICK_ID, new DailyTimePickIdReqData(id), reply =>
        {
            if (reply.Data is { } data) Adopt(data);
            if (reply.IsOk) DailyGachaReports.Picked(id);
            onReply(reply);
        }, ActivityDialogs.Quiet);

    public void ShowEnded() => ActivityDialogs.Tell(Texts.Get(TextId.ActivityEnded), () =>
    {
        HomeUi.Close(GameState.DailyTimeGachaDetailsPanel, GameState.DailyGachaStorePanel);
        DailyGachaRoutes.BackToDaily(GameState.DailyTimeGachaPanel);
    });

    internal void MarkShopSeen()
    {
        if (IsShopNew) ShopSeen.Set();
    }

    private void Adopt(DailyTimeGachaConfigData reply)
    {
        var before = TimeUpCurKit;
        data.Value = reply;
        DrawGoods.Adopt(reply, Setup.Ticket);
        DrawGoods.Adopt(GoodsType.DailyGachaTimeTicket, reply.timeUpTicket);
        Adopt(reply.upKitId, reply.upCharId, reply.openState, reply.starDate, reply.endDate, reply.timeReopenUpList);
        if (TimeUpCurKit == before) return;

        if (before > 0) PlayerDataManager.Instance.ChangeActivityKitList(before, RemoveKit);
        if (TimeUpCurKit > 0) PlayerDataManager.Instance.ChangeActivityKitList(TimeUpCurKit, AddKit);
    }

    /// <summary>A negative value is one that the server left out.</summary>
    private void Adopt(int kit, int character, int state, long start, long end, List<DailyTimeReOpenData> entries)
    {
        if (kit >= 0) TimeUpCurKit = kit;
        if (character >= 0) TimeCharId = character;
        if (state >= 0) openState = (ActivityOpenStateEnum)state;
        if (entries.Count > 0) TimeUpKitList = [.. entries.OrderBy(entry => entry.order)];
        Period = Period.With(start, end);
        DailyGachaManager.Announce();
    }
}
