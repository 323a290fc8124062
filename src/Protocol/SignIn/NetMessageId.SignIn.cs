/*
 * Numbers the two messages of the week of gifts; only signing carries Claim.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("sevenDay/getSign")] public const int ANNIVERSARY_GET_SIGN_DATA = 1024;
    [Path("sevenDay/sign"), Claim] public const int ANNIVERSARY_SIGN_DATA = 1025;
}
