/*
 * Ties the message numbers of the gacha, the daily gacha and the time-limited gacha to their
 * server paths. The class is partial, so a name must be unique across its parts, but the compiler
 * accepts two constants with the same number.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("gacha/getQueryData")] public const int GACHA_DATA_CONFIG = 1067;
    [Path("gacha/makeWish")] public const int GACHA_MAKE_WISH = 1068;
    [Path("gacha/hunchItem")] public const int GACHA_HUNCH_ITEM = 1069;
    [Path("gacha/hunchedList")] public const int GACHA_HUNCH_DETAILS = 1070;
    [Path("gacha/getShopList")] public const int GACHA_HUNCH_SHOPLIST = 1071;
    [Path("gacha/buyItem")] public const int GACHA_HUNCH_BUY = 1072;
    [Path("gacha/getGiftList")] public const int GACHA_GET_GIFT_LIST = 1073;
    /// <summary>
    /// Of the requests here, only this one and the free daily tickets carry Claim; draws and
    /// purchases do not.
    /// </summary>
    [Path("gacha/giftReward"), Claim] public const int GACHA_GET_GIFT_REWARD = 1074;
    [Path("gacha/buyTicketItem")] public const int GACHA_BUY_TICKET = 1075;
    [Path("gacha/convertGold")] public const int GACHA_TICKET_EXCHANGE_COIN = 1081;
    [Path("dailygacha/getQueryData")] public const int DAILY_GACHA_DATA_CONFIG = 1086;
    [Path("dailygacha/hunchItem")] public const int DAILY_GACHA_HUNCH_ITEM = 1087;
    [Path("dailygacha/hunchedList")] public const int DAILY_GACHA_HUNCH_DETAILS = 1088;
    [Path("dailygacha/getFreeTicket"), Claim] public const int DAILY_GACHA_FREE_RECEIVE = 1089;
    [Path("dailygacha/buyTicketItem")] public const int DAILY_GACHA_BUY_TICKET = 1090;
    /// <summary>
    /// The daily shop's numbers do not follow on from 1090, so a range of numbers does not tell
    /// which gacha a message belongs to.
    /// </summary>
    [Path("dailygacha/getShopList")] public const int DAILY_GACHA_HUNCH_SHOPLIST = 1099;
    [Path("dailygacha/buyItem")] public const int DAILY_GACHA_HUNCH_BUY = 1100;
    /// <summary>
    /// This prefix has capitals, unlike gacha/ and dailygacha/.
    /// </summary>
    [Path("TimeDailyGacha/getQueryData")] public const int DAILY_TIME_GACHA_DATA_CONFIG = 1198;
    [Path("TimeDailyGacha/hunchItem")] public const int DAILY_TIME_GACHA_HUNCH_ITEM = 1199;
    [Path("TimeDailyGacha/hunchedList")] public const int DAILY_TIME_GACHA_HUNCH_DETAILS = 1200;
    [Path("TimeDailyGacha/getPickIdData")] public const int DAILY_TIME_GACHA_PICK_ID = 1201;
}
