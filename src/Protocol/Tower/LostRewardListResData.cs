namespace Brenvale.Protocol;

/// <summary>Some floors whose rewards wait.</summary>
public sealed record LostRewardListResData(List<LostTowerLevel> towerLevelList);
