namespace Brenvale.Protocol;

/// <summary>What a cell has given.</summary>
public sealed record TreasureHuntCaseRewardData(int type, int rewardId, int num)
{
    public const int Goods = 2, Level = 3;
}
