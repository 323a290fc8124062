/*
 * Gives each star challenge message a number and, through Path, a route; the class is partial, and
 * the compiler rejects a repeated name in it but not a repeated number.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("starChallenge/queryData")] public const int CHALLENGESTAR_GLOBAL_CONFIG = 1235;
    [Path("starChallenge/lightUpFloorPool")] public const int CHALLENGESTAR_LIGHTUP_LEVEL = 1236;
    /// <summary>
    /// The only star challenge message that bears Claim besides its route.
    /// </summary>
    [Path("starChallenge/receiveTask"), Claim] public const int CHALLENGESTAR_TASK_REWARD = 1237;
    [Path("starChallenge/lookAds")] public const int CHALLENGESTAR_WATCHAD_ADDTIME = 1238;
    [Path("starChallenge/taskList")] public const int CHALLENGESTAR_TASK_LIST = 1239;
    [Path("starChallenge/buyPropsGiftSyn")] public const int CHALLENGESTAR_BUY_PROPS_GIFT = 1240;
    [Path("starChallenge/updateLevel")] public const int CHALLENGESTAR_UPDATE_LEVEL = 1241;
}
