namespace Brenvale.Protocol;

/// <summary>Sends whoever fits on all tasks of a kind.</summary>
public sealed record MysteryAutoDispatchReqData(int secretId, List<int> idList, int isVip);
