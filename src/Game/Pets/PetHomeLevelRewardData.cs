namespace Brenvale.Game.Pets;

/// <summary>The reward that is presented after a level of the home was reached.</summary>
/// <param name="RewardId">The area, or the goods.</param>
public sealed record PetHomeLevelRewardData(PetHomeLevelRewardType RewardType, int RewardId, bool IsFromGuide = false);
