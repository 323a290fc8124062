namespace Brenvale.Game.Pets;

/// <summary>What has just been made.</summary>
/// <param name="BuildId">The id of the furniture or of the house's model.</param>
public sealed record BuildRewardPanelData(PetHomeLevelRewardType RewardType, int BuildId);
