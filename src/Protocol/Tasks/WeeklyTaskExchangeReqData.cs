namespace Brenvale.Protocol;

/// <summary>Exchanges weekly tokens for an item.</summary>
public sealed record WeeklyTaskExchangeReqData(int id);
