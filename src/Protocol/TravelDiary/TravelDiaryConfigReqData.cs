namespace Brenvale.Protocol;

/// <summary>Asks for the whole diary.</summary>
public sealed record TravelDiaryConfigReqData(int travelId);
