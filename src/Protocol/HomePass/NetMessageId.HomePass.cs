/*
 * Numbers the messages of the pet home's pass and its box, each with its route.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("homeActivite/queryData")] public const int PETHOME_BATTLE_CONFIG = 1194;
    [Path("homeActivite/bpTaskDataReward"), Claim] public const int PETHOME_BATTLE_TASK_REWARD = 1195;
    [Path("homeActivite/bpBonusReward"), Claim] public const int PETHOME_BATTLE_HEART_REWARD = 1196;
    [Path("homeActivite/buyHeart")] public const int PETHOME_BATTLE_BUY_HEART = 1197;
    /// <summary>
    /// The request's type picks how the box is paid for: 1 video, 2 coins, 3 ad ticket.
    /// </summary>
    [Path("homeActivite/randomGift")] public const int PETHOME_GET_RANDOM_BOX = 1210;
}
