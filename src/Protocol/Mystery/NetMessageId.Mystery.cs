/*
 * Numbers the mystery task messages: asking for the day's tasks, dispatching to one, or to a whole
 * kind.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("secretActivite/getQueryData")] public const int MYSTERY_GLOBAL_CONFIG = 1108;
    [Path("secretActivite/dispatch")] public const int MYSTERY_DISPATCH = 1109;
    [Path("secretActivite/alldispatch")] public const int MYSTERY_AUTO_DISPATCH = 1110;
}
