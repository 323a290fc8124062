namespace Brenvale.Game.Arena;

/// <summary>The frames that the arena gives, each of which is a kind of goods, too.</summary>
internal static class ArenaFrames
{
    /// <summary>The numbers of the frames behind their goods, in their order.</summary>
    private static readonly int[] frames =
        [13, 18, 21, 26, 29, 34, 39, 43, 47, 52, 56, 60, 64, 68, 73, 77, 81, 85, 90, 94, 98, 102, 107, 111];

    /// <summary>Null for any other goods.</summary>
    public static PlayerIconBg? Of(GoodsType type) => type is >= GoodsType.HeadBg_BattleArea_1 and <= GoodsType.HeadBg_BattleArea_24
        ? (PlayerIconBg)frames[type - GoodsType.HeadBg_BattleArea_1]
        : null;

    /// <summary>The first one that the player lacks; null when none is left.</summary>
    public static GoodsType? Next() => Enumerable.Range((int)GoodsType.HeadBg_BattleArea_1, frames.Length)
        .Select(type => (GoodsType?)type)
        .FirstOrDefault(type => !PlayerHeadManager.Instance.IsAvatarFrameUnlocked($"{Of(type!.Value)}"));

    public static void Wear(PlayerIconBg frame)
    {
        PlayerHeadManager.Instance.UnlockAvatarFrame(frame.ToString());
        PlayerDataManager.Instance.SetPlayerIconBg(frame, true);
        PlayerDataManager.Instance.SetPlayerIconBg(frame, false);
    }
}
