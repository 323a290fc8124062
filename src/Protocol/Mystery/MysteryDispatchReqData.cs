namespace Brenvale.Protocol;

/// <summary>Sends characters on a task.</summary>
public sealed record MysteryDispatchReqData(int secretId, int id, List<int> charIdList, int isVip);
