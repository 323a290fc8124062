/*
 * Pairs the adventure board's message numbers, 1214 to 1219, with their paths under riskTourism.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("riskTourism/queryData")] public const int ADVENTURE_GLOBAL_CONFIG = 1214;
    [Path("riskTourism/rollDice")] public const int ADVENTURE_ROLL = 1215;
    [Path("riskTourism/pointsMall")] public const int ADVENTURE_SHOP_QUERY = 1216;
    [Path("riskTourism/receivePointsMall")] public const int ADVENTURE_SHOP_EXCHANGE = 1217;
    [Path("riskTourism/buyDice")] public const int ADVENTURE_BUY_DICE = 1218;
    /// <summary>
    /// Marked Claim, unlike the shop trade and the dice purchase above, even though a request of
    /// type 2 costs coins.
    /// </summary>
    [Path("riskTourism/buyDailyPackage"), Claim] public const int ADVENTURE_GET_DAILY_GIFT = 1219;
}
