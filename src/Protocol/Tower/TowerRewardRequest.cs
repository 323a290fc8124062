namespace Brenvale.Protocol;

/// <summary>Takes the reward of a floor.</summary>
/// <param name="costAds">1 when an ad ticket replaces the video.</param>
public sealed record TowerRewardRequest(TowerAttributeValue towerTypeId, int towerId, GetTowerLevelRewardType type, int costAds)
    : TowerRequest(towerTypeId, towerId), IAdTicketRequest;
