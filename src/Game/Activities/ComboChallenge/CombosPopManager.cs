using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Ads;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>
/// The combo challenge: runs of quick building earn likes, hearts and stars, and these open the models of a kit. It adopts each reply of
/// the server before a screen gets it.
/// </summary>
public sealed partial class CombosPopManager : CalendarActivity<CombosPopManager>, IKitSeller
{
    internal const string AnnouncedKey = "CombosPopShowPopPanelTimeKey";

    /// <summary>The placements of the last run, until its gift is settled. A kill leaves them here.</summary>
    private static readonly StoredText openRun = new("CombosOpenRunKey", KeyStore.Account);

    /// <summary>The offer that has opened by itself since the runs for the present model began.</summary>
    private static readonly StoredInt lastOffer = new("CombosLastOfferKey", KeyStore.Account);

    private readonly AccountLocal<CombosPopGlobalData?> data = new();

    /// <summary>Raised when a reply has replaced <see cref="Data"/>.</summary>
    public Signal Changed { get; } = new();

    /// <summary>The server's answer to the result of a run.</summary>
    public Signal<NetReply<CombosPopResultsSyncData>> ResultReceived { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.CombosPop;

    public override OverallActivityType Kind => OverallActivityType.CombosPop;

    /// <summary>The server's latest state; null before the first reply.</summary>
    public CombosPopGlobalData? Data => data.Value;

    /// <summary>A kill has ended the last run before the player took its result.</summary>
    public bool HasOpenRun => openRun.IsStored;

    /// <summary>The texts of the names of the models that a run can have, a few at a time.</summary>
    public IEnumerable<List<int>> RunModels => GuideCondition.Numbers(Config?.LevelMaxNum) is [var first, var last]
        ? LocalModelManager.Instance.CombosConfig_CombosModelPool.GetAllBeans().Where(row => row.Id >= first && row.Id <= last)
            .Select(row => new List<int> { row.Model1Id, row.Model2Id, row.Model3Id }.FindAll(name => name > 0))
        : [];

    protected override FunctionIdType? Function => FunctionIdType.Combos;

    protected override bool IsAnnounced => !IsAllFinished();

    /// <summary>Each kit has an edition of its own, whose product can still be restored later.</summary>
    private static List<CombosConfig_CombosItemConfig> Editions =>
        LocalModelManager.Instance.CombosConfig_CombosItemConfig.GetAllBeans();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>The edition of the round's kit.</summary>
    private CombosConfig_CombosItemConfig? Config =>
        Editions.Find(edition => edition.KitId == GetActivityOpenStateData()?.kitId) ?? Editions.Find(edition => edition.Id == ActivityId);

    private CombosPopReqData Asked => new(ActivityId);

    private List<PuzzleName> Levels => LevelsOf(GetLevelKitId());

    public override void InitDataInfo() => AnnounceDaily(GameState.CombosPopPublicPanel, AnnouncedKey);

    public override int GetLevelKitId() => GetActivityOpenStateData() is { kitId: > 0 } record ? record.kitId : Config?.KitId ?? 0;

    public override bool IsPrizeWaiting => Data is { levelExchangeStatus: CombosExchangeStatus.Ready };

    public override bool HasKit(Kit kit) => kit != Kit.None && Editions.Exists(edition => edition.KitId == (int)kit);

    /// <summary>Whether every model of the kit is won, and nothing is left that could be sold.</summary>
    public override bool IsFinished() => IsAllFinished() && !HasLeftovers;

    public bool IsAllFinished() => Levels is { Count: > 0 } levels && levels.TrueForAll(level => Player.GetIsUnlocked(level));

    public bool IsUnlockedAllKit() => IsAllFinished();

    public bool HasLeftovers =>
        Array.Exists([GoodsType.COMBOS_Like, GoodsType.COMBOS_Heart, GoodsType.COMBOS_Star], goods => Player.GetGoods(goods) > 0);

    public string GetCurrentProductId() => ProductOf(Config);

    /// <summary>Opens all models of the kit that the product sells, whatever the present one is; false for another product.</summary>
    public bool BuyGiftSuccess(string productId, bool isRestore = false)
    {
        if (productId == "" || Editions.Find(edition => ProductOf(edition) == productId) is not { } sold) return false;

        var won = LevelsOf(sold.KitId).FindAll(level => !Player.GetIsUnlocked(level));
        won.ForEach(level => Player.SetUnlockState(level, true));
        if (won.Count > 0) LimitedCollectManager.Instance.SendGetPuzzle(won.ConvertAll(level => (int)level));
        if (!isRestore && IsActivated()) Query(_ => { });
        return true;
    }

    /// <summary>True once for each offer of what the present model lacks.</summary>
    internal bool IsNewOffer(GameState offer)
    {
        if (lastOffer.Value == (int)offer) return false;

        lastOffer.Value = (int)offer;
        return true;
    }

    public void Query(Action<NetReply<CombosPopGlobalData>> onReply) => Change(NetMessageId.COMBOSPOP_GLOBAL_CONFIG, Asked, onReply);

    public void Exchange(Action<NetReply<CombosPopGlobalData>> onReply) =>
        Change(NetMessageId.COMBOSPOP_EXCHANGELEVEL_CONFIG, Asked, onReply);

    /// <summary>Exchanges the present model, and shows it.</summary>
    public void ExchangeModel()
    {
        var (level, number) = ((PuzzleName)(Data?.levelId ?? 0), Data?.levelNo ?? 0);
        Exchange(reply =>
        {
            if (!ActivityDialogs.Accept(reply)) return;

            LimitedCollectManager.Instance.SendGetPuzzle([(int)level]);
            if (IsUnlockedAllKit()) ReportKitCompleted();
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_combo_challenge, 1, number);
            UIManager.Instance.ShowUIWithInputData(GameState.CombosPopRewardKitPanel, UIGroup.SECOND, WonModelOf(level));
        });
    }

