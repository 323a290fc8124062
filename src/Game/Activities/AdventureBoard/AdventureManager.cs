using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>
/// The adventure board: dice move the player over the cells of a floor, to the model at its end. The server decides every roll, and each
/// reply is adopted before a screen gets it.
/// </summary>
public sealed partial class AdventureManager : CalendarActivity<AdventureManager>
{
    internal const string AnnouncedKey = "AdventureIsShowPopPanelTimeKey";

    private const int OrdinaryRoll = 1, RedRoll = 2;
    private const int SingleDice = 1, Pack = 2;

    private readonly AccountLocal<AdventureConfigData?> data = new();
    private readonly AccountLocal<AdventureReply?> latest = new();
    private readonly Dictionary<int, List<List<DiceItem>>> floors = [];

    /// <summary>Raised when a reply has changed counts or boxes. After a roll (true) tokens count once the player has arrived.</summary>
    public Signal<bool> GoodsChanged { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.Adventure;

    public override OverallActivityType Kind => OverallActivityType.Adventure;

    /// <summary>The floor on which the player is, and the prices. Null before the first reply.</summary>
    public AdventureConfigData? Data => data.Value;

    /// <summary>What the last visit or roll told of free rolls, boxes, the wheel and used cells.</summary>
    public AdventureReply? Latest => latest.Value;

    public int FreeRolls => Latest?.freeDice ?? 0;

    /// <summary>Tokens and gifts are worth something after the last model, too.</summary>
    public override Action? ShopWhenFinished => AdventureStorePanel.Open;

    public int FloorCount => Floors.Count;

    protected override FunctionIdType? Function => FunctionIdType.Adventure;

    /// <summary>Those of the board on which the round's kit is won.</summary>
    private List<List<DiceItem>> Floors
    {
        get
        {
            var board = AdventureFloors.BoardOf(GetLevelKitId(), LocalModelManager.Instance.AdventureConfig_AdventureConfig.GetAllBeans());
            return floors.TryGetValue(board, out var known) ? known : floors[board] = ReadFloors(board);
        }
    }

    private AdventureConfigReqData Asked => new(ActivityId);

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public override void InitDataInfo() => AnnounceDaily(GameState.AdventurePublicPanel, AnnouncedKey);

    /// <summary>Reads the floors, so that the log tells why a damaged board is closed.</summary>
    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record) => _ = FloorCount;

    public override int GetLevelKitId() => GetActivityOpenStateData() is { kitId: > 0 } record ? record.kitId : base.GetLevelKitId();

    public override bool HasKit(Kit kit) => kit != Kit.None
        && LocalModelManager.Instance.AdventureConfig_AdventureConfig.GetAllBeans().Exists(row => row.KitId == (int)kit);

    /// <summary>The number under which analytics know a floor.</summary>
    internal static int ReportedFloor(int floor) => Instance.ActivityId * 10000 + floor;

    /// <summary>The cells of a floor, counted from 1, in the order of the way.</summary>
    public IReadOnlyList<DiceItem> GetDiceItemList(int floor) => Floors.ElementAtOrDefault(floor - 1) ?? [];

    public void Query(Action<NetReply<AdventureConfigData>> onReply) =>
        this.Ask<AdventureConfigData>(NetMessageId.ADVENTURE_GLOBAL_CONFIG, Asked, reply =>
        {
            if (reply.IsOk)
            {
                data.Value = reply.Data;
                UnlockModelsBelow(reply.Data.floor);
                Adopt(reply.Data, isFromRoll: false);
            }

            onReply(reply);
        });

    /// <summary>Rolls, or makes the move that an event has given.</summary>
    public void Roll(Action<NetReply<AdventureRollData>> onReply) => Roll(OrdinaryRoll, 0, onReply);

    /// <summary>Spends a red dice and goes as far as the player chose.</summary>
    public void RollRed(int number, Action<NetReply<AdventureRollData>> onReply) => Roll(RedRoll, number, onReply);

    public void AskShop(Action<NetReply<AdventureShopData>> onReply) =>
        this.Ask(NetMessageId.ADVENTURE_SHOP_QUERY, Asked, onReply);

    public void Trade(int shopId, Action<NetReply<AdventureShopData>> onReply) => this.Ask<AdventureShopData>(
        NetMessageId.ADVENTURE_SHOP_EXCHANGE, new AdventureShopExchangeReqData(ActivityId, shopId), reply =>
        {
            if (reply.IsOk) GoodsChanged.Raise(false);
            onReply(reply);
        });

    public void BuyDice(Action<NetReply<AdventureBuyDiceData>> onReply) => Buy(SingleDice, onReply);

    public void BuyPack(Action<NetReply<AdventureBuyDiceData>> onReply) => Buy(Pack, onReply);

