/*
 * Gives the travel diary's messages their numbers and routes; Claim marks the two that take a
 * reward, for a task or an exchange.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("travelDiary/queryTravelDiary")] public const int TRAVEL_GLOBAL_CONFIG = 1010;
    [Path("travelDiary/taskReward"), Claim] public const int TRAVEL_GET_TASK_REWARD = 1011;
    [Path("travelDiary/finishEvent")] public const int TRAVEL_SEND_TASK_DATA = 1012;
    [Path("travelDiary/buyTravelVal")] public const int TRAVEL_BUY_TRAVEL = 1026;
    [Path("travelDiary/exchangeReward"), Claim] public const int TRAVEL_EXCHANGE_REWARD = 1064;
}
