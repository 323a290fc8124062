namespace Brenvale.Protocol;

/// <summary>Asks for floors whose rewards wait.</summary>
/// <param name="start">The rows that the game has already.</param>
public sealed record LostRewardListReq(TowerAttributeValue towerTypeId, int start, int cnt) : TowerRequest(towerTypeId);
