namespace Brenvale.Protocol;

/// <summary>A reward that the player received.</summary>
/// <param name="id">The target that paid it.</param>
/// <param name="typeId">A level, a head, a frame or a kind of goods.</param>
/// <param name="typeIdToId">The goods that replaced a level which the player had; 0 for none.</param>
public sealed record SpringRewardItemData(
    int id, int typeId, FestivalRewardType rewardType, int typeValue, int typeIdToId = 0, int typeIdToNum = 0);
