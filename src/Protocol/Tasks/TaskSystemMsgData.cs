namespace Brenvale.Protocol;

/// <summary>How far one daily task is.</summary>
public sealed record TaskSystemMsgData(int taskId, int status, int num, int openStatus, int taskType);
