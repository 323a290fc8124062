namespace Brenvale.Protocol;

/// <summary>How far the player is with one of the day's gift boxes.</summary>
public sealed record AdventureGift(int id, AdventureGiftStatus state, int curNum);
