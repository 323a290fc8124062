namespace Brenvale.Protocol;

/// <summary>The tasks after a bind.</summary>
/// <param name="targetInviteSum">How many players the friend has invited.</param>
public sealed record ResBindData(
    List<InviteTaskData> inviteTaskList, List<InviteTaskData> bindTaskList, long bindId, string bindName, int targetInviteSum)
{
    /// <summary>The <c>bindId</c> of the friend who comes with the game: no account has it, and the analytics can hold it.</summary>
    public const int BuiltInFriend = int.MaxValue;
}
