namespace Brenvale.Game.Ads;

/// <summary>The choice between a video and an ad ticket, and what follows from each.</summary>
/// <param name="IsNeedCostTicket">The offer panel spends the ticket itself; otherwise the feature's reward request does.</param>
public sealed record AdPropsUseData(
    WatchVideoRewardType VideoRewardType,
    bool IsNeedCostTicket,
    Action OnClickWatchVideo,
    Action OnUseAdTicketAction,
    Action OnCostAdSuccessAction);
