namespace Brenvale.Protocol;

/// <summary>What a task paid.</summary>
/// <param name="changeItemList">The new counts of those goods.</param>
public sealed record ResGetInviteData(List<CBagItem> rewardList, List<CBagItem> changeItemList, int taskRewardModel, int id) : IGoodsTotals;
