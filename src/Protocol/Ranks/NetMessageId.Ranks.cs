/*
 * Gives the rank list message its number and, as an attribute, its path.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("rank/getFirstUserList")] public const int ACTIVITY_GLOBAL_ACTRANKLISTTOP1_CONFIG = 1021;
}
