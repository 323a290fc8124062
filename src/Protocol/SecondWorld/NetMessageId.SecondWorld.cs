/*
 * Numbers the messages of the second world, from listing and unlocking cities to playing levels,
 * taking rewards and spinning the wheel. Only the one for a city's gift carries Claim.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("world2/getCityList")] public const int WORLD2_GETCITY_LIST = 1116;
    [Path("world2/getCityGiftPack"), Claim] public const int WORLD2_GETCITY_GIFTPACK = 1117;
    [Path("world2/getLevelReward")] public const int WORLD2_GET_LEVEL_REWARD = 1118;
    [Path("world2/unlockCity")] public const int WORLD2_UNLOCK_CITY = 1119;
    [Path("world2/challengeLevel")] public const int WORLD2_CHALLENGE_LEVEL = 1120;
    [Path("world2/unlockNormalCity")] public const int WORLD2_UNLOCK_NORMAL_CITY = 1121;
    [Path("world2/startChall")] public const int WORLD2_PUZZLE_START_CHALLENGE = 1122;
    /// <summary>
    /// The numbers do not run on from 1122, because the messages of the first seven days use 1123
    /// to 1125 and 1127.
    /// </summary>
    [Path("world2/challengeLevel2")] public const int WORLD2_CHALLENGE_LEVEL2 = 1128;
    [Path("world2/turntableDataReceive")] public const int WORLD2_TURNTABLE_DATARECEIVE = 1129;
    [Path("world2/deleteTurntableData")] public const int WORLD2_DELETE_TURNTABLE = 1181;
}