    internal WonModel WonModelOf(PuzzleName level) => new(level, GoOnAfterModel) { CanBuildNow = true };

    public void GiveUp(Action<NetReply<CombosPopGlobalData>> onReply) => Change(NetMessageId.COMBOSPOP_GIVEUP_CONFIG, Asked, onReply);

    public void BuyMissing(Action<NetReply<CombosPopGlobalData>> onReply)
    {
        var currency = Data?.moneyBuyPropsList.FirstOrDefault()?.rewardType ?? 0;
        Change(NetMessageId.COMBOSPOP_BUYPOPITEMS_CONFIG, new CombosPopBuyPopsReqData(ActivityId, currency, Data?.propsPurchasedList ?? []),
            onReply, ThinkingDiamondsConsumeScene.Diamond_CombosFillingItems);
    }

    public void AskPack(Action<NetReply<CombosPopComonOnPackData>> onReply) =>
        this.Ask(NetMessageId.COMBOSPOP_COMONONPACK_CONFIG, Asked, onReply);

    public void BuyPack(Action<NetReply<CombosPopGlobalData>> onReply) => Change(
        NetMessageId.COMBOSPOP_BUYCOMONONPACK_CONFIG, Asked, onReply, ThinkingDiamondsConsumeScene.Diamond_CombosComonOnPack);

    public void SellLeftovers(Action<NetReply<CombosPopGlobalData>> onReply) =>
        Change(NetMessageId.COMBOSPOP_EXCHANGECOIN_CONFIG, Asked, onReply);

    /// <summary>Draws the levels of a run, and hands them to combo play.</summary>
    public void DrawRun(Action<NetReply<CombosPopChallengesData>> onReply) =>
        this.Ask<CombosPopChallengesData>(NetMessageId.COMBOSPOP_CHALLENGES_CONFIG, Asked, reply =>
        {
            if (reply.IsOk) ComBosPuzzleManager.Instance.SetConfigInfo(reply.Data);
            onReply(reply);
        });

    /// <summary>Spends an entry for the drawn run.</summary>
    public void Enter(Action<NetReply<CombosPopChangeTicketData>> onReply) =>
        this.Ask<CombosPopChangeTicketData>(NetMessageId.COMBOSPOP_CHANGETICKET_CONFIG, Asked, reply =>
        {
            if (reply.IsOk)
            {
                var price = Data is { freeTicketTimes: < 1 } state ? state.buyTicketDiamondNum : 0;
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_combo_enter, price > 0 ? 2 : 1, price);
                DrawGoods.Adopt(GoodsType.Diamond, reply.Data.diamond, (int)ThinkingDiamondsConsumeScene.Diamond_BuyCombosTicket);
                DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.JoinCombos);
            }

