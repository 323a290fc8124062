using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The events. Those of a request carry its reply, whatever its code, or null when no readable one came.</summary>
public sealed partial class ArenaManager
{
    public Action<RemoteCallBackState, ArenaGloableMessageParse?>? AreaGloableDataRefresh;
    public Action<RemoteCallBackState, ArenaRequestBuyTicketDataParse?>? AreaResourceDataRefresh;
    public Action<RemoteCallBackState, ArenaRequestMatchDataParse?>? ArenaMatchOpponentData;
    public Action<RemoteCallBackState, ArenaRequestRefreshOpponentParse?>? ArenaRefreshOpponentData;
    public Action<RemoteCallBackState, ArenaRequestArenaResultDataParse?>? ArenaRefreshBattleResultData;
    public Action<RemoteCallBackState, ArenaRequestResultRewardParse?>? ArenaResultRewardCallBackData;
    public Action<RemoteCallBackState, UsePackItemParse?>? UsePackItemCallBack;
    public Action<RemoteCallBackState, ArenaRequestStateParse?>? ArenaStateCallBack;
    public Action<RemoteCallBackState, ArenaRequestTokenExchangeToken2Parse?>? ArenaTokenExchangeToken2CallBack;
    public Action<RemoteCallBackState, ArenaRequestShopExchangeParse?>? ArenaShopExchangeCallBack;
    public Action<RemoteCallBackState, ArenaShopResData?>? ArenaShopListCallBack;
    public Action<RemoteCallBackState, ArenaRankDataParse?>? ArenaRankListCallBack;
    public Action<RemoteCallBackState, ArenaLastRankResData?>? ArenaLastSeasonnRankListCallBack;
    public Action<RemoteCallBackState, ArenaLikeResData?>? ArenaLikeResDataAction;
    public Action<RemoteCallBackState, ArenaLastRankRewardResData?>? ArenaLastRankRewardResDataAction;
    public Action<RemoteCallBackState, ArenaChangeModelData?>? ArenaChangeModeAction;
    public Action<RemoteCallBackState, ArenaSuccessTipData?>? ArenaSuccessTipAction;

    /// <summary>A count or a stored value has changed.</summary>
    public Action? ArenaTicketCountChange;
    public Action? ArenaTokenChange;
    public Action? ArenaLeftLikeNumChanaged;
    public Action<ArenaShopItemData>? OnArenaShopListDataUpdateEvent;

    /// <summary>The announcement of the arena is about to open.</summary>
    public Action? ArenaOpenedCallBack;

    // Screens raise the others when they close or have done their part.
    public Action? OnArenaShopExchangeSuccessAction;
    public Action? AreanShopShowAction;
    public Action<bool>? ArenaGuidePanelClosed;
    public Action<BattleResultRewardData>? ArenaBattleResultRewardPanelClosed;
    public Action<bool>? ArenaBattleResultPanelClosed;
    public Action<ArenaWeekRewardResponseData?>? ArenaTierLastWeekResultPanelClosedCallback;
    public Action? ArenaBatterPrepareCompleteEvent;
    public Action? ArenaPriorityDialogCloseEvent;
    public Action? ArenaRankLastSeasonListPanelClosed;
}
