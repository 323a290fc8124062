namespace Brenvale.Protocol;

/// <summary>The server's answer to a task event.</summary>
public sealed record TaskSystemReportResData(int code, TaskSystemReportMsgData? data);
