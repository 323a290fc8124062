namespace Brenvale.Protocol;

/// <summary>Names a tower and, where one is meant, a floor.</summary>
public record TowerRequest(TowerAttributeValue towerTypeId, int towerId = 0) : ITowerRequest;
