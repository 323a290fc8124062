/*
 * Ties the numbers of the goods messages to their routes; the compiler rejects a repeated name in
 * this partial class, but not a repeated number.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("resource/initResource")] public const int PLAYER_GOODS_GOBAL = 1038;
    [Path("resource/addResource")] public const int PLAYER_GOODS_SYNGOODS = 1039;
    [Path("resource/zeroResetTime")] public const int DAILY_SYN_GOODS_DATA = 1066;
    [Path("resource/returnPackage")] public const int SYSTEM_RETURN_GIFT = 1147;
    [Path("resource/usePackItem")] public const int USE_PACK_ITEM = 1152;
}
