/*
 * Maps the festival's messages to ids and request paths, with Claim on those whose single reward
 * must survive a lost reply by a repeat under the same uuid.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("newSpring/getQueryData")] public const int FESTIVAL_GLOBAL_CONFIG = 1148;
    [Path("newSpring/getGiftReceive"), Claim] public const int FESTIVAL_RECEIVE_GIFT = 1149;
    [Path("newSpring/getTaskReward"), Claim] public const int FESTIVAL_GET_TASK_REWARD = 1150;
    /// <summary>
    /// This path sits under resource, as the character messages do, so the prefix alone does not
    /// identify festival traffic.
    /// </summary>
    [Path("resource/openBox")] public const int FESTIVAL_GET_OPEN_BOX = 1151;
    [Path("newSpring/unlockGift"), Claim] public const int FESTIVAL_UNLOCK_GIFT = 1176;
    [Path("newSpring/giftRewad")] public const int FESTIVAL_GIFT_REWARD = 1177;
    [Path("newSpring/getLimitTaskReward"), Claim] public const int FESTIVAL_COLLECT_TASK_REWARD = 1178;
    [Path("newSpring/giftBagSale")] public const int SALE_GIFT_CONFIG_DATA = 1179;
    [Path("newSpring/bagSaleReward"), Claim] public const int SALE_GIFT_REWARD_DATA = 1180;
    [Path("newSpring/buyEventGift")] public const int FESTIVAL_BUY_SALE_GIFT = 1234;
}
