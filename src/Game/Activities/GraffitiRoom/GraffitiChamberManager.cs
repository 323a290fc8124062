/*
 * Runs the graffiti event on the client: it sends the requests, keeps the server's last full state
 * in Data and tells the screens of changes. Query, Draw and SellLeftovers go through Change, which
 * hands a good reply to Adopt and only then calls the caller back. TakeGift, BuyBrush and BuyPack
 * get partial answers, so they patch Data themselves and then call AdoptGoods. Adopt also unlocks
 * the models won and marks the round finished. AdoptGoods raises Changed, so edits to Data that
 * listeners should see must come before it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>
/// The graffiti room: brushes uncover the nine cells of a wall, and a wall that is done gives the model painted on it. Each reply of the
/// server is adopted before a screen gets it.
/// </summary>
public sealed partial class GraffitiChamberManager : CalendarActivity<GraffitiChamberManager>
{
    internal const string AnnouncedKey = "GraffitiChamberShowPopPanelTimeKey";

    private readonly AccountLocal<GraffitiChamberGlobalData?> data = new();

    /// <summary>Raised when a reply has replaced or changed <see cref="Data"/>.</summary>
    public Signal Changed { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.GraffitiChamber;

    public override OverallActivityType Kind => OverallActivityType.GraffitiChamber;

    /// <summary>The server's latest state; null before the first reply.</summary>
    public GraffitiChamberGlobalData? Data => data.Value;

    /// <summary>Every model is won, but brushes are left that become coins.</summary>
    public bool HasLeftovers => IsUnlockedAllKit() && (DrawGoods.CountOf(GoodsType.TuYa_Brush) > 0
        || Data?.giftData.Exists(gift => gift.openGiftState == OpenGiftState.CanReceive) == true);

    protected override FunctionIdType? Function => FunctionIdType.GraffitiChamber;

    protected override bool IsAnnounced => !IsUnlockedAllKit();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static List<GraffitiChamberConfig_GraffitiChamberItem> Editions =>
        LocalModelManager.Instance.GraffitiChamberConfig_GraffitiChamberItem.GetAllBeans();

    /// <summary>The edition of the round's kit.</summary>
    private GraffitiChamberConfig_GraffitiChamberItem? Config =>
        Editions.Find(edition => edition.KitId == GetActivityOpenStateData()?.kitId) ?? Editions.Find(edition => edition.Id == ActivityId);

    /// <summary>
    /// The order of this list counts: UnlockModelsUpTo takes every level up to the last floor done
    /// as won.
    /// </summary>
    private List<PuzzleName> Levels => Player.GetKitLevelList((Kit)GetLevelKitId()).ConvertAll(level => (PuzzleName)level);

    private GraffitiChamberGlobalConfigReqData Asked => new(ActivityId);

    public override void InitDataInfo() => AnnounceDaily(GameState.GraffitiChamberPublicPanel, AnnouncedKey);

    /// <summary>The server keeps the room closed when a floor is damaged; the log tells why.</summary>
    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        var floors = GuideCondition.Numbers(Config?.RelateFloorDatas);
        var rows = LocalModelManager.Instance.GraffitiChamberConfig_GraffitiChamberLevelDatas;
        // A floor is damaged if it has no row or a GetLevelReward of zero or less; a list without
        // floors counts as damaged too. This only writes to the log.
        if (floors.Count == 0 || floors.Exists(floor => rows.GetBeanById(floor) is not { GetLevelReward: > 0 }))
            Log.Error("The graffiti room stays closed: one of its floors is damaged.");
    }

    /// <summary>
    /// The kit of the open-state record wins if it is above zero, then that of the configured
    /// edition. Without either the result is 0.
    /// </summary>
    public override int GetLevelKitId() => GetActivityOpenStateData() is { kitId: > 0 } record ? record.kitId : Config?.KitId ?? 0;

    public override bool IsPrizeWaiting => Data?.giftData.Exists(gift => gift.openGiftState == OpenGiftState.CanReceive) == true;

    public override bool HasKit(Kit kit) => kit != Kit.None && Editions.Exists(edition => edition.KitId == (int)kit);

    /// <summary>
    /// The count is tested because TrueForAll is true for an empty list: without it, a round whose
    /// levels are not known would pass as completed.
    /// </summary>
    public bool IsUnlockedAllKit() => Levels is { Count: > 0 } levels && levels.TrueForAll(level => Player.GetIsUnlocked(level));

    public void Query(Action<NetReply<GraffitiChamberGlobalData>> onReply) =>
        Change(NetMessageId.GRAFFITICHAMBER_GLOBAL_CONFIG, Asked, onReply);

    /// <param name="brushes">0 for the free cell.</param>
    public void Draw(int brushes, Action<NetReply<GraffitiChamberGlobalData>> onReply) => Change(
        NetMessageId.GRAFFITICHAMBER_BRUSH_CONFIG, new GraffitiChamberBrushReqData(ActivityId, Data?.floorsNum ?? 1, brushes), reply =>
        {
            // Change has adopted the reply by now. The daily task is counted once for each
            // successful draw, however many brushes it used, and not at all for a failed one.
            if (reply.IsOk)
            {
                DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.JoinGraffitiChamber);
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_graffiti_brush, 3, brushes);
            }

            onReply(reply);
        });

    public void SellLeftovers(Action<NetReply<GraffitiChamberGlobalData>> onReply) =>
        Change(NetMessageId.GRAFFITICHAMBER_ENDACTRECEIVE_CONFIG, Asked, onReply);

    public void TakeGift(int id, bool isForCoins, Action<NetReply<GraffitiChamberReceiveGiftData>> onReply) =>
        this.Ask<GraffitiChamberReceiveGiftData>(
            NetMessageId.GRAFFITICHAMBER_GIFTREWARD_DATA, new GraffitiChamberGiftReqData(ActivityId, id, isForCoins ? 1 : 0), reply =>
        {
            if (reply.IsOk)
            {
                // The reply holds this one gift and not the whole state, so its entry is replaced
                // in the list. It must happen before AdoptGoods, whose signal makes screens read
                // the list again.
                if (Data?.giftData is { } gifts) gifts[gifts.FindIndex(gift => gift.giftId == id)] = reply.Data.giftData;
                GetActivityOpenStateData()?.redPoint = reply.Data.redPoint;
                AdoptGoods(reply.Data.brushTotalNum, reply.Data.coin);
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_graffiti_brush, 4, id, isForCoins ? 1 : 0);
            }

            onReply(reply);
        });

    public void BuyBrush(Action<NetReply<GraffitiChamberBuyBrushData>> onReply) => this.Ask<GraffitiChamberBuyBrushData>(
        NetMessageId.GRAFFITICHAMBER_BUYBRUSH_DATA, new GraffitiChamberBuyBrushReqData(ActivityId, 0, 1, IsVip ? 1 : 0), reply =>
        {
            if (reply.IsOk)
            {
                // The next price has to be in Data before AdoptGoods raises Changed. Without a
                // state there is nothing to patch and the assignment is skipped.
                Data?.brushBuyPrice = reply.Data.brushBuyPrice;
                AdoptGoods(reply.Data.brushTotalNum, reply.Data.coin);
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_graffiti_brush, IsVip ? 5 : 1, reply.Data.buyCount - 1);
            }

            onReply(reply);
        });

    /// <summary>Buys the pack, whose next price is another one.</summary>
    public void BuyPack(Action onBought)
    {
        // Without a state, or without an item id in the configuration, nothing is bought and
        // onBought is not called. Of several ids the first is used.
        if (Data is not { } state || GuideCondition.Numbers(Config?.DiamondGoodsId) is not [var item, ..]) return;

        Player.CostRecoveredGoods(GoodsType.Diamond, item, state.comeOnGiftDiamond, result =>
        {
            // An unpaid purchase ends here silently, so onBought means that the price and the
            // brushes are already updated.
            if (!result.IsPaid) return;

            state.comeOnGiftDiamond = result.ComeOnGiftDiamond;
            AdoptGoods(result.BrushNum, coins: -1);
            OstrelMgr.Instance.SendAfData("iap_graffiti_brush1", "1");
            onBought();
        }, (int)ThinkingDiamondsConsumeScene.Diamond_GraffitiChamberFuelBag1);
    }

    /// <summary>A paint pack was bought for money; its goods are booked already.</summary>
    public void BuyRefuelBagSuccess()
    {
        // The callback is empty because Change adopts the new state itself, and Changed then
        // refreshes the screens.
        if (IsActivated()) Query(_ => { });
    }

    /// <summary>
    /// Callers rely on this order: in onReply, Data already holds the new state. A failed reply
    /// leaves Data as it was but still reaches onReply, so that the caller can react.
    /// </summary>
    private void Change(int message, object request, Action<NetReply<GraffitiChamberGlobalData>> onReply) =>
        this.Ask<GraffitiChamberGlobalData>(message, request, reply =>
        {
            if (reply.IsOk) Adopt(reply.Data);
            onReply(reply);
        });

    private void Adopt(GraffitiChamberGlobalData state)
    {
        data.Value = state;
        GetActivityOpenStateData()?.redPoint = state.redPoint;
        UnlockModelsUpTo((PuzzleName)state.prefloorsLevelId);
        DrawGoods.Adopt(GoodsType.Diamond, state.diamond);
        AdoptGoods(state.brushNum, state.coin);
        // Stands last because HasLeftovers reads the brush count and the gifts adopted above. With
        // all models won and 2 brushes left the round stays unfinished; a later reply with no
        // brushes and no gift to receive finishes it.
        if (IsUnlockedAllKit() && !HasLeftovers) GetActivityOpenStateData()?.isFinish = 1;
    }

    private void AdoptGoods(int brushes, int coins)
    {
        DrawGoods.Adopt(GoodsType.Coin, coins, (int)ThinkingCoinsConsumeScene.Coins_GraffitiRoomScene);
        DrawGoods.Adopt(GoodsType.TuYa_Brush, brushes);
        // Raised once both balances are adopted, so a listener does not see new coins beside old
        // brushes.
        Changed.Raise();
    }

    /// <summary>The server has given the model of each floor that is done, also when its reward was never seen.</summary>
    private void UnlockModelsUpTo(PuzzleName last)
    {
        // If last is the third level, IndexOf gives 2 and the first three are checked; an unknown
        // level gives -1, so none are taken. ToList is needed because the filter asks for locked
        // levels: evaluated again after the unlocking below, it would find none to report.
        var won = Levels.Take(Levels.IndexOf(last) + 1).Where(level => !Player.GetIsUnlocked(level)).ToList();
        if (won.Count == 0) return;

        won.ForEach(level => Player.SetUnlockState(level, true));
        LimitedCollectManager.Instance.SendGetPuzzle(won.ConvertAll(level => (int)level));
        // Reached only when this reply unlocked something, so later replies for a completed kit do
        // not report it again.
        if (IsUnlockedAllKit()) ReportKitCompleted();
    }
}
