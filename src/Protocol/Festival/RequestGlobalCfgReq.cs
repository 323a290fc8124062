namespace Brenvale.Protocol;

/// <summary>Asks for the state of the festival.</summary>
/// <param name="finishedTaskId">The kits of tasks that the player has opened on the device, of which the server may not know.</param>
public sealed record RequestGlobalCfgReq(int activityId, List<int> finishedTaskId);
