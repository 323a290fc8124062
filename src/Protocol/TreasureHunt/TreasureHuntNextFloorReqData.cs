namespace Brenvale.Protocol;

/// <summary>Goes through the open door of a floor.</summary>
public sealed record TreasureHuntNextFloorReqData(int id, int curFloorId);
