namespace Brenvale.Game.Store;

/// <summary>How the products with this handler are given, for purchases and restores alike.</summary>
internal sealed record ProductGrant(ProductHandler Handler, Action<Purchase> Give);
