namespace Brenvale.Protocol;

/// <summary>Gives a gift to a pet.</summary>
public sealed record SendGiftReq(int giftId, int petId);
