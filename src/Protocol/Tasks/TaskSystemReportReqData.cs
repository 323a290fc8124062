namespace Brenvale.Protocol;

/// <summary>One event that tasks may count.</summary>
/// <param name="isRepeat">1 when the level had been finished before.</param>
/// <param name="traveOpen">1 while the travel diary runs.</param>
/// <param name="towerLevelId">The levels of collected models.</param>
public sealed record TaskSystemReportReqData(
    int taskId, int taskType, int isRepeat, int num, int levelId, int traveOpen, List<int>? towerLevelId = null);
