using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Goods that an event has given.</summary>
public sealed record WonGoods(List<CBagItem> Goods, Action OnClosed);
