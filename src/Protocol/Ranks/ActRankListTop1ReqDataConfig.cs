namespace Brenvale.Protocol;

/// <summary>One rank list.</summary>
/// <param name="activityId">The number of a board, or of an arena.</param>
public sealed record ActRankListTop1ReqDataConfig(int activityId, ActRankListType activityType);
