using Brenvale.Engine;
using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>Asks for the season, and takes over what the server tells. The server decides every count.</summary>
public sealed partial class ArenaManager
{
    /// <summary>Any reply may be the first after a week whose reward has been paid.</summary>
    private static readonly GoodsScenes weekReward = new((int)ThinkingCoinsProductScene.Coins_ArenaSettlementReward);

    /// <summary>Asks for the state of the season only, in the background.</summary>
    public void RequestBattleAreaState() => Send<ArenaRequestStateParse, ArenaStateData>(
        NetMessageId.ARENA_STATE_MESSAGE, null, StateAnswered, Apply, SendOptions.Silent);

    /// <summary>Asks for the player's whole season.</summary>
    /// <param name="onReply">Gets the season, or null after a failure or a refusal.</param>
    public void RequestBattleAreaGlobalData(Action<ArenaGloableMessageParse?>? onReply = null, SendOptions? options = null) =>
        Send<ArenaGloableMessageParse, ArenaGloableMessageData>(
            NetMessageId.ARENA_GLOABLE_MESSAGE, Player.GetGoods(GoodsType.Diamond), null, reply =>
            {
                var season = reply is { code: 0, data: not null } ? reply : null;
                if (season is not null)
                {
                    Apply(season);
                    LostReplies.CatchUp();
                    DataRefreshed.Raise();
                }
                else if (reply is not null && options is null)
                {
                    RequestDialogs.Tell(Texts.Failure(reply.code));
                }

                onReply?.Invoke(season);
            }, options ?? new() { AlertWithoutNetwork = true });

    /// <summary>Asks for the player's whole season in the background.</summary>
    public void RenewSeason(Action onRenewed) => RequestBattleAreaGlobalData(season =>
    {
        if (season is not null) onRenewed();
    }, SendOptions.Silent);

    private void Apply(ArenaRequestStateParse? reply)
    {
        if (reply is not { code: 0, data: { } state }) return;

        Enter(state.status, state.seasonId, state.frontSeasonId);
        lowestVersion.Value = state.version;
        SetLeftTicketCount(state.challengeTimeLeft);
        MarkBadges(state.achievementId);
    }

    private void Apply(ArenaGloableMessageParse reply)
    {
        var data = reply.data!;
        Enter(data.seasonStatus, data.seasonId, data.frontSeasonId);
        ArenaData = reply;
        lowestVersion.Value = data.version;
        periodEnd.Value = Deadline.In(TimeSpan.FromMilliseconds(data.LeftFreshTime));
        MarkBadges(data.achievementId);
        if (data.newSeason) StartSeason(data.seasonId);
        else SetIsArenaSeasonStartExchangeTip(false);
        if (data.arenaResource is { } resource) Apply(resource);
        if (data.arena is { } own) Apply(own);
        SetCurrentRank(data.currentRank);
        SetIsArenaSeasonStart(data.newSeason);
        AnniversaryManager.Instance.Adopt(data);
        data.buffAddRate = data.bufferDataList.Sum(buff => buff.buffAddition);
        ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_buff_addition, data.buffAddRate);
        Adopt(data.skipCardItem);
        SetLeftLikeCount(data.leftLikeNum);
    }

    private void Apply(ArenaResourceData resource)
    {
        SetCurrentTokens(resource.token);
        SetToken2(resource.token2);
        ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_arena_tickets, resource.challengeTimeLeft);
        SetLeftTicketCount(resource.challengeTimeLeft);
        LimitGiftTickets();

        // The server lists only what was bought this week.
        foreach (var row in GetArenaShopGoods()) SetArenaShopWeeklyHasBuyCountById(row.Id, 0);
        resource.arenaShopBuyCount.ForEach(StoreBuyCount);
    }

    private void Apply(ArenaBaseData own)
    {
        SetSessionMaxTier(own.maxTier);
        SetWeekMaxTier(own.weekMaxTier);
        SetCurrentHonorScore(own.score);
        SetShowLastWeekReward(own.lastWeekReward);
        SetShowCurrentTier(own.showCurrentTier && ArenaKeys.TierShown.Value != WeekName);
    }

    /// <summary>While no season runs, everything stays with the last one.</summary>
    private void Enter(ArenaStatus status, int running, int last)
    {
        ServerArenaId = status == ArenaStatus.NOT_OPEN ? last : running;
        SetArenaState(status);
    }

    private static void MarkBadges(List<int> badges)
    {
        foreach (var badge in badges)
            AchievementDataManager.Instance.UpdateSysAchievementInfo(badge, 0, isFromLogin: false, SysAchievement.Receivable);
    }

    /// <summary>Forgets how battles were skipped, and the wins of a season that had the same number.</summary>
    private void StartSeason(int seasonId)
    {
        ResetEverySeasonFirstStepWinTimes(seasonId);
        SetUserLastSkipSelect(false);
        SetSkipBattleDetailAnimation(false);
        SetShowSkipBattleDetailAnimationDialog(false);
    }

    /// <summary>Tells those who show tokens that a purchase has changed them.</summary>
    public void AnnounceTokens()
    {
        SetCurrentTokens(GetCurrentTokens());
        SetToken2(GetToken2());
    }

    private static void Adopt(CBagItem? total)
    {
        if (total is not null) GoodsTotals.Adopt([total]);
    }

    /// <summary>Sends a request. Its event gets every readable reply; an empty or unreadable one counts as a failure.</summary>
    /// <param name="answered">Null for a signal that <paramref name="apply"/> raises.</param>
    /// <param name="apply">Gets the reply before the listeners do, or null.</param>
    private static void Send<TReply, TData>(
        int message, object? request, Signal<RemoteCallBackState, TReply?>? answered, Action<TReply?> apply, SendOptions options)
        where TReply : MessageDataTemplate<TData>, new() =>
        NetWorkManager.Instance.Send<TData>(message, request, reply =>
        {
            var record = reply.IsOk || reply.IsRefused
                ? new TReply { code = reply.Code, data = reply.Data, message = reply.Message }
                : null;
            apply(record);
            answered?.Raise(record is null ? RemoteCallBackState.FAILED : RemoteCallBackState.SUCCESS, record);
        }, options with { Scenes = options.Scenes ?? weekReward, InTurn = true });
}
