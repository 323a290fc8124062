namespace Brenvale.Protocol;

/// <summary>Claims the reward of a task.</summary>
public sealed record ReqGetInviteReward(int activityId, int id);
