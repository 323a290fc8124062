using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Tower;
using static Brenvale.Game.Ads.WatchVideoRewardType;

namespace Brenvale.Game.Ads;

/// <summary>The events that pay for a video only until their round ends.</summary>
internal static class VideoEvents
{
    /// <summary>Enough to choose the video, watch it and ask for its reward.</summary>
    private static readonly TimeSpan timeForVideo = TimeSpan.FromMinutes(1);

    /// <summary>A video that starts now may end after the round and bring nothing.</summary>
    public static bool IsTooLateFor(WatchVideoRewardType kind) => TimeLeftFor(kind) < timeForVideo;

    private static TimeSpan TimeLeftFor(WatchVideoRewardType kind) => kind switch
    {
        Ad_TowerToken or Ad_LostTowerToken or Ad_AttriTowerResult or Ad_AttriTowerLostCoin => TowerDataManager.Instance.TimeForRewards,
        WorkShop_EnterLevel or WorkShop_Qrague or WorkShop_Lion or WorkShop_PioneerVillage => WorkShopManager.Instance.LeftTime(),
        Ad_ChallengeStar_Enter or Ad_ChallengeStar_Relive => ChallengeStarManager.Instance.LeftTime(),
        Combos_GetStar => CombosPopManager.Instance.LeftTime(),
        _ => TimeSpan.MaxValue,
    };
}
