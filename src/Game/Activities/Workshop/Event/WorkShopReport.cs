using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The fragments of a round, and the uuid under which the server books them once.</summary>
internal sealed record WorkShopReport(string Uuid, bool IsVip, List<CBagItem> Materials);
