namespace Brenvale.Protocol;

/// <summary>A request about one tower.</summary>
public interface ITowerRequest
{
    TowerAttributeValue towerTypeId { get; }
}
