namespace Brenvale.Protocol;

/// <summary>A target's level that the player owned already, and the crystal paid instead.</summary>
public sealed record LimitedCollectModelAndCrystal(int id, int modelId, int crystalId);
