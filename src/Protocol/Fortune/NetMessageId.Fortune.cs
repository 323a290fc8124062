/*
 * Adds the fortune tower's message number, tied to its server path.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("fortuneUser")] public const int FORTUNE_GET_USERHIRRARCHY_DATA = 1020;
}
