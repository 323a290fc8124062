namespace Brenvale.Game.Player;

/// <summary>Ties added goods to the character or level that earned them.</summary>
/// <param name="Type">An <see cref="AddGoodsFlagType"/>.</param>
/// <param name="IsCanRewardMulti">1 when the reward may be multiplied.</param>
public sealed record AddGoodsFlagData(int Type, int Id, int IsCanRewardMulti = 1);
