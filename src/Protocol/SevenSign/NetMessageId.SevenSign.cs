/*
 * Numbers the messages for the tasks and boxes of the first days; the three that hand something
 * out carry Claim, the query does not.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("sevenDay/getSevenSignIn")] public const int SEVEN_SIGN_GLOBAL_CONFIG = 1123;
    [Path("sevenDay/sevenSignInReceive"), Claim] public const int SEVEN_SIGN_TASK_REWARD = 1124;
    [Path("sevenDay/sevenSignInBoxReceive"), Claim] public const int SEVEN_SIGN_Box_REWARD = 1125;
    [Path("sevenDay/isSevenSignFragments"), Claim] public const int SEVEN_SIGN_RECEIVE_CHARACTOR_PIECE = 1127;
}
