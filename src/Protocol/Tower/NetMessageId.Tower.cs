/*
 * Gives each tower message its number and, through the Path attribute, its route. The constants
 * share one partial class with the other messages, so a name can be declared only once among them.
 * Being const, a number is copied into the code that uses it, which must be rebuilt when it
 * changes.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("tower/oneTowerData")] public const int TOWER_ONE_TOWER_DATA = 1167;
    [Path("tower/buyTickets")] public const int TOWER_BUY_TICKETS = 1168;
    [Path("tower/scoreReceive"), Claim] public const int TOWER_SCORE_RECEIVE = 1169;
    [Path("tower/scoreList")] public const int TOWER_SCORE_LIST = 1170;
    [Path("tower/startChall")] public const int TOWER_START_CHALLENGE = 1171;
    [Path("tower/challengeLevel")] public const int TOWER_CHALLENGE_LEVEL = 1172;
    [Path("tower/getToken")] public const int TOWER_GET_TOKEN = 1173;
    [Path("tower/getRankList")] public const int TOWER_GET_RANKLIST = 1174;
    [Path("tower/costTicket")] public const int TOWER_COST_TICKETS = 1175;
    /// <summary>
    /// Jumps from 1175 to 1203.
    /// </summary>
    [Path("tower/lostRewardList")] public const int TOWER_LOST_REWARD_LIST = 1203;
    [Path("tower/allLostReward")] public const int TOWER_ALL_LOST_REWARD = 1204;
    [Path("tower/getLostToken")] public const int TOWER_GET_LOST_TOKEN = 1205;
    [Path("tower/getAchieve"), Claim] public const int TOWER_GET_ACHIEVE = 1207;
    [Path("tower/receivePiggyBank")] public const int TOWER_GET_PIGGY_BANK = 1211;
    [Path("tower/queryData")] public const int TOWER_GLOBAL_CONFIG = 1213;
}
