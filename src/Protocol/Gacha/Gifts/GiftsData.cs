namespace Brenvale.Protocol;

/// <summary>The gacha's gift track and this round's draws.</summary>
public sealed record GiftsData(int id, int hunchTimes, List<GachaGift> giftList);
