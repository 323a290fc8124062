using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>
/// The treasure hunt: energy opens the cells of a sea chart, to the cave that gives a model and leads to the next floor. The server decides
/// every step, and each reply is adopted before a screen gets it.
/// </summary>
public sealed partial class TreasureHuntManager : CalendarActivity<TreasureHuntManager>, IKitSeller
{
    internal const string AnnouncedKey = "TreasureHuntIsShowPopPanelTimeKey";

    private readonly AccountLocal<TreasureHuntConfigData?> data = new();

    /// <summary>Raised when a reply has changed counts, or a purchase has brought goods.</summary>
    public Signal GoodsChanged { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.TreasureHunt;

    public override OverallActivityType Kind => OverallActivityType.TreasureHunt;

    /// <summary>Null before the first reply.</summary>
    public TreasureHuntConfigData? Data => data.Value;

    public TreasureHuntBoard Board => new(Data?.caseDataList ?? []);

    /// <summary>From 1; 0 before the first reply.</summary>
    public int Floor => Data?.floorId ?? 0;

    public int FloorCount => Models.Count;

    public bool HasNextFloor => Floor < FloorCount;

    /// <summary>This floor's cave has paid, and leads on.</summary>
    public bool IsCaveOpen => Board.Door is { state: TreasureHuntGridStatus.OpenedAndFinished };

    /// <summary>The player has this floor's model already, so its cave pays coins instead.</summary>
    public bool PaysCoins => !IsCaveOpen && Board.Door is { } door && Player.GetIsUnlocked((PuzzleName)door.rewardId);

    public int EnergyLimit => Config?.EnergyLimit ?? 0;

    protected override FunctionIdType? Function => FunctionIdType.TreasureHunt;

    protected override bool IsAnnounced => !IsFinished();

    /// <summary>Each kit has an edition of its own, whose product can still be restored later.</summary>
    private static List<TreasureHuntCommon_TreasuerHuntConfig> Editions =>
        LocalModelManager.Instance.TreasureHuntCommon_TreasuerHuntConfig.GetAllBeans();

    private static TreasureHuntCommon_TreasuerHuntConfig? Config =>
        Editions.Find(edition => edition.Id == OpenStateRequest.DefaultIdOf(ActivityOpenStateType.TreasureHunt));

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private List<int> Models => Player.GetKitLevelList((Kit)GetLevelKitId());

    public override void InitDataInfo() => AnnounceDaily(GameState.TreasureHuntPublicPanel, AnnouncedKey);

    /// <summary>The coins outlive the hunt.</summary>
    public override Action? ShopWhenFinished => TreasureHuntStorePanel.Open;

    public override int GetLevelKitId() => base.GetLevelKitId() is > 0 and var kit ? kit : Config?.KitId ?? 0;

    public override bool IsPrizeWaiting => false;

    public override bool HasKit(Kit kit) => kit != Kit.None && Editions.Exists(edition => edition.KitId == (int)kit);

    public bool IsUnlockAll() => Player.IsAllLevelUnlockedInKit((Kit)GetLevelKitId());

    /// <summary>Empty for a kit that is not sold whole.</summary>
    public string GetCurrentProductId() => ProductOf(Editions.Find(edition => edition.KitId == GetLevelKitId()));

    public bool IsHuntProduct(string productId) => SoldBy(productId) is not null;

    /// <summary>The energy that VIP players get every day.</summary>
    public int GetEnergyNumEveryDayByVip() => OfferUi.Team(Config?.VipEnergy ?? 0).FirstOrDefault()?.Count ?? 0;

    /// <summary>What is sold of energy or a prop; null before the first reply.</summary>
    public TreasureHuntBuyCasePropData? OfferOf(GoodsType goods) =>
        Data?.caseGoodsIdList.Find(offer => OfferUi.Team(offer.caseGoodsId).Exists(item => item.Type == goods));

    public void Query(Action<NetReply<TreasureHuntConfigData>> onReply, List<TreasureHuntCaseUpdateData>? changes = null) =>
        Change(NetMessageId.TREASURE_HUNT_QUERY_DATA, new TreasureHuntConfigReqData(ActivityId, IsVip ? 1 : 0, changes ?? []), onReply);

    public void Use(TreasureHuntUseType use, int pos, Action<NetReply<TreasureHuntConfigData>> onReply) => Change(
        NetMessageId.TREASURE_HUNT_OPEN_CASE, new TreasureHuntOpenCaseReqData(ActivityId, pos, use, Board.Use(use, pos)), reply =>
        {
            if (reply.IsOk) TreasureHuntReports.Used(use, Floor);
            if (reply.IsOk && use >= TreasureHuntUseType.Clear) CountEnergy();
            onReply(reply);
        });

    /// <summary>Takes what an open cell holds.</summary>
    public void Take(int pos, Action<NetReply<TreasureHuntConfigData>> onReply) =>
        Change(NetMessageId.TREASURE_HUNT_GET_CASE_REWARD, new TreasureHuntGetRewardReqData(ActivityId, pos), reply =>
        {
            if (reply.IsOk && !HasNextFloor && reply.Data.rewardList.Exists(reward => reward.type == TreasureHuntCaseRewardData.Level))
                TreasureHuntReports.ModelsWon(FloorCount);
            onReply(reply);
        });

    public void EnterNextFloor(Action<NetReply<TreasureHuntConfigData>> onReply)
    {
        var (left, floor) = (Board, Floor);
        Change(NetMessageId.TREASURE_HUNT_NEXT_FLOOR, new TreasureHuntNextFloorReqData(ActivityId, floor), reply =>
        {
            if (reply.IsOk) TreasureHuntReports.FloorLeft(left, floor);
            onReply(reply);
        });
    }

    public void AskShop(Action<NetReply<SelectShopData>> onReply) =>
        AskShop(NetMessageId.TREASURE_HUNT_SELECT_SHOP, new SelectShopReqData { activeId = ActivityId }, onReply);

    public void Trade(int id, Action<NetReply<SelectShopData>> onReply) =>
        AskShop(NetMessageId.TREASURE_HUNT_BUY_SHOP, new BuyShopReqData { activeId = ActivityId, id = id }, onReply);

    /// <summary>Buys energy or props for diamonds.</summary>
    public void Buy(TreasureHuntBuyCasePropData offer, int count, Action<NetReply<TreasureHuntBuyCasePropData>> onReply) =>
        this.Ask<TreasureHuntBuyCasePropData>(
            NetMessageId.TREASURE_HUNT_BUY_CASEPROP, new TreasureHuntBuyCasePropReqData(ActivityId, offer.caseGoodsId, count), reply =>
            {
                GoodsChanged.Raise();
                if (reply.IsOk) TreasureHuntReports.Bought(reply.Data, count);
                onReply(reply);
            });

    /// <summary>
    /// The store has given a pack of goods already. A kit is opened here, and the server opens the door of the floor if it is the round's.
    /// </summary>
    public void BuyGiftSuccess(string productId)
    {
        if (SoldBy(productId) is { } sold)
        {
            var models = Player.GetKitLevelList((Kit)sold.KitId);
            PrizeBooking.UnlockMissing(models);
            TreasureHuntReports.ModelsWon(models.Count, sold.Id);
            if (IsActivated((Kit)sold.KitId)) Query(_ => { }, Board.OpenDoor());
        }

        GoodsChanged.Raise();
    }

    private static string ProductOf(TreasureHuntCommon_TreasuerHuntConfig? edition) =>
        PayMgr.Instance.GetProductIdByProductIdEnum((PayProductEnum)(edition?.ProductEnumId ?? 0));

    private static TreasureHuntCommon_TreasuerHuntConfig? SoldBy(string productId) =>
        productId == "" ? null : Editions.Find(edition => ProductOf(edition) == productId);

    private static void CountEnergy() => DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.JoinHunt);

    private void AskShop(int message, object request, Action<NetReply<SelectShopData>> onReply) =>
        this.Ask<SelectShopData>(message, request, reply =>
        {
            GoodsChanged.Raise();
            onReply(reply);
        });

    private void Change(int message, object request, Action<NetReply<TreasureHuntConfigData>> onReply) =>
        this.Ask<TreasureHuntConfigData>(message, request, reply =>
        {
            // A refusal tells the true counts and cells, too.
            if (reply.Data is { } hunt) Adopt(hunt);
            onReply(reply);
        });

    private void Adopt(TreasureHuntConfigData hunt)
    {
        data.Value = hunt;
        var record = GetActivityOpenStateData();
        record?.isFinish = hunt.isFinish;
        record?.redPoint = hunt.redPoint;
        if (hunt.vipRewardList.Count > 0) ActivityVipGifts.Instance.GetVip(VipEnterType.TreasureHunt);
        PrizeBooking.UnlockMissing(
            [.. hunt.rewardList.Where(reward => reward.type == TreasureHuntCaseRewardData.Level).Select(reward => reward.rewardId)]);
        GoodsChanged.Raise();
    }
}
