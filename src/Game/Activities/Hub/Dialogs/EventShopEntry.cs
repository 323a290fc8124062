using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Goods that an event trades for its tokens.</summary>
/// <param name="Cycle">When the limit starts again: 1 every day, 2 every week, otherwise with the next round.</param>
/// <param name="Left">How often it can still be bought.</param>
/// <param name="Limit">0 or less for none.</param>
public sealed record EventShopEntry(CBagItem Goods, int Price, int Cycle, int Left, int Limit);
