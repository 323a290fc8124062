/*
 * Ties the character lottery's message numbers to the server paths that NetMessagePaths reads by
 * reflection, so no number may repeat.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("luckdraw/queryData")] public const int CHAR_LOTTERY_GLOBAL_CONFIG = 1134;
    [Path("luckdraw/makeWish")] public const int CHAR_LOTTERY_MAKE_WISH = 1135;
    [Path("luckdraw/lottery")] public const int CHAR_LOTTERY_HUNCH_ITEM = 1136;
    [Path("luckdraw/cardReset")] public const int CHAR_LOTTERY_RESET = 1137;
}
