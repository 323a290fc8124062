namespace Brenvale.Protocol;

/// <summary>Binds the code of the friend who invited the player.</summary>
public sealed record ReqBindCode(int activityId, string codeid);
