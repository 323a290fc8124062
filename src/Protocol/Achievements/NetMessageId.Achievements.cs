/*
 * Pairs the arena badge message numbers with their paths; only the reward request carries Claim.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("achievement/selectAchievement")] public const int ARENA_SELECT_ACHIEVEMENT = 1094;
    [Path("achievement/receiveAchievement"), Claim] public const int ARENA_RECEIVE_ACHIEVEMENT = 1095;
}
