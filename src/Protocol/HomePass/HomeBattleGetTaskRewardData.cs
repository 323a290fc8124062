namespace Brenvale.Protocol;

/// <summary>The pass after the hearts of a task were taken, or refused.</summary>
public sealed class HomeBattleGetTaskRewardData : HomeBattleState
{
    public int rewardId;

    /// <summary>The hearts that the task has paid.</summary>
    public int rewardToken;
}