            onReply(reply);
        });

    /// <summary>Keeps the placements of the running level, so that they count after a kill, too.</summary>
    internal void KeepRun(CombosPopResultsReqData result)
    {
        openRun.Value = Json.Write(result);
        App.Current.Get<Settings>().SaveAgainstKill();
    }

    /// <summary>Sends the placements of a run, also after the end of the event: its entry was paid.</summary>
    public void SendResult(CombosPopResultsReqData result)
    {
        KeepRun(result);
        SendOpenRun(reply => ResultReceived.Raise(reply));
    }

    /// <summary>Sends the placements of the last run. The server answers a result that it knows already with the same again.</summary>
    public void SendOpenRun(Action<NetReply<CombosPopResultsSyncData>> onReply)
    {
        var result = openRun.ReadRecord<CombosPopResultsReqData>() ?? new();
        result.activityId = ActivityId;
        NetWorkManager.Instance.Send<CombosPopResultsSyncData>(
            NetMessageId.COMBOSPOP_RESULTSSYNC_CONFIG, result, reply =>
            {
                if (reply.IsRefused) openRun.Remove();
                onReply(reply);
            }, ActivityDialogs.Quiet);
    }

    /// <summary>Takes the gift after a run, or none. It is sent after the end of the event, too.</summary>
    public void TakeGift(CombosGiftType type, Action<NetReply<CombosPopGetGiftBagData>> onReply) =>
        NetWorkManager.Instance.Send<CombosPopGetGiftBagData>(
            NetMessageId.COMBOSPOP_GETGIFTBAG_CONFIG, new CombosPopGetGiftBagReqData(ActivityId, type), reply =>
        {
            if (reply.IsOk)
            {
                if (reply.Data.code == NetWorkErrorCode.OK) openRun.Remove();
                DrawGoods.Adopt(GoodsType.Coin, reply.Data.coin, (int)ThinkingCoinsConsumeScene.Coins_CombosResultGift);
                DrawGoods.Adopt(GoodsType.Diamond, reply.Data.diamond, (int)ThinkingDiamondsConsumeScene.Diamond_CombosResultGift);
                DrawGoods.Adopt(GoodsType.COMBOS_Like, reply.Data.like);
                DrawGoods.Adopt(GoodsType.COMBOS_Heart, reply.Data.heart);
                DrawGoods.Adopt(GoodsType.COMBOS_Star, reply.Data.star);
            }

            onReply(reply);
        }, ActivityDialogs.Quiet);

    public void TakeVideoStars(VideoPayment payment, Action<NetReply<CombosPopAdGetStarData>> onReply)
    {
        var request = new CombosPopAdGetStarReqData(ActivityId, payment.CostAds);
        this.Ask(NetMessageId.COMBOSPOP_AD_GETSTAR, request, onReply);
    }

    private void Change(
        int message, object request, Action<NetReply<CombosPopGlobalData>> onReply, ThinkingDiamondsConsumeScene scene = 0) =>
        this.Ask<CombosPopGlobalData>(message, request, reply =>
        {
            if (reply.IsOk) Adopt(reply.Data, scene);
            onReply(reply);
        });

    private static List<PuzzleName> LevelsOf(int kit) => Player.GetKitLevelList((Kit)kit).ConvertAll(level => (PuzzleName)level);

    private static string ProductOf(CombosConfig_CombosItemConfig? edition) =>
        PayMgr.Instance.GetProductIdByProductIdEnum((PayProductEnum)(edition?.ProductEnumId ?? 0));

    private void GoOnAfterModel()
    {
        if (IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
        else if (IsAllFinished()) UIManager.Instance.ShowUI(GameState.CombosPopEndExchangePanel, UIGroup.SECOND);
    }

    private void Adopt(CombosPopGlobalData state, ThinkingDiamondsConsumeScene scene)
    {
        data.Value = state;
        if (state.levelExchangeStatus == CombosExchangeStatus.None) lastOffer.Remove();
        GetActivityOpenStateData()?.redPoint = state.redPoint;
        DrawGoods.Adopt(GoodsType.Diamond, state.diamond, (int)scene);
        DrawGoods.Adopt(GoodsType.Coin, state.coin, (int)scene); // Analytics number coins and diamonds alike here.
        DrawGoods.Adopt(GoodsType.COMBOS_Like, state.curLike);
        DrawGoods.Adopt(GoodsType.COMBOS_Heart, state.curHeart);
        DrawGoods.Adopt(GoodsType.COMBOS_Star, state.curStar);
        foreach (var level in state.unlockLevelId.Where(level => !Player.GetIsUnlocked((PuzzleName)level)))
            Player.SetUnlockState((PuzzleName)level, true);
        Changed.Raise();
    }
}
