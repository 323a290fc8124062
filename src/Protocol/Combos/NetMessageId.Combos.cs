/*
 * Lists the ids of the combo challenge, from the state query through entry, run and result to the
 * gift and exchanges. A constant with a Path attribute names its request path, and the one without
 * is not sent.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    public const int COMBOSPOP_BUYTICKET_CONFIG = 1027; // never sent
    [Path("combos/queryData")] public const int COMBOSPOP_GLOBAL_CONFIG = 1028;
    /// <summary>
    /// Paths are plain strings, so the compiler does not notice a changed letter or capital.
    /// </summary>
    [Path("combos/BuyPopsReqData")] public const int COMBOSPOP_BUYPOPITEMS_CONFIG = 1029;
    [Path("combos/ExchangeLeveId")] public const int COMBOSPOP_EXCHANGELEVEL_CONFIG = 1030;
    [Path("combos/getComeonConfig")] public const int COMBOSPOP_COMONONPACK_CONFIG = 1031;
    [Path("combos/buyComeonBag")] public const int COMBOSPOP_BUYCOMONONPACK_CONFIG = 1032;
    [Path("combos/startChallenge")] public const int COMBOSPOP_CHALLENGES_CONFIG = 1033;
    [Path("combos/syncChallengeData")] public const int COMBOSPOP_RESULTSSYNC_CONFIG = 1034;
    [Path("combos/getGiftReward"), Claim] public const int COMBOSPOP_GETGIFTBAG_CONFIG = 1035;
    [Path("combos/giveUpChallenge")] public const int COMBOSPOP_GIVEUP_CONFIG = 1036;
    [Path("combos/challengeCostTicket")] public const int COMBOSPOP_CHANGETICKET_CONFIG = 1037;
    /// <summary>
    /// The numbering leaves the block that ends at 1037, since character messages take ids from
    /// 1040 on.
    /// </summary>
    [Path("combos/ExchangeCoin")] public const int COMBOSPOP_EXCHANGECOIN_CONFIG = 1061;
    [Path("combos/adsStarExchange")] public const int COMBOSPOP_AD_GETSTAR = 1076;
}
