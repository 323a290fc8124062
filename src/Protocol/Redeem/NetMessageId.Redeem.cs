/*
 * Numbers the message that redeems a code; its path, unlike those of the other messages, starts
 * with a slash.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("/usecodekey")] public const int COMMON_EXCHANGE_CODE = 1243;
}
