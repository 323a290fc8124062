namespace Brenvale.Protocol;

/// <summary>Pays for a floor.</summary>
/// <param name="useOpeartorNum">1 when the building will be skipped.</param>
/// <param name="costItemIdList">The props that the player takes along.</param>
public sealed record TowerStartRequest(TowerAttributeValue towerTypeId, int towerId, int useOpeartorNum, List<int> costItemIdList)
    : TowerRequest(towerTypeId, towerId);
