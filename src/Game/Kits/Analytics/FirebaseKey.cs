/*
 * Forms the names of remote settings by joining a common prefix to each constant's own identifier,
 * so UpstairFreeGiveTicketCount becomes "BV_UpstairFreeGiveTicketCount". Since nameof supplies the
 * second half, renaming a constant also renames the setting, and odd spellings are part of the
 * name. The getters of FirebaseMgr take such a key with a default, and return the default whatever
 * the key is.
 */
namespace Brenvale.Game.Kits;

/// <summary>The names of the remote settings.</summary>
public static class FirebaseKey
{
    /// <summary>
    /// A change here renames every setting below at once. The names are compile-time constants, so
    /// assemblies that use them must be rebuilt to see it.
    /// </summary>
    private const string Game = "BV_";

    public const string EnterFreeLevelInterstitialSwitch = Game + nameof(EnterFreeLevelInterstitialSwitch);
    public const string LevelOperateHelpFlickAlert = Game + nameof(LevelOperateHelpFlickAlert);
    public const string FirebaseDoubleRefersToEnlarge = Game + nameof(FirebaseDoubleRefersToEnlarge);
    public const string FirebaseShadowSetting = Game + nameof(FirebaseShadowSetting);
    public const string UpstairFreeGiveTicketCount = Game + nameof(UpstairFreeGiveTicketCount);
    /// <summary>
    /// Four groups of names, two for Upstair and two for ClimbTower, share the same three endings:
    /// the resurrection count, the tips count and the stair index. IsEntityModelOpenCN stands
    /// between the second and the third group and belongs to none.
    /// </summary>
    public const string UpstairChangAnMaxWatchVideoResurrectionCount = Game + nameof(UpstairChangAnMaxWatchVideoResurrectionCount);
    public const string UpstairChangAnMaxWatchVideoTipsCount = Game + nameof(UpstairChangAnMaxWatchVideoTipsCount);
    public const string UpstairChangAnSpecialDataStairIndex = Game + nameof(UpstairChangAnSpecialDataStairIndex);
    public const string UpstairTroyMaxWatchVideoResurrectionCount = Game + nameof(UpstairTroyMaxWatchVideoResurrectionCount);
    public const string UpstairTroyMaxWatchVideoTipsCount = Game + nameof(UpstairTroyMaxWatchVideoTipsCount);
    public const string UpstairTroySpecialDataStairIndex = Game + nameof(UpstairTroySpecialDataStairIndex);
    public const string IsEntityModelOpenCN = Game + nameof(IsEntityModelOpenCN);
    public const string ClimbTowerFastFuriousMaxWatchVideoResurrectionCount =
        Game + nameof(ClimbTowerFastFuriousMaxWatchVideoResurrectionCount);
    public const string ClimbTowerFastFuriousMaxWatchVideoTipsCount = Game + nameof(ClimbTowerFastFuriousMaxWatchVideoTipsCount);
    public const string ClimbTowerFastFuriousSpecialDataStairIndex = Game + nameof(ClimbTowerFastFuriousSpecialDataStairIndex);
    public const string ClimbTowerFragmentActivityMaxWatchVideoResurrectionCount =
        Game + nameof(ClimbTowerFragmentActivityMaxWatchVideoResurrectionCount);
    public const string ClimbTowerFragmentActivityMaxWatchVideoTipsCount = Game + nameof(ClimbTowerFragmentActivityMaxWatchVideoTipsCount);
    public const string ClimbTowerFragmentActivitySpecialDataStairIndex = Game + nameof(ClimbTowerFragmentActivitySpecialDataStairIndex);
    /// <summary>
    /// Open and Close are two settings with names of their own, not two values of one.
    /// </summary>
    public const string OneClickStitching_Open = Game + nameof(OneClickStitching_Open);
    public const string OneClickStitching_Close = Game + nameof(OneClickStitching_Close);
}
