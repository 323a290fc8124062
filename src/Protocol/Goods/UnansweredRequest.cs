namespace Brenvale.Protocol;

/// <summary>A change of goods whose reply the game never took, because it was killed or the player cancelled.</summary>
/// <param name="uuid">The uuid under which it was sent.</param>
/// <param name="add">The request, if it was an add.</param>
/// <param name="spend">The kind and amount, if it was a spend.</param>
/// <param name="isOwed">The add is booked if it never arrived. Every other request is undone if it did.</param>
public sealed record UnansweredRequest(string uuid, GoodsSynAddSubData? add = null, GoodsSynInitItem? spend = null, bool isOwed = false);
