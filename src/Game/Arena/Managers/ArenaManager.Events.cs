using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The events. Those of a request carry its reply, whatever its code, or null when no readable one came.</summary>
public sealed partial class ArenaManager
{
    public Signal AreaGlobalDataRefresh { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestBuyTicketDataParse?> AreaResourceDataRefresh { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestMatchDataParse?> ArenaMatchOpponentData { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestRefreshOpponentParse?> ArenaRefreshOpponentData { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestArenaResultDataParse?> ArenaRefreshBattleResultData { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestResultRewardParse?> ArenaResultRewardCallBackData { get; } = new();
    public Signal<RemoteCallBackState, UsePackItemParse?> UsePackItemCallBack { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestStateParse?> ArenaStateCallBack { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestTokenExchangeToken2Parse?> ArenaTokenExchangeToken2CallBack { get; } = new();
    public Signal<RemoteCallBackState, ArenaRequestShopExchangeParse?> ArenaShopExchangeCallBack { get; } = new();
    public Signal<RemoteCallBackState, ArenaShopResData?> ArenaShopListCallBack { get; } = new();
    public Signal<RemoteCallBackState, ArenaRankDataParse?> ArenaRankListCallBack { get; } = new();
    public Signal<RemoteCallBackState, ArenaLastRankResData?> ArenaLastSeasonRankListCallBack { get; } = new();
    public Signal<RemoteCallBackState, ArenaLikeResData?> ArenaLikeResDataAction { get; } = new();
    public Signal<RemoteCallBackState, ArenaLastRankRewardResData?> ArenaLastRankRewardResDataAction { get; } = new();
    public Signal<RemoteCallBackState, ArenaChangeModelData?> ArenaChangeModeAction { get; } = new();
    public Signal<RemoteCallBackState, ArenaSuccessTipData?> ArenaSuccessTipAction { get; } = new();

    /// <summary>A count or a stored value has changed.</summary>
    public Signal ArenaTicketCountChange { get; } = new();
    public Signal ArenaTokenChange { get; } = new();
    public Signal ArenaLeftLikeNumChanged { get; } = new();
    public Signal<ArenaShopItemData> OnArenaShopListDataUpdateEvent { get; } = new();

    /// <summary>The announcement of the arena is about to open.</summary>
    public Signal ArenaOpenedCallBack { get; } = new();

    // Screens raise the others when they close or have done their part.
    public Signal OnArenaShopExchangeSuccessAction { get; } = new();
    public Signal<bool> ArenaGuidePanelClosed { get; } = new();
    public Signal<BattleResultRewardData> ArenaBattleResultRewardPanelClosed { get; } = new();
    public Signal<bool> ArenaBattleResultPanelClosed { get; } = new();
    public Signal<ArenaWeekRewardResponseData?> ArenaTierLastWeekResultPanelClosedCallback { get; } = new();
    public Signal ArenaBattlePrepareCompleteEvent { get; } = new();
    public Signal ArenaPriorityDialogCloseEvent { get; } = new();
    public Signal ArenaRankLastSeasonListPanelClosed { get; } = new();
}
