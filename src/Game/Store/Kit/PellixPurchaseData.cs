namespace Brenvale.Game.Store;

/// <summary>What a purchase kit is started with.</summary>
public sealed record PellixPurchaseData(
    string url, string userID, string platformType, string productIdJsonArray, string gameID, string token, string? scene = null);
