namespace Brenvale.Protocol;

/// <summary>The player's invitations; times are milliseconds.</summary>
/// <param name="bindId">The player whose code was bound; 0 for none.</param>
/// <param name="bindCode">The player's own code.</param>
public sealed record ResInviteTaskData(
    List<InviteTaskData> inviteTaskList, List<InviteTaskData> bindTaskList, long bindId, int userInviteSum, string bindName,
    string bindCode, int openState, long startTime, long endTime, long resTimes);
