/*
 * Gives the championship messages their numeric ids, each tied to its request path by an attribute
 * on the constant. The class is partial, so these names share one scope with the character, combo
 * and festival messages.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("champShip/queryData")] public const int CHAMPSHIP_GLOBAL_CONFIG = 1223;
    [Path("champShip/startChallenge")] public const int CHAMPSHIP_CHALLENGE_LEVEL = 1224;
    [Path("champShip/uploadScore")] public const int CHAMPSHIP_CHALLENGE_RESULT = 1225;
    /// <summary>
    /// With Claim, a request whose reply was lost is repeated under the same uuid, because the
    /// reward is given only once.
    /// </summary>
    [Path("champShip/rewardSaleGift"), Claim] public const int CHAMPSHIP_SALEGIFT_REWARD = 1226;
    [Path("champShip/queryTokenConfig")] public const int CHAMPSHIP_QUERY_TOKEN = 1227;
    [Path("champShip/getTokenReward"), Claim] public const int CHAMPSHIP_TOKEN_REWARD = 1228;
    [Path("champShip/getRankConfig")] public const int CHAMPSHIP_RANK_CONFIG = 1229;
    [Path("champShip/exchangeAward")] public const int CHAMPSHIP_PIECE_EXCHANGE = 1230;
    [Path("champShip/querySaleGift")] public const int CHAMPSHIP_QUERY_SALEGIFT = 1231;
    [Path("champShip/tempQueryData")] public const int CHAMPSHIP_TEMP_GLOBAL_CONFIG = 1232;
    [Path("champShip/tempUploadScore")] public const int CHAMPSHIP_TEMP_CHALLENGE_RESULT = 1233;
    /// <summary>
    /// The ids jump from 1233 to 1251 here; 1234 already belongs to a festival message.
    /// </summary>
    [Path("champShip/getRankReward"), Claim] public const int CHAMPSHIP_RECEIVE_RANK_REWARD = 1251;
}
