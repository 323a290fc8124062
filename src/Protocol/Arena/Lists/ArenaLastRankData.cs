namespace Brenvale.Protocol;

/// <summary>A page of last week's list; the player's own row is always its last.</summary>
public sealed class ArenaLastRankData
{
    public List<ArenaRankListItemData> rankDataList = [];
    public int seasonId;
    public int stepId = -1;

    /// <summary>The likes that the player can still give today.</summary>
    public int leftLikeNum;

    /// <summary>The likes that the player has received.</summary>
    public int totalLike;
}
