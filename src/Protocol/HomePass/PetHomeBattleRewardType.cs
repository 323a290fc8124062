namespace Brenvale.Protocol;

/// <summary>What a reward of the pass is.</summary>
public enum PetHomeBattleRewardType
{
    None = 0,
    Goods = 1,

    /// <summary>A level to build.</summary>
    Puzzle = 2,
}
