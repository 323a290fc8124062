using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Ads;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>
/// The star challenge: models that are built against the clock light stars, and a floor of stars brings a model of the kit. The server
/// counts stars, seconds and goods; each reply is adopted before a screen gets it.
/// </summary>
public sealed partial class ChallengeStarManager : CalendarActivity<ChallengeStarManager>, IKitSeller
{
    /// <summary>The seconds for a video.</summary>
    public const int VideoSeconds = 30;

    private const int BagDays = 15;
    private const int VipSetting = 16;
    private const int GachaId = 64;

    private readonly AccountLocal<ChallengeStarState?> state = new();
    private readonly AccountLocal<ChallengeStarBoard?> board = new();

    /// <summary>Time, cards, floors or tasks have changed.</summary>
    public Signal Changed { get; } = new();

    /// <summary>A paid pack was booked.</summary>
    public Signal<ChallengeStarBuyPropsGiftData> PackReceived { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.ChallengeStar;

    public override OverallActivityType Kind => OverallActivityType.ChallengeStar;

    /// <summary>What the last reply told; null before the first.</summary>
    public ChallengeStarState? State => state.Value;

    /// <summary>The floors, with the star that was lit last and not shown yet; null before the first visit.</summary>
    public ChallengeStarBoard? Board => board.Value;

    /// <summary>The star whose level can be built now.</summary>
    public (int Floor, ChallengeStarLevelData Star)? OpenStar =>
        (from floor in Board?.starFloorList ?? []
         where floor.floorState == ChallengeStarFloorState.Challenging
         from star in floor.levelList
         where star.state == ChallengeStarLevelState.Challenging
         select ((int, ChallengeStarLevelData)?)(floor.floorId, star)).FirstOrDefault();

    protected override FunctionIdType? Function => FunctionIdType.ChallengeStar;

    private static LimitedChallengeConfig_LimitedChallengeConfig? Config =>
        LocalModelManager.Instance.LimitedChallengeConfig_LimitedChallengeConfig.GetBeanById(ChallengeStarState.Id);

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static int Vip => IsVip ? 1 : 0;

    private List<PuzzleName> Models => [.. Player.GetKitLevelList((Kit)GetLevelKitId()).Select(level => (PuzzleName)level)];

    public override void InitDataInfo() => AnnounceDaily(GameState.ChallengeStarPublicPanel, StarKeys.Announced);

    public override int GetLevelKitId() => base.GetLevelKitId() is > 0 and var kit ? kit : Config?.KitId ?? 0;

    /// <summary>It goes by the name of its kit.</summary>
    public override int GetActivityLanguageId() => Player.GetKitDataById((Kit)GetLevelKitId())?.KitNameID ?? base.GetActivityLanguageId();

    /// <summary>True once the player has all models of the kit, however they came.</summary>
    public override bool IsFinished() => IsUnlockAll();

    public override bool IsShowRedPoint() => base.IsShowRedPoint() && !IsFinished();

    public override bool IsPrizeWaiting => State is { taskRedPoint: 1 };

    public bool IsUnlockAll() => Models is { Count: > 0 } models && models.TrueForAll(model => Player.GetIsUnlocked(model));

    public override bool HasKit(Kit kit) => kit != Kit.None
        && LocalModelManager.Instance.LimitedChallengeConfig_LimitedChallengeConfig.GetAllBeans().Exists(row => row.KitId == (int)kit);

    public bool IsShowGiftInIcon() => Config is { ProductEnumId: > 0 };

    /// <summary>The pack of time and cards is offered when the end comes nearer.</summary>
    public bool IsShowRefuelBagIcon() => End is { IsOver: false, Left.Days: < BagDays };

    /// <summary>The seconds that VIP players get on top every day.</summary>
    public int GetVipExtraTimeValue() => CommonConfigManager.Instance.GetConfigValueByKey(VipSetting);

    public int GetTodayLeftTime() => State?.todayResTime ?? 0;

    public string GetCurrentProductId() => Config is { } row ? ProductOf(row) : "";

    /// <summary>Opens all models of the kit that a product sells, also of an earlier challenge.</summary>
    public void BuyGiftSuccess(string productId, bool isRestore)
    {
        var rows = LocalModelManager.Instance.LimitedChallengeConfig_LimitedChallengeConfig.GetAllBeans();
        if (rows.Find(row => row.ProductEnumId > 0 && ProductOf(row) == productId) is not { } sold) return;

        var won = Player.LevelsOf((Kit)sold.KitId).Where(level => !Player.GetIsUnlocked(level)).ToList();
        won.ForEach(level => Player.SetUnlockState(level, true));
        if (won.Count > 0) LimitedCollectManager.Instance.SendGetPuzzle(won.ConvertAll(level => (int)level));
        StarReports.KitOpened(sold.Id, won.Count);
        Changed.Raise();
    }

    /// <summary>A pack of seconds, tips or cards was paid for.</summary>
    public void BuyOtherPropsGiftSuccess(PayProductEnum product)
    {
        if (IsInLevel) AwaitSeconds();
        PaidPacks.Claim<ChallengeStarBuyPropsGiftData>(
            NetMessageId.CHALLENGESTAR_BUY_PROPS_GIFT,
            () => new ChallengeStarBuyPropsGiftReq(ActivityId, Vip, (int)product, LeftInLevel),
            OnPack);
    }

    /// <summary>My world asks for the red points apart.</summary>
    public void UpdateActivityTaskRedPoint(int red) => GetActivityOpenStateData()?.redPoint = red;

    /// <summary>Asks for the floors.</summary>
    public void Query(Action<NetReply<ChallengeStarConfigData>> onReply)
    {
        var owned = Models.Where(model => Player.GetIsUnlocked(model)).Select(model => (int)model);
        Send(NetMessageId.CHALLENGESTAR_GLOBAL_CONFIG, new ChallengeStarConfigReqData(ActivityId, Vip, [.. owned]), onReply);
    }

    /// <summary>Lights the open star with a card.</summary>
    public void LightUp(Action<NetReply<ChallengeStarConfigData>> onReply)
    {
        if (OpenStar is not (var floor, var star)) return;

        var request = new ChallengeStarOpenGridReq(ActivityId, floor, star.poolId, Vip);
        Send<ChallengeStarConfigData>(NetMessageId.CHALLENGESTAR_LIGHTUP_LEVEL, request, reply =>
        {
            if (reply.IsOk) StarReports.CardUsed();
            onReply(reply);
        });
    }

    /// <summary>Forgets the star that was lit last, since its opening is shown.</summary>
    public void MarkOpeningShown()
    {
        if (Board is { } shown) (shown.floorId, shown.poolId) = (0, 0);
    }

    public void RequestTaskList(Action<NetReply<ChallengeStarTaskListResData>> onReply) =>
        Send(NetMessageId.CHALLENGESTAR_TASK_LIST, new ChallengeStarTaskListReq(ActivityId, Vip, GachaId), onReply);

    public void RequestTaskReward(int task, Action<NetReply<ChallengeStarReceiveTaskResData>> onReply) =>
        Send<ChallengeStarReceiveTaskResData>(
            NetMessageId.CHALLENGESTAR_TASK_REWARD, new ChallengeStarReceiveTaskReq(ActivityId, task, Vip, GachaId), reply =>
            {
                if (reply.IsOk) StarReports.TimeFromTask(reply.Data);
                onReply(reply);
            });

    /// <summary>Takes the seconds for a video that was watched, or for the ad ticket that replaced it.</summary>
    public void TakeVideoTime(VideoPayment payment, Action<NetReply<ChallengeStarLookAdData>> onReply)
    {
        var isInLevel = IsInLevel;
        if (isInLevel) AwaitSeconds();
        var request = new ChallengeStarLookAdReq(ActivityId, isInLevel ? 1 : 0, Vip, payment.CostAds, LeftInLevel);
        Send<ChallengeStarLookAdData>(NetMessageId.CHALLENGESTAR_WATCHAD_ADDTIME, request, reply =>
        {
            if (reply.IsOk)
            {
                IsShowInterstitialAd = false;
                StarReports.TimeFromVideo(reply.Data.todayResTime);
                if (isInLevel) GoOn(reply.Data.todayResTime, attempt => attempt with { HasWatched = true });
            }
            else if (isInLevel && reply.IsRefused)
            {
                Change(attempt => attempt with { AwaitsSeconds = false });
            }

            onReply(reply);
        });
    }

    /// <summary>Unlocks a model that the player has won, unless it is unlocked.</summary>
    private static void Unlock(int model)
    {
        if (!Player.GetIsUnlocked((PuzzleName)model)) Player.SetUnlockState((PuzzleName)model, true);
    }

    private static string ProductOf(LimitedChallengeConfig_LimitedChallengeConfig row) =>
        PayMgr.Instance.GetProductIdByProductIdEnum((PayProductEnum)row.ProductEnumId);

    private void OnPack(NetReply<ChallengeStarBuyPropsGiftData> reply)
    {
        Adopt(reply, reply.Data);
        if (!ActivityDialogs.Accept(reply)) return;

        StarReports.PackReceived(reply.Data!);
        if (IsInLevel) GoOn(reply.Data!.buyAddTime, attempt => attempt with { HasBought = true });
        PackReceived.Raise(reply.Data!);
    }

    private void Send<T>(int message, object request, Action<NetReply<T>> onReply)
        where T : ChallengeStarState =>
        NetWorkManager.Instance.Send<T>(message, request, reply =>
        {
            Adopt(reply, reply.Data);
            onReply(reply);
        }, ActivityDialogs.Quiet);

    /// <summary>The model of a floor that has just been completed is unlocked when the tab hands it over.</summary>
    private void Adopt(ChallengeStarBoard floors)
    {
        board.Value = floors;
        foreach (var floor in floors.starFloorList)
        {
            if (floor.floorState == ChallengeStarFloorState.Finish && floor.floorId != floors.floorId) Unlock(floor.rewardLevelId);
        }
    }

    /// <summary>Refusals tell time and goods, too. Their floors may show what was undone.</summary>
    private void Adopt(NetReply reply, ChallengeStarState? news)
    {
        if (news is null) return;

        state.Value = news;
        if (news is ChallengeStarBoard floors && (reply.IsOk || reply.Code == NetWorkErrorCode.STAR_LIT_BEFORE)) Adopt(floors);
        UpdateActivityOpenState(news.openState);
        UpdateActivityTaskRedPoint(Math.Max(news.timeRedPoint, news.taskRedPoint));
        Changed.Raise();
    }
}
