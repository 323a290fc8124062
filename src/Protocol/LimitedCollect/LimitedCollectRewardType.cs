namespace Brenvale.Protocol;

/// <summary>What a target pays.</summary>
public enum LimitedCollectRewardType
{
    Level = 0,
    Goods = 1,
    Buff = 2,
}
