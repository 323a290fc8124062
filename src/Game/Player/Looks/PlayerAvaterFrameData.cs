namespace Brenvale.Game.Player;

/// <summary>One frame around the head picture.</summary>
/// <param name="mBgGetType">0 is free, 1 to 3 are won in rank lists, 4 is the VIP's, 5 and 6 are other rewards.</param>
/// <param name="mBgName">The name of a <see cref="PlayerIconBg"/>.</param>
public sealed record PlayerAvaterFrameData(
    int mBgId, string mBgDesc, int mBgGetType, string mBgName, int nameId, int mBgKitName, bool IsNew)
{
    public bool IsUnlock => mBgGetType switch
    {
        0 => true,
        >= 1 and <= 3 => PlayerDataManager.Instance.GetF1_AroundWorld_Puzzle_HeadBgLockState(mBgName),
        4 => PlayerDataManager.Instance.IsVipInEffect(),
        5 or 6 => LookKeys.FrameOwned(mBgName).Value,
        _ => false,
    };

    internal bool CountsAsOwned => mBgGetType != 6 && IsUnlock;
}
