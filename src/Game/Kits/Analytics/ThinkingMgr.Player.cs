/*
 * Reports the player's progress as user properties. InitOrUpdateReportAssertInfo fetches values
 * itself, through ValueOf, while the flower and arena methods get theirs from the caller.
 * GetChannelStr serves both the channel property and the first events written by Start.
 */
using Brenvale.Game.Arena;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Kits;

/// <summary>How far the player has come.</summary>
public sealed partial class ThinkingMgr
{
    private const string PackageName = "com.brenvale.desktop";
    /// <summary>
    /// The distance between the two enums: added to a flower's type, it gives that flower's
    /// property. If RW were 3 and asset_flowerRW 40, the distance would be 37 and type 4 would
    /// become 41. Both enums must therefore list the flowers from RW to ZR in the same order and
    /// spacing.
    /// </summary>
    private const int FirstFlower = (int)ThinkingPropertyKey.asset_flowerRW - (int)CTreeMainPropertiesType.RW;

    /// <summary>
    /// A key that is added here needs a case in ValueOf, or it is reported as 0.
    /// </summary>
    private static readonly ThinkingPropertyKey[] all =
    [
        ThinkingPropertyKey.asset_avatar, ThinkingPropertyKey.asset_frame, ThinkingPropertyKey.asset_city, ThinkingPropertyKey.asset_model,
        ThinkingPropertyKey.asset_purchase, ThinkingPropertyKey.asset_player, ThinkingPropertyKey.asset_name,
        ThinkingPropertyKey.asset_playercard, ThinkingPropertyKey.asset_channel,
    ];

    /// <summary>Refreshes a user property from the player's data, or all of them for <see cref="ThinkingPropertyKey.none"/>.</summary>
    public void InitOrUpdateReportAssertInfo(ThinkingPropertyKey thinkingPropertyKey)
    {
        // Leaves before any player data is read while tracking is off.
        if (!IsEnable) return;
        var keys = thinkingPropertyKey == ThinkingPropertyKey.none ? all : [thinkingPropertyKey];
        foreach (var key in keys) DispatchUserProperties(key, ValueOf(key));
    }

    /// <summary>Notes the level of one of the tree's flowers.</summary>
    public void UpdateReportFlowerAssertInfo(CTreeMainPropertiesType treeMainPropertiesType, int level)
    {
        // Outside the flowers the sum below would name an unrelated property, so such types are
        // dropped.
        if (treeMainPropertiesType is < CTreeMainPropertiesType.RW or > CTreeMainPropertiesType.ZR) return;
        DispatchUserProperties((ThinkingPropertyKey)((int)treeMainPropertiesType + FirstFlower), level);
    }

    public void UpdateReportAreanAssertInfo(ArenaGloableMessageData arenaGlobalData)
    {
        // The arena's values are taken from the argument, as ValueOf would give 0 for these keys.
        DispatchUserProperties(ThinkingPropertyKey.asset_arena_score, arenaGlobalData.CurrentHonorScores);
        DispatchUserProperties(ThinkingPropertyKey.asset_arena_zonghe, arenaGlobalData.zongheScore);
        DispatchUserProperties(ThinkingPropertyKey.asset_arena_badge, arenaGlobalData.CurrentToken);
        DispatchUserProperties(ThinkingPropertyKey.asset_arena_dust, arenaGlobalData.Token2);
    }

    public void ReportBundleName() => DispatchUserProperties(ThinkingPropertyKey.asset_bundle_name, PackageName);

    /// <summary>The name of the release channel for analytics.</summary>
    public string GetChannelStr()
    {
        // The first match wins, so the order matters where a channel passes more than one test.
        // Start writes "android_hard" for Honor in its own events, while the channel property
        // keeps "android_ry" from here.
        var channel = CNChannelTools.Instance;
        if (channel.IsHuaWeiOverSeas()) return "android_hw";
        if (channel.IsHonor()) return "android_ry";
        if (channel.IsHardCodeChannel()) return "android_hard";
        return channel.IsVandrelChannel() ? "android_vandrel" : "android_cn";
    }

    /// <summary>0 for what the player's data does not tell.</summary>
    private object ValueOf(ThinkingPropertyKey key)
    {
        var (player, heads) = (PlayerDataManager.Instance, PlayerHeadManager.Instance);
        // The sum of purchases is cut to whole dollars: 12.99 is reported as 12.
        return key switch
        {
            ThinkingPropertyKey.asset_avatar => heads.GetUnlockHeadCount(),
            ThinkingPropertyKey.asset_frame => player.GetStoredFrameCount(),
            ThinkingPropertyKey.asset_city => player.GetCityCompleteCount(),
            ThinkingPropertyKey.asset_model => player.GetLevelCompleteCount(),
            ThinkingPropertyKey.asset_purchase => (int)PlayerPurchaseData.Instance.GetPaySumUSDValue(),
            ThinkingPropertyKey.asset_playercard => heads.GetCardUnlockCount(),
            ThinkingPropertyKey.asset_player => UserDataManager.Instance.GetUserId(),
            ThinkingPropertyKey.asset_name => player.GetPlayerName(),
            ThinkingPropertyKey.asset_channel => GetChannelStr(),
            _ => 0,
        };
    }
}
