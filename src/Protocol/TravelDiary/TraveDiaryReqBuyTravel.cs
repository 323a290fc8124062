namespace Brenvale.Protocol;

/// <summary>Buys miles for diamonds.</summary>
public sealed record TraveDiaryReqBuyTravel(int taskId, int travelId);