    public void TakeGift(int id, bool isForCoins, Action<NetReply<AdventureDailyGiftData>> onReply) => this.Ask<AdventureDailyGiftData>(
        NetMessageId.ADVENTURE_GET_DAILY_GIFT, new AdventureDailyGiftReqData(isForCoins ? 2 : 1, ActivityId, id), reply =>
        {
            if (reply.IsOk)
            {
                Latest?.allGiftList = reply.Data.allGiftList;
                GetActivityOpenStateData()?.redPoint = reply.Data.redPoint;
                GoodsChanged.Raise(false);
            }

            onReply(reply);
        }, new((int)ThinkingCoinsConsumeScene.Coins_AdventureGift));

    /// <summary>Spins the wheel of the last cell, also after the end of the event: its first spin was won.</summary>
    internal void Spin(ReqTurntableDataReceive request, Action<NetReply<TurntableDataReceive>> onReply) =>
        NetWorkManager.Instance.Send<TurntableDataReceive>(NetMessageId.WORLD2_TURNTABLE_DATARECEIVE, request, reply =>
        {
            if (reply.IsOk)
            {
                if (Latest is { } wheel)
                    (wheel.turntableData, wheel.buttonType, wheel.consumeRewardList) =
                        (reply.Data.turntableData, reply.Data.buttonType, reply.Data.consumeRewardList);
                GoodsChanged.Raise(false);
            }

            onReply(reply);
        }, ActivityDialogs.Quiet with
        {
            AlertOnFailure = true,
            Scenes = new(
                (int)ThinkingCoinsConsumeScene.Coins_AdventBuyTurnTable, (int)ThinkingDiamondsConsumeScene.Diamond_AdventBuyTurnTable),
        });

    /// <summary>The sprint bag's goods are booked already.</summary>
    public void BuyGiftSuccess()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_adventure_dice, 6, ActivityId, (int)PayProductEnum.AdventureSprintBag, 0);
        GoodsChanged.Raise(false);
    }

    private static List<List<DiceItem>> ReadFloors(int board)
    {
        var tables = LocalModelManager.Instance;
        var read = AdventureFloors.Read(
            board,
            tables.AdventureConfig_AdventureMap.GetAllBeans(),
            tables.AdventureConfig_AdventureEventVar.GetAllBeans());
        if (read is null) Log.Error("The adventure board stays closed: one of its floors is damaged.");
        return read ?? [];
    }

    private void Roll(int type, int number, Action<NetReply<AdventureRollData>> onReply) =>
        this.Ask<AdventureRollData>(NetMessageId.ADVENTURE_ROLL, new AdventureRollReqData(ActivityId, type, number), reply =>
        {
            if (reply.IsOk) Adopt(reply.Data);
            onReply(reply);
        });

    private void Buy(int type, Action<NetReply<AdventureBuyDiceData>> onReply) => this.Ask<AdventureBuyDiceData>(
        NetMessageId.ADVENTURE_BUY_DICE, new AdventureBuyDiceReqData(type, ActivityId, IsVip ? 1 : 0), reply =>
        {
            if (reply.IsOk)
            {
                Data?.riskTourismComeonPack = reply.Data.riskTourismComeonPack;
                GetActivityOpenStateData()?.redPoint = reply.Data.redPoint;
                GoodsChanged.Raise(false);
            }

            onReply(reply);
        }, new(
            type == SingleDice ? (int)ThinkingCoinsConsumeScene.Coins_AdventureBuyDice : 0,
            (int)ThinkingDiamondsConsumeScene.Diamond_AdventureBuyDice));

    private void Adopt(AdventureRollData roll)
    {
        if (roll.costType != AdventureRollCost.Event) DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.JoinAdventure);
        var floor = Data?.floor ?? 1;
        ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.event_adventure_start, (int)roll.costType, ReportedFloor(floor), Math.Abs(roll.toId - roll.fromId),
            GetDiceItemList(floor).ElementAtOrDefault(roll.toId)?.Id ?? 1);
        if (roll.rollFinished == 1) GetActivityOpenStateData()?.isFinish = 1;
        if (roll.nextFloorId > 0) Data?.floor = roll.nextFloorId;
        UnlockModelsBelow(roll.nextFloorId);
        Adopt(roll, isFromRoll: true);
    }

    private void Adopt(AdventureReply reply, bool isFromRoll)
    {
        latest.Value = reply;
        GetActivityOpenStateData()?.redPoint = reply.redPoint;
        if (reply.rollFinished == 1) UnlockModelsBelow(FloorCount + 1);
        GoodsChanged.Raise(isFromRoll);
    }

    /// <summary>The server has given the model of each floor that is done, also when its reward was never seen.</summary>
    private void UnlockModelsBelow(int floor)
    {
        var models = Floors.Take(floor - 1).Select(cells => (PuzzleName)cells[^1].Level);
        foreach (var level in models.Where(level => !Player.GetIsUnlocked(level))) Player.SetUnlockState(level, true);
    }
}
