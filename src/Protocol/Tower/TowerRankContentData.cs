namespace Brenvale.Protocol;

/// <summary>A tower's rank list with the player's own row.</summary>
public sealed record TowerRankContentData(List<TowerRankListItemData> rankList, TowerRankListItemData myRank);
