namespace Brenvale.Protocol;

/// <summary>One reward of a step of the token exchange.</summary>
/// <param name="type">1 for goods, 2 for a level.</param>
/// <param name="oldIdAndNewId">The goods that replace a level that the player has; 0 otherwise.</param>
public sealed record TowerRewardData(int type, int goodId, int goodSum, int oldIdAndNewId = 0, int flowerSum = 0)
{
    public const int Goods = 1;
    public const int Level = 2;
}
