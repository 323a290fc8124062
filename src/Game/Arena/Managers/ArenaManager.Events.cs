/*
 * Holds the signals through which the arena's logic and its screens reach each other without
 * direct calls. The manager hands a signal with a reply type to Send, and screens listen for the
 * answer. Signals for counts carry no value, so a listener reads the new count from the manager.
 * Each signal is created once with the manager and can't be replaced, so listeners stay on the
 * same object.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The events. Those of a request carry its reply, whatever its code, or null when no readable one came.</summary>
public sealed partial class ArenaManager
{
    public Signal DataRefreshed { get; } = new();
    /// <summary>
    /// Refusals arrive here too, so a listener has to check for null and then the code before it
    /// uses the data. The same holds for the other signals with a reply.
    /// </summary>
    public Signal<RemoteCallBackState, ArenaRequestBuyTicketDataParse?> TicketBuyAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestMatchDataParse?> MatchAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestRefreshOpponentParse?> OpponentAnswered { get; } = new();
    /// <summary>
    /// For code 0 the manager also enters the result into the player's counts.
    /// </summary>
    public Signal<RemoteCallBackState, ArenaRequestArenaResultDataParse?> ResultAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestResultRewardParse?> RewardAnswered { get; } = new();
    public Signal<RemoteCallBackState, UsePackItemParse?> PackItemAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestStateParse?> StateAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestTokenExchangeToken2Parse?> TokenExchangeAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestShopExchangeParse?> ShopExchangeAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaShopResData?> ShopAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaRankDataParse?> RanksAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaLastRankResData?> LastRanksAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaLikeResData?> LikeAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaLastRankRewardResData?> LastRankRewardAnswered { get; } = new();
    public Signal<RemoteCallBackState, ArenaChangeModelData?> KitsSuggested { get; } = new();
    public Signal<RemoteCallBackState, ArenaSuccessTipData?> AdviceAnswered { get; } = new();

    /// <summary>A count or a stored value has changed.</summary>
    public Signal TicketsChanged { get; } = new();
    /// <summary>
    /// ChangeCurrentTokens raises it, but SetCurrentTokens does not. A listener that must see both
    /// also needs the player's GoodsChanged, as ArenaTokenGoal does.
    /// </summary>
    public Signal TokensChanged { get; } = new();
    /// <summary>
    /// Raised by each call of SetLeftLikeCount, so the number may be the same as before.
    /// </summary>
    public Signal LikesChanged { get; } = new();
    public Signal<ArenaShopItemData> ShopItemChanged { get; } = new();

    /// <summary>The announcement of the arena is about to open.</summary>
    public Signal Opened { get; } = new();

    // Screens raise the others when they close or have done their part.
    public Signal Exchanged { get; } = new();
    public Signal<bool> GuideClosed { get; } = new();
    public Signal<BattleResultRewardData> RewardClosed { get; } = new();
    public Signal<bool> ResultClosed { get; } = new();
    public Signal<ArenaWeekRewardResponseData?> WeekRewardClaimed { get; } = new();
    public Signal BattlePrepared { get; } = new();
    public Signal PriorityDialogClosed { get; } = new();
    public Signal LastRanksClosed { get; } = new();
}
