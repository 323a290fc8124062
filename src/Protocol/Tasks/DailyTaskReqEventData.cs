namespace Brenvale.Protocol;

/// <summary>Reports progress for all tasks of the type of the named one.</summary>
public sealed record DailyTaskReqEventData(int configId, int num, List<int> finishTaskIds);
