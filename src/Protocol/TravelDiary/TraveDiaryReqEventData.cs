namespace Brenvale.Protocol;

/// <summary>Tells what the player has done, of the kinds that only the game knows.</summary>
public sealed record TraveDiaryReqEventData(int eventType, int subEventType, int subEventVal, int travelId);
