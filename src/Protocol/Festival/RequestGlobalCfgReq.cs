namespace Brenvale.Protocol;

/// <summary>Asks for the state of the festival.</summary>
public sealed record RequestGlobalCfgReq(int activityId);
