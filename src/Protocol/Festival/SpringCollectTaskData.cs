namespace Brenvale.Protocol;

/// <summary>A task with characters or kits.</summary>
/// <param name="taskConditionVar">A character with what it must reach, or a kit: numbers joined by "_".</param>
public sealed record SpringCollectTaskData(
    int taskId, FestivalCollectTaskType taskType, string taskConditionVar, FestivalTaskStatus status, int taskLanguageId,
    List<CBagItem> rewardItem);
