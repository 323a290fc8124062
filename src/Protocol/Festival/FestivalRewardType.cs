namespace Brenvale.Protocol;

/// <summary>What a reward's item names.</summary>
public enum FestivalRewardType
{
    None = 0,
    Goods = 1,
    Level = 2,
    Head = 3,
    Frame = 4,
    Card = 5, // the goods that stand for the player card
}
