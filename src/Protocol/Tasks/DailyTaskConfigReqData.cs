namespace Brenvale.Protocol;

/// <summary>Asks for the daily or the weekly tasks.</summary>
/// <param name="finishTaskIds">Tasks that the player can no longer do.</param>
public sealed record DailyTaskConfigReqData(List<int> finishTaskIds, List<DailyTaskActivityOpenStateReqDataConfig> actList);
