namespace Brenvale.Protocol;

/// <summary>The sky of the island: the one asked for, or the one that it has.</summary>
public sealed record SetSkyData(int skyId);
