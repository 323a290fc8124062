namespace Brenvale.Protocol;

/// <summary>Asks for the player's code and tasks.</summary>
public sealed record ReqGetInviteTaskList(int activityId);
