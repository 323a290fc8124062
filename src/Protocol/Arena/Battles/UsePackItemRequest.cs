namespace Brenvale.Protocol;

/// <summary>Spends goods whose effect the server decides, such as a skip card.</summary>
public sealed record UsePackItemRequest(int useItemId, int useNum);
