namespace Brenvale.Protocol;

/// <summary>The pass after hearts were bought, or refused.</summary>
public sealed class HomeBattleBuyHeartData : HomeBattleState
{
    public int activityId;

    /// <summary>How often hearts were bought this season.</summary>
    public int buyGiftTimes;
    public int rewardToken;
}
