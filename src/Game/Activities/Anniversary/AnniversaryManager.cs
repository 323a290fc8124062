using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>
/// The arena's celebration: battles bring points, which reach rewards. After its end the player can buy a few more days. Its offers and
/// diamond targets are those of the festival, within which it lies.
/// </summary>
public sealed partial class AnniversaryManager : CalendarActivity<AnniversaryManager>
{
    private const int ArenaCoins = 46;

    private static readonly StoredInt visitedRound = new("IsFirstEnterAnniversaryKey", KeyStore.Account);

    private readonly AccountLocal<AnniversaryConfigData?> data = new();
    private readonly AccountLocal<Deadline> saleEnd = new();
    private readonly AccountLocal<Deadline> extensionEnd = new();

    /// <summary>The state has changed, or that of an entrance in its hub, such as the gacha's.</summary>
    public Signal EntranceChanged { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.Anniversary;

    /// <summary>An empty state before the first reply.</summary>
    public AnniversaryConfigData Data => data.Value ??= new();

    /// <summary>The kits of the arena, the festival and the daily gacha; none while it does not run.</summary>
    public List<int> KitIds => IsActivated() ? [.. Data.kitIds] : [];

    /// <summary>How long the extension is sold.</summary>
    public Deadline SaleEnd => saleEnd.Value;

    /// <summary>While it is extended, the end of the extension.</summary>
    public override Deadline? End => IsActivityDelaying() ? extensionEnd.Value : base.End;

    private static FestivalManager Festival => FestivalManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>The player has bought more days, and they are not over.</summary>
    public bool IsActivityDelaying() => !extensionEnd.Value.IsOver;

    /// <summary>The celebration has ended, but more days are sold to a player who has something left to do.</summary>
    public bool IsCanBuyDelay() => !IsActivated() && !SaleEnd.IsOver && !IsFinished();

    public bool IsReallyEnd() => !IsActivated() && !IsCanBuyDelay();

    public override bool IsActivated(Kit kit = Kit.None) =>
        (GetActivityState() == ActivityOpenStateEnum.Started || IsActivityDelaying()) && (kit == Kit.None || IsCurKit(kit));

    public override bool IsEnd(Kit kit = Kit.None) =>
        kit == Kit.None ? GetActivityState() == ActivityOpenStateEnum.Ended && !IsActivityDelaying() : !IsActivated(kit);

    public override bool IsCurKit(Kit kit) => Data.kitIds.Contains((int)kit);

    public override int GetLevelKitId() => GetArenaKitId();

    public int GetArenaKitId() => Data.arenaTaskKitId;

    public int GetDailyGachaKitId() => IsActivated() ? Data.kitIds.ElementAtOrDefault(2) : 0;

    public override bool IsFinished() => IsArenaTaskFinished() && IsDiamondConsumeFinished() && IsPurchaseLimitFinished();

    public bool IsArenaTaskFinished() => Data.arenaTokenTasks is [_, ..] marks
        && marks.TrueForAll(mark => mark.taskStatus == AnniverTaskStatus.Exchanged);

    public bool IsDiamondConsumeFinished() => Festival.Data.totalConsumeTaskList is [_, ..] targets
        && targets.TrueForAll(target => target.taskStatus == FestivalTaskStatus.Exchanged);

    public bool IsPurchaseLimitFinished() => !Festival.EventGifts.Exists(gift => Festival.IsSpringEventGiftCanPurchase(gift.Id, out _));

    public override bool IsShowRedPoint() =>
        IsActivated() && Data.arenaTokenTasks.Exists(mark => mark.taskStatus == AnniverTaskStatus.CanExchange);

    /// <summary>False once the player has seen the hub in this round.</summary>
    public bool GetFirstEnterAnniversaryFlag() => visitedRound.Value != Round;

    public void SetFirstEnterAnniversaryFlag()
    {
        if (!GetFirstEnterAnniversaryFlag()) return;

        visitedRound.Value = Round;
        EntranceChanged.Raise();
    }

    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        if (record.celebration is { } state) Adopt(state);
    }

    /// <summary>Takes over what a reply of the arena tells of the celebration.</summary>
    public void Adopt(AnniversaryArenaData state)
    {
        UpdateActivityOpenState(state.openState);
        (saleEnd.Value, extensionEnd.Value) = (Until(state.buyDelayLeftSec), Until(state.actDelayLeftSec));
        (Data.arenaScoreTotal, Data.arenaTokenTasks) = (state.arenaScoreTotal, state.arenaTokenTasks);
        Data.arenaTaskKitId = state.arenaTaskKitId;
        EntranceChanged.Raise();
    }

    public void RequestActivityGlobalData(Component asker, Action<NetReply<AnniversaryConfigData>> onReply) =>
        Send(NetMessageId.ANNIVER2_GLOBAL_CONFIG, new { }, asker, onReply);

    /// <summary>Claims reached marks.</summary>
    public void RequestExchangeReward(Component asker, List<int> marks, Action<NetReply<AnniversaryConfigData>> onReply) =>
        Send(NetMessageId.ANNIVER2_GET_TASK_REWARD, new AnniversaryTaskRewardReqData(marks), asker, reply =>
        {
            foreach (var mark in reply.Data?.taskIdList ?? [])
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.aniversary_pack_receive, 1, mark);
            onReply(reply);
        });

    /// <summary>The server counts the days from the purchase.</summary>
    public void PurchaseLimitBuySuccess(PayProductEnum product)
    {
        if (product == PayProductEnum.AnniversaryAddTime) Hub.RequestActivityOpenStateData(false);
    }

    private static Deadline Until(long milliseconds) => milliseconds > 0 ? Deadline.In(TimeSpan.FromMilliseconds(milliseconds)) : default;

    private void Send(int message, object request, Component asker, Action<NetReply<AnniversaryConfigData>> onReply) =>
        NetWorkManager.Instance.Send<AnniversaryConfigData>(message, request, reply =>
        {
            if (reply.Data is { } state) Adopt(state);
            if (!asker.IsDestroyed) onReply(reply);
        }, ActivityDialogs.Quiet with { Scenes = new(ArenaCoins) });

    private void Adopt(AnniversaryConfigData state)
    {
        data.Value = state;
        state.wonRewards.ForEach(FestivalRewards.Unlock);
        Adopt((AnniversaryArenaData)state);
    }
}
