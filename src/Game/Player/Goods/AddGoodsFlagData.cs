namespace Brenvale.Game.Player;

/// <summary>Ties added goods to the character or level that earned them.</summary>
/// <param name="type">An <see cref="AddGoodsFlagType"/>.</param>
/// <param name="isCanRewardMulty">1 when the reward may be multiplied.</param>
public sealed record AddGoodsFlagData(int type, int id, int isCanRewardMulty = 1);
