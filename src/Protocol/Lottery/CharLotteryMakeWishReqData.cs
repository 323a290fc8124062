namespace Brenvale.Protocol;

/// <summary>Asks for a board with a character's pieces.</summary>
public sealed record CharLotteryMakeWishReqData(int charId);
