namespace Brenvale.Protocol;

/// <summary>A character of the lottery and the wishes made for it in this round.</summary>
public sealed record CharLotteryCharacterData(int charId, int wishTimes, int maxWishTimes);
