namespace Brenvale.Protocol;

/// <summary>How far one task of the travel diary is.</summary>
public sealed record TravelDiaryTaskMsgData(int taskId, int status, int progress, int maxCondNum, int createTime);
