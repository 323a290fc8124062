namespace Brenvale.Protocol;

/// <summary>What the paid start of a floor took.</summary>
public sealed record TowerCostPowerData(List<CBagItem> changeItemList) : IGoodsTotals;
