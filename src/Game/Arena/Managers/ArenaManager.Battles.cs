/*
 * Sends the requests around a battle and enters their replies into the player's goods and stored
 * counts. Each request goes through Send with the signal that carries its reply and a callback
 * that acts on accepted codes. The usual path is a match, which uses a ticket, and then the
 * result, which brings new totals and rewards. Buying tickets, changing the opponent and claiming
 * the week's reward stand beside that path. Where a reply holds a total it replaces the local one;
 * otherwise Take subtracts the price locally.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>Tickets, matches and the results of battles.</summary>
public sealed partial class ArenaManager
{
    /// <summary>
    /// These numbers go along with changes of goods as their scene. The week's reward uses two:
    /// WeekCoinScene for its goods and RewardScene for its diamonds.
    /// </summary>
    private const int RewardScene = 27;
    private const int WeekCoinScene = 51;
    private const int TicketCoinScene = 12;
    private const int OpponentCoinScene = 13;

    /// <summary>The match came back, and its ticket had been spent before.</summary>
    public bool HadCostTicketBefore;

    /// <summary>There was a match since the main screen was last open.</summary>
    public bool HadPlayedArena;

    /// <summary>The battle that is being shown.</summary>
    public ArenaMatchResultData? CurArenaMatchResultData;

    /// <summary>The points of the celebration before and after the latest battle; -1 without one.</summary>
    public int TaskProgressOldNum { get; set; } = -1;

    /// <summary>
    /// Set together with TaskProgressOldNum from each battle result, so the two belong to the same
    /// battle.
    /// </summary>
    public int TaskProgressNewNum { get; set; } = -1;

    public void RequestBuyTicket() => Send<ArenaRequestBuyTicketDataParse, ArenaBuyChallengeCountData>(
        NetMessageId.ARENA_REQUEST_BYBATTLETICKET_MESSAGE, null, TicketBuyAnswered, reply =>
        {
            // A repeated request is entered like a successful one, provided that the reply brings
            // its data.
            if (reply is { code: 0 or NetWorkErrorCode.USER_REQUEST_REPEAT, data: { } bought }) Apply(bought);
            else if (reply is { code: NetWorkErrorCode.USER_DIAMOND_NOTENOUGH, data: { } counts })
                Player.SetGoods(GoodsType.Diamond, counts.diamond, -1);
        }, new());

    public void RequestMatchOpponentBattle(bool isInGuide, bool isVip)
    {
        // Cleared before sending, so a match that fails does not keep the answer of the one
        // before.
        HadCostTicketBefore = false;
        Send<ArenaRequestMatchDataParse, ArenaMatchData>(
            NetMessageId.ARENA_MATCH_OPPONENT_MESSAGE, new ArenaMatchRequest(isInGuide, isVip), MatchAnswered, reply =>
            {
                if (reply is not { code: 0, data: { } match }) return;

                DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.JoinAreanTimes);
                // The ticket is counted down when the match is accepted and not when the request
                // leaves, so a refused match takes none here.
                ChangeLeftTicketCount(-1);
                (HadCostTicketBefore, HadPlayedArena) = (match.preCostTickNum == 1, true);
            }, Business);
    }

    public void RequestRefreshOpponentData() => Send<ArenaRequestRefreshOpponentParse, ArenaSwitchOpponentData>(
        NetMessageId.ARENA_REFRESH_OPPONENT_MESSAGE, null, OpponentAnswered, reply =>
        {
            // Turns the number of changes into a place in the paid ones, from 0. With 2 free
            // changes the third gives 3 - 1 - 2 = 0, the first paid one, while the second gives
            // -1. Take does nothing when there is no price.
            if (reply is { code: 0, data: { } change })
                Take(GetRefreshOpponentConsume(change.switchOpponentTime - 1 - FreeRefreshReplaceOpponent), OpponentCoinScene);
        }, new());

    /// <param name="uuid">The same for every attempt to spend the same goods.</param>
    public void RequestUsePackItem(GoodsType useItemId, int useNum, string uuid) => Send<UsePackItemParse, UsePackItemData>(
        NetMessageId.USE_PACK_ITEM, new UsePackItemRequest((int)useItemId, useNum), PackItemAnswered,
        _ => { }, new() { AlertOnFailure = false, Uuid = uuid });

    public void RequestArenaResultData(bool isGuide) => Send<ArenaRequestArenaResultDataParse, ArenaMatchResultData>(
        NetMessageId.ARENA_BATTLE_RESULT_MESSAGE, isGuide, ResultAnswered, reply =>
        {
            if (reply is { code: 0, data: { } result }) Apply(result);
        }, new() { DimScreen = true });

    /// <summary>Claims the reward for last week's rank.</summary>
    public void RequestArenaResultRewardData() => Send<ArenaRequestResultRewardParse, ArenaWeekRewardResponseData>(
        NetMessageId.ARENA_RESULT_RESULT_MESSAGE, null, RewardAnswered,
        reply =>
        {
            if (reply is { code: 0, data: { } reward }) Apply(reward);
        }, new());

    private void Apply(ArenaBuyChallengeCountData bought)
    {
        // Without the counts nothing is entered, neither the ticket nor its price.
        if (bought.arenaResource is not { } counts) return;

        // After an unanswered purchase the server has taken more than one price.
        if (counts.buyChallengeTime != Season?.HadBuyTicketCount + 1) LostReplies.Note();
        // Keeps the loaded season in step with the stored count. Without a season just this step
        // is skipped.
        if (Season?.arenaResource is { } own)
            (own.challengeTimeLeft, own.buyChallengeTime) = (counts.challengeTimeLeft, counts.buyChallengeTime);
        // Comes before SetLeftTicketCount, whose signal makes listeners read the counts, so they
        // find the bought ticket already there.
        Player.SetGoods(GoodsType.Arena_Ticket, Player.GetGoods(GoodsType.Arena_Ticket) + 1);
        SetLeftTicketCount(counts.challengeTimeLeft);
        // The count after the purchase is also the number of the ticket just bought: a count of 3
        // looks up the price of the third. Diamonds are set to the total in the reply, other goods
        // are subtracted. A ticket without a price row takes nothing.
        foreach (var (type, count) in BuyTicketNeedGoodsNum(counts.buyChallengeTime) ?? [])
        {
            if (type == GoodsType.Diamond) Player.SetGoods(type, bought.diamond, 2);
            else Take(new(type, count), TicketCoinScene);
        }
    }

    private void Apply(ArenaWeekRewardResponseData reward)
    {
        GoodItemsManager.Instance.RewardGoodsTeamsById(reward.goodsTeamConfigId, WeekCoinScene);
        // Follows the granting of goods, so the total in the reply has the last word. 0 is a valid
        // total here, and a negative number leaves the diamonds alone.
        if (reward.diamond >= 0) Player.SetGoods(GoodsType.Diamond, reward.diamond, RewardScene);
        SetToken2(reward.token2);
    }

    /// <summary>Takes a price that the server has booked without telling the new count.</summary>
    private static void Take(GoodsItemData? price, int scene)
    {
        // Works from the local count: 120 with a price of 50 becomes 70.
        if (price is not null) Player.SetGoods(price.Type, Player.GetGoods(price.Type) - price.Count, scene);
    }

    private void Apply(ArenaMatchResultData result)
    {
        // Written before the other steps, so the result can still be shown if the game ends during
        // them.
        ArenaKeys.UnseenBattle.Value = Json.Write(result);
        // The match has already lowered the ticket count, so the gift tickets are now cut to fit
        // it.
        LimitGiftTickets();
        // This and the next line replace the totals, and a negative number changes nothing.
        SetCurrentTokens(result.token);
        SetStarToken(result.starToken);
        SetSessionMaxTier(result.maxTier);
        SetWeekMaxTier(result.weekMaxTier);
        UpdateFallRewardItem(result.bonusItem);
        Season?.photoGetTimes = result.rewardPhotoTime;
        // A count of 0 is not written, so the player's photos stay as they are. The diamonds below
        // follow the same rule.
        if (result.bagPhotoNum > 0) Player.SetGoods(GoodsType.Photo, result.bagPhotoNum);
        if (result.diamond > 0) Player.SetGoods(GoodsType.Diamond, result.diamond, RewardScene);
        if (result.tierUpgradeId > 0) GoodItemsManager.Instance.RewardGoodsTeamsById(result.tierUpgradeId, RewardScene);
        SevenSignManager.Instance.AddTaskFinishCount(SevenSignTaskType.JoinArena, 1);
        if (result.win) DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.ArenaWinTimes);
        (TaskProgressOldNum, TaskProgressNewNum) = (result.oldNum, result.newNum);
        SaleGiftManager.Instance.TryResetArenaTotalWinTimes();
        // Called for every win; the method itself checks that the season is in its first week.
        if (result.win) AddEverySeasonFirstStepWinTimes();
    }

    /// <summary>For what the player has chosen: without an answer the player is asked to try again.</summary>
    private static SendOptions Business =>
        new() { AlertOnFailure = false, AlertWithoutNetwork = true, OfferRetry = true };
}
