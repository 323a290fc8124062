namespace Brenvale.Protocol;

/// <summary>The player who leads a rank list. Head and frame are names of their enumerations, or numbers.</summary>
public sealed record ActRankListTop1ResDataConfig(
    ActRankListType activityType, int activityId, int userId, string playerName, string playerIcon, string playerIconBg);
