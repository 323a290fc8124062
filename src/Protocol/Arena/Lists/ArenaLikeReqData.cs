namespace Brenvale.Protocol;

/// <summary>Likes one of last week's first three.</summary>
public sealed record ArenaLikeReqData(string toUserId);
