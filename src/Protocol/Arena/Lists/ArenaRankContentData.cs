namespace Brenvale.Protocol;

/// <summary>A page of the running week's list; the player's own row is always its last.</summary>
public sealed class ArenaRankContentData
{
    public List<ArenaRankListItemData> rankList = [];

    /// <summary>1 when there is a list of last week.</summary>
    public int preRankStaus;
    public int preRankSeasonId;
    public int preRankStepId;
}
