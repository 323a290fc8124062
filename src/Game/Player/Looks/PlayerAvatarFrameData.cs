namespace Brenvale.Game.Player;

/// <summary>One frame around the head picture.</summary>
/// <param name="BgGetType">0 is free, 1 to 3 are won in rank lists, 4 is the VIP's, 5 and 6 are other rewards.</param>
/// <param name="BgName">The name of a <see cref="PlayerIconBg"/>.</param>
public sealed record PlayerAvatarFrameData(
    int BgId, string BgDesc, int BgGetType, string BgName, int NameId, int BgKitName, bool IsNew)
{
    public bool IsUnlocked => BgGetType switch
    {
        0 => true,
        >= 1 and <= 3 => PlayerDataManager.Instance.GetRankFrameIsUnlocked(BgName),
        4 => PlayerDataManager.Instance.IsVipInEffect(),
        5 or 6 => LookKeys.FrameOwned(BgName).Value,
        _ => false,
    };

    internal bool CountsAsOwned => BgGetType != 6 && IsUnlocked;
}
