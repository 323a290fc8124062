namespace Brenvale.Protocol;

/// <summary>Makes a piece of furniture from its plan.</summary>
public sealed record MakeFurnitureReq(int furnitureId);
