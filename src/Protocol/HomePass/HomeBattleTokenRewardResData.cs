namespace Brenvale.Protocol;

/// <summary>The pass after rewards were taken, or refused.</summary>
public sealed class HomeBattleTokenRewardResData : HomeBattleState
{
    public int isBp;
    public int isReceiveAll;
    public List<HomeBattleRewardItemData> taskRewardList = [];
}
