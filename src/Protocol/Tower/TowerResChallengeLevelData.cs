namespace Brenvale.Protocol;

/// <summary>A floor that can be started.</summary>
/// <param name="effectCount">How often, in percent, a prop turns a slow placement into a quick one.</param>
public sealed record TowerResChallengeLevelData(TowerLevelconfig towerLevel, int effectCount);
