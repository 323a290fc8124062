/*
 * Gives each arena message a constant number and, through its Path attribute, the route that
 * belongs to it. The class is partial, so these names share one scope with the numbers of other
 * features: a repeated name does not compile, but a repeated number does. The compiler copies
 * constants into the code that uses them, so after a number changes, dependent assemblies must be
 * rebuilt.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    /// <summary>
    /// The route says rank, but the rank list has a route of its own, under 1007.
    /// </summary>
    [Path("arena/rank")] public const int ARENA_GLOABLE_MESSAGE = 1000;
    [Path("arena/buyChallengeTime")] public const int ARENA_REQUEST_BYBATTLETICKET_MESSAGE = 1001;
    [Path("arena/matchingV2")] public const int ARENA_MATCH_OPPONENT_MESSAGE = 1002;
    [Path("arena/switchOpponent")] public const int ARENA_REFRESH_OPPONENT_MESSAGE = 1003;
    [Path("arena/matchResult")] public const int ARENA_BATTLE_RESULT_MESSAGE = 1004;
    [Path("arena/weekReward")] public const int ARENA_RESULT_RESULT_MESSAGE = 1005;
    [Path("arena/exchangeTokenReward")] public const int ARENA_EXCHANGE_TOKENREWARD_MESSAGE = 1006;
    [Path("arena/newRankList")] public const int ARENA_RANKLIST_MESSAGE = 1007;
    [Path("arena/seasonStatus")] public const int ARENA_STATE_MESSAGE = 1008;
    [Path("arena/getCommonConfig")] public const int GAME_COMMON_CONFIG_MESSAGE = 1009;
    [Path("arena/newExchangeTokenReward")] public const int ARENA_NEW_EXCHANGE_TOKENREWARD_MESSAGE = 1056;
    [Path("arena/tokenExchangeToken2")] public const int ARENA_TOKEN_EXCHANGE_TOKEN2_MESSAGE = 1059;
    [Path("arena/shop")] public const int ARENA_SHOP_EXCHANGE_MESSAGE = 1060;
    [Path("arena/preRankList")] public const int ARENA_LAST_SEASON_RANKLIST_MESSAGE = 1065;
    [Path("arena/kitList")] public const int ARENA_CHANGE_MODEL = 1078;
    [Path("arena/winHelp")] public const int ARENA_SUCCESS_TIP = 1080;
    [Path("arena/sendLike")] public const int ARENA_LIKE = 1091;
    /// <summary>
    /// Has its own number and route beside 1065, so the two can't be swapped.
    /// </summary>
    [Path("arena/newPreRankList")] public const int ARENA_NEW_LAST_SEASON_RANKLIST_MESSAGE = 1092;
    [Path("arena/getRankReward")] public const int ARENA_GET_LAST_RANK_REWARD = 1093;
    [Path("arena/shopList")] public const int ARENA_SHOP_LIST_MESSAGE = 1130;
    [Path("arena/downShop")] public const int ARENA_NEW_SHOP_EXCHANGE_MESSAGE = 1220;
}
