/*
 * Numbers the treasure hunt's messages from 1153 to 1162 without a gap, and ties each to a route
 * that begins with caseActive, not with the name in the constants.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("caseActive/queryData")] public const int TREASURE_HUNT_QUERY_DATA = 1153;
    [Path("caseActive/openCase")] public const int TREASURE_HUNT_OPEN_CASE = 1154;
    [Path("caseActive/getCaseReward")] public const int TREASURE_HUNT_GET_CASE_REWARD = 1155;
    [Path("caseActive/startChallenge")] public const int TREASURE_HUNT_START_CHALLENGE = 1156;
    [Path("caseActive/levelChallenge")] public const int TREASURE_HUNT_LEVEL_CHALLENGE = 1157;
    [Path("caseActive/nextFloor")] public const int TREASURE_HUNT_NEXT_FLOOR = 1158;
    [Path("caseActive/selectShop")] public const int TREASURE_HUNT_SELECT_SHOP = 1159;
    [Path("caseActive/buyShop")] public const int TREASURE_HUNT_BUY_SHOP = 1160;
    [Path("caseActive/buyCaseProps")] public const int TREASURE_HUNT_BUY_CASEPROP = 1161;
    /// <summary>
    /// Ends the run; the tower messages begin at 1167, so only 1163 to 1166 lie between.
    /// </summary>
    [Path("caseActive/costPower")] public const int TREASURE_HUNT_COST_POWER = 1162;
}
