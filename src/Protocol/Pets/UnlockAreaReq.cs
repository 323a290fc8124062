namespace Brenvale.Protocol;

/// <summary>Opens an area whose level is reached.</summary>
public sealed record UnlockAreaReq(int id);
