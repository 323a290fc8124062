/*
 * Names the stored entries behind the player's looks: plain fields for single values, and methods
 * that build one key per head, frame or card. The strings are the keys of saved values, odd
 * spellings included, so changing one cuts players off from what they have stored under it.
 */
namespace Brenvale.Game.Player;

/// <summary>The stored keys of the player's name, head, frame and card. Heads and frames go by the names of their enumerations.</summary>
internal static class LookKeys
{
    public const string Name = "playerNameKey";

    public static readonly StoredInt Renames = new("changeNameCountKey");
    public static readonly StoredInt Head = new("playerAccountIconKey");
    public static readonly StoredInt Card = new("playerAccpuntCardKey");
    public static readonly StoredInt HeadsSeen = new("playerIconCountKey");
    public static readonly StoredInt FramesSeen = new("playerIconBgCountKey");
    public static readonly StoredInt CardsSeen = new("playerCardCountKey");
    public static readonly StoredInt HeadsOwned = new("UserUnlockPlayerAvaterCountKey");
    public static readonly StoredInt FramesOwned = new("AchiLoveAvaterFrameStateKey");

    /// <summary>
    /// The bool becomes part of the key as "True" or "False", which gives the VIP frame and the
    /// ordinary frame separate entries.
    /// </summary>
    public static StoredInt Frame(bool isVip) => new($"playerAccountIconBgKey{isVip}");

    public static StoredBool HeadOwned(string head) => new($"LuckyHeadUnLockStateKey{head}");

    public static StoredBool FrameOwned(string frame) => new($"PlayerAvaterFrameUnLockKey_{frame}");

    /// <summary>
    /// IconBg03 is stored under the bare key without a suffix; any other frame adds its name to it.
    /// </summary>
    public static StoredBool FrameOfFirstRanking(string frame) =>
        new($"f1HeadBgUnLockStateKey{(frame == nameof(PlayerIconBg.IconBg03) ? "" : frame)}");

    public static StoredBool FrameOfAroundWorld(string frame) => new($"aroundWorldUnLockStateKey{frame}");

    public static StoredBool FrameOfPuzzleModel(string frame) => new($"puzzleModelUnLockStateKey{frame}");

    public static StoredBool HeadIsNew(string head) => new($"AllIconUnLockStateKey_{head}");

    public static StoredBool FrameIsNew(string frame) => new($"AllIconBgUnLockStateKey_{frame}");

    public static StoredBool CardIsNew(int card) => new($"AllUnLockCardStateKey_{card}");
}
