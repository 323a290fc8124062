namespace Brenvale.Protocol;

/// <summary>The tasks after a bind.</summary>
/// <param name="targetInviteSum">How many players the friend has invited.</param>
public sealed record ResBindData(
    List<InviteTaskData> inviteTaskList, List<InviteTaskData> bindTaskList, long bindId, string bindName, int targetInviteSum);
