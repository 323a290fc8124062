namespace Brenvale.Protocol;

/// <summary>One task as the server sees it.</summary>
public sealed record DailyTaskMsgData(int id, int taskId, int status, int num, int maxNum, int openStatus, int taskType, int timeUnit);
