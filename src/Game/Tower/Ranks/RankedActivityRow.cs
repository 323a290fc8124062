namespace Brenvale.Game.Tower;

/// <summary>The columns that the tables of ranked activities share.</summary>
public sealed record RankedActivityRow(int KitId, int IsLeaderboard, string? RankListLanguageIds, string? RankListRewardList);
