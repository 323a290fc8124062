using Brenvale.Engine;
using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The daily gacha: a standing draw for the regular kits and a featured one, with their characters.</summary>
public sealed partial class DailyGachaManager : CalendarActivity<DailyGachaManager>, IDailyDraw
{
    public const int ID = 1;
    public const int Special_Package_Ticket_Num = 10;
    public const int Free_Gift_Ticket_Num = 10;
    public const string PosterKey = "DailyGachaCGTimeKey";

    private const int FreeDrawBit = 1, VipDrawBit = 2;

    private readonly DrawFlow<DailyGachaConfigData> flow;
    private readonly AccountLocal<DailyGachaConfigData?> data = new();
    private readonly AccountLocal<Deadline> freeAgain = new();
    private readonly AccountLocal<Deadline> saleEnd = new();
    private List<int> kitIds;
    private List<int> chars;

    public DailyGachaManager()
    {
        var row = LocalModelManager.Instance.DailyGacha_dailyGachaConfig.GetBeanById(ID);
        (kitIds, chars) = (IdList.Parse(row?.KitID), IdList.Parse(row?.CharactorID));
        flow = new(this, Adopt);
    }

    /// <summary>Raised when a reply has changed what the screens show.</summary>
    public Signal Changed { get; } = new();

    /// <summary>Free or bought tickets have arrived; tells how many.</summary>
    public Signal<int> TicketsGained { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.DailyGacha;

    public DrawSetup Setup { get; } = DailyGachaSetups.Daily;

    public FeaturedBanner Banner { get; } = new();

    public DailyGachaConfigData? Data => data.Value;

    public Deadline FreeAgain => freeAgain.Value;

    public Deadline SaleEnd => saleEnd.Value;

    /// <summary>Not stored: the question comes back with the next start.</summary>
    public bool ShowConfirmDialogBeforeTenHunch { get; set; } = true;

    /// <summary>The regular kits.</summary>
    public List<int> KitIds => kitIds.FindAll(kit => kit != Banner.KitId);

    /// <summary>The characters of the regular kits, in the same order; the last kits may have none.</summary>
    public List<int> Chars => chars.FindAll(character => character != Banner.CharId);

    public List<int> KitIdsAll => [.. KitIds.Append(Banner.KitId).Where(kit => kit > 0)];

    public List<int> CharsAll => [.. Chars.Append(Banner.CharId).Where(character => character > 0)];

    /// <summary>The regular kits for lists: the common ones in reverse, then the rare ones.</summary>
    public List<int> OrderKitIds => [.. KitIds.Where(kit => !IsRare(kit)).Reverse(), .. KitIds.Where(IsRare)];

    public bool IsRunning => IsActivated();

    public IReadOnlyList<int> DetailsKits => [Banner.KitId, .. KitIds];

    public string Rules => Texts.Get(Banner.KitId > 0 ? TextId.DailyDrawFeaturedRules : TextId.DailyDrawRules);

    /// <summary>The time-limited screen can be opened before the daily state has come.</summary>
    public int TicketPrice => Data?.ticketPrice ?? DailyTimeGachaManager.Instance.Data?.ticketPrice ?? 0;

    public bool IsVersionAllowed =>
        NetWorkManager.Instance.GetCurrentVersionNum() >= (Data?.version ?? GetActivityOpenStateData()?.version ?? 0);

    public bool IsShopNew => Data is { isShowShop: > 0 } && !ShopSeen.IsSet;

    DrawData? IDailyDraw.State => Data;

    private ShopVisit ShopSeen => new($"DailyGachaStoreRedPointKey_{Data?.upId}");

    private static StoredBool WasPackageOffered => new("ShowSpecialPkgDlgAtTen", KeyStore.Account);

    /// <summary>The featured kit has a poster, unless the anniversary presents that kit.</summary>
    protected override bool IsAnnounced => Banner is { IsRunning: true, KitId: > 0 } && IsVersionAllowed
        && !(AnniversaryManager.Instance is var anniversary && anniversary.IsActivityDelaying()
            && anniversary.GetDailyGachaKitId() == Banner.KitId);

    public override void InitDataInfo() =>
        AnnounceDaily(GameState.DailyGachaPublicityPanel, PosterKey, TryShowPopUp);

    public override void FillOpenStateRequest(OverAllActivityOpenStateReqData request) => request.upId = Banner.CurUpId;

    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        if (record.kitIds.Count > 0) kitIds = record.kitIds;
        if (record.chars.Count > 0) chars = record.chars;
        Banner.Adopt(record.upKitId, record.upCharId, record.upOpenState, record.upStartTime, record.upEndTime, record.lastTime);
        CharacterDataManager.Instance.UpdateCharacterShowStatusFromServer(record.closeCharList);
        Announce();
    }

    /// <summary>The gacha itself goes on from round to round; only a featured kit ends.</summary>
    public override bool IsActivated(Kit kit = Kit.None)
    {
        if (Banner.Features(kit)) return IsUpActivated(kit);
        var state = GetActivityOpenStateData()?.openState ?? Hub.GetActivityLocalOpenState(OpenStateType, ID);
        return state == (int)ActivityOpenStateEnum.Started && (kit == Kit.None || IsCurKit(kit));
    }

