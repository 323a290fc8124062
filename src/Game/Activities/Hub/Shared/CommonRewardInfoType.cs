namespace Brenvale.Game.Activities.Hub;

/// <summary>The kinds of rewards that the reward dialog lists.</summary>
public enum CommonRewardInfoType
{
    None = 0,
    Goods = 1,
    Puzzle = 2,
    Box = 3,
    Head = 4,
    Frame = 5,
}
