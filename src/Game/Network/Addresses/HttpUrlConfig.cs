using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Network;

/// <summary>The addresses of everything that is no numbered message. Which server they name depends on the edition.</summary>
public static partial class HttpUrlConfig
{
    public const string CostGoodsSyncUrl = "/operation?operation=10002";
    public const string VipMonetarySyncUrl = "/operation?operation=10003";
    public const string SysAchievementMonetarySyncUrl = "/operation?operation=10004";
    public const string CityAchievementMonetarySyncUrl = "/operation?operation=10005";
    public const string CostGoodsItemSyncUrl = "/diamondBuyItem";
    public const string UserCompletePercentSyncUrl = "/arena/completePercent";

    private static ServerHosts Hosts => App.Current.Get<ServerHosts>();

    private static bool IsOverseas => CNChannelTools.Instance.IsHuaWeiOverSeas();

    /// <summary>The server of this edition, without a slash at the end.</summary>
    public static string ApiRoot => Root(IsOverseas ? Hosts.OverseasApi : Hosts.DomesticApi);

    /// <summary>The URL prefix of operations on goods.</summary>
    public static string CurrencyVerificationUrl => ApiRoot + "/checkorder/resource";

    /// <summary>The URL prefix of <see cref="UserCompletePercentSyncUrl"/>.</summary>
    public static string OrderCheckUrl => ApiRoot + "/checkorder";

    /// <summary>The URL prefix of the rank lists.</summary>
    public static string RankListUrl => ApiRoot + "/checkorder";

    public static string TimeURL => ApiRoot + "/timezone";

    /// <summary>Checks names and other texts of players.</summary>
    public static string ChangeNameUrl => ApiRoot + "/gamedata/checktext";

    public static string AchievementUrl => ApiRoot + "/checkorder/rank/insert";

    /// <summary>Redeems gift codes, for all editions alike.</summary>
    public static string ExchangeUrl => Root(Hosts.DomesticApi) + "/checkorder/code/verify";

    /// <summary>The base URL of downloads; ends in a slash.</summary>
    public static string CdnHost => Root(IsOverseas ? Hosts.OverseasFiles : Hosts.DomesticFiles) + "/downloadFile/";

    /// <summary>The base URL of this game's asset bundles; ends in a slash.</summary>
    public static string GetBaseURI() => CdnHost + "Brenvale/";

    /// <summary>Opens a web address in the player's browser; anything else is refused.</summary>
    public static void OpenURL(string url) => App.Current.Get<Device>().Open(url);

    private static string Root(Uri host) => host.GetLeftPart(UriPartial.Authority);
}
