namespace Brenvale.Protocol;

/// <summary>Starts an attempt at the challenge in a cell.</summary>
public sealed record TreasureHuntCostPowerReqData(int id, int pos);