    public override bool IsEnd(Kit kit = Kit.None) => Banner.Features(kit) && Banner.IsOver(kit);

    public override bool IsCurKit(Kit kit) => GetIsContainKit(kit);

    public override bool IsShowRedPoint() => HasFreeDraw;

    public bool GetIsContainKit(Kit kit) => KitIdsAll.Contains((int)kit);

    public bool IsUpActivated(Kit kit = Kit.None) => Banner.IsRunning && (kit == Kit.None || (int)kit == Banner.KitId);

    /// <summary>A draw costs nothing now.</summary>
    public bool HasFreeDraw => Data is { } state
        ? state.freeTimes > 0 || (IsVip && state.vipFreeTimes > 0) || FreeAgain.IsOver
        : ((GetActivityOpenStateData()?.redPoint ?? 0) & (FreeDrawBit | (IsVip ? VipDrawBit : 0))) != 0;

    /// <summary>Both gachas have one shop, so both red dots go.</summary>
    public void MarkShopSeen()
    {
        if (IsShopNew) ShopSeen.Set();
        DailyTimeGachaManager.Instance.MarkShopSeen();
        Announce();
    }

    public int MissingTickets(DrawType type) => flow.MissingTickets(type);

    public void RequestState(Action? onOk = null, Action? onFailed = null, bool showLoading = true, bool offersRetry = true) =>
        this.Request<DailyGachaConfigData>(NetMessageId.DAILY_GACHA_DATA_CONFIG, null, data =>
        {
            DrawGoods.Adopt(data, Setup.Ticket);
            Adopt(data);
            onOk?.Invoke();
        }, _ => onFailed?.Invoke(), showLoading: showLoading, offersRetry: offersRetry);

    public void Draw(DrawType type, bool costAds, Action<List<Prize>> onDrawn) => flow.Draw(type, costAds, (data, prizes) =>
    {
        GuideHelper.Instance.MarkKnown(GuideIdType.DailyGacha);
        DailyGachaReports.Drawn(type, prizes, data.totalHunchTimes, data.uPHunchTimes, Banner.KitId);
        onDrawn(prizes);
    }, () => RequestState(showLoading: false, offersRetry: false));

    /// <summary>Takes the welcome gift. After a failure the state tells whether it was booked.</summary>
    public void RequestFreeTickets() => this.Request<BuyTicketData>(NetMessageId.DAILY_GACHA_FREE_RECEIVE, null, counts =>
    {
        Data?.tenTickFlag = 1;
        GoodsTotals.Adopt([counts.tickItem]);
        DrawGoods.Adopt(GoodsType.Diamond, counts.diamond);
        TicketsGained.Raise(Free_Gift_Ticket_Num);
    }, _ => RequestState(showLoading: false, offersRetry: false));

    public bool HasSpecialPackageFlag() => WasPackageOffered.Value;

    /// <summary>Offers the package during its sale, once on this device. The draws of the welcome gift are to be enjoyed first.</summary>
    public void ShowSpecialPackageDialog()
    {
        if (Data is not { totalHunchTimes: > Free_Gift_Ticket_Num }) return;
        if (WasPackageOffered.Value || SaleEnd.IsOver || !OfferPacing.AreOffersAllowed || !OfferUi.IsPaymentEnabled) return;

        WasPackageOffered.Value = true;
        UIManager.Instance.ShowUI(GameState.DailyGachaSpecialPackagePanel, UIGroup.SECOND);
    }

    /// <summary>Runs when the package's tickets have been granted.</summary>
    public void BuySpecialPackageSuccess()
    {
        saleEnd.Value = default;
        HomeUi.Close(GameState.DailyGachaSpecialPackagePanel);
        DailyGachaReports.PackageBought(Special_Package_Ticket_Num);
        TicketsGained.Raise(Special_Package_Ticket_Num);
        Announce();
    }

    public void ShowEnded() => ActivityDialogs.ShowEnded();

    internal static void Announce() => Instance.Changed.Raise();

    private static bool IsRare(int kit) => RarityManager.Instance.GetKitRarityByKit((Kit)kit) >= RarityLevel.SSR;

    private void Adopt(DailyGachaConfigData reply)
    {
        data.Value = reply;
        freeAgain.Value = Deadline.In(TimeSpan.FromSeconds(reply.freeLeftTime));
        saleEnd.Value = Deadline.In(TimeSpan.FromSeconds(reply.saleLeftTime));
        Banner.Adopt(reply.upKitId, reply.upCharId, reply.upOpenState, reply.upStartTime, reply.upEndTime, reply.lastTime);
        CharacterDataManager.Instance.UpdateCharacterShowStatusFromServer(reply.closeCharList);
        Announce();
    }

    private bool TryShowPopUp()
    {
        if (!PlayerDataManager.Instance.CanShowActivityPanelAboutMainUi()) return false;

        UIManager.Instance.ShowUI(GameState.DailyGachaPublicityPanel, UIGroup.SECOND);
        PosterFlag.Set();
        return true;
    }
}
