using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Something that was taken from the track of the pass.</summary>
/// <param name="Id">The goods, or the level.</param>
internal sealed record PassReward(PetHomeBattleRewardType Type, int Id, int Count)
{
    public bool IsLevel => Type == PetHomeBattleRewardType.Puzzle;

    /// <summary>What it is for the island or the small house.</summary>
    public PetHomeLevelRewardType HomeKind => IsLevel ? PetHomeLevelRewardType.None : HomeNews.KindOf((GoodsType)Id);

    /// <summary>What one level has given, the free reward first.</summary>
    public static IEnumerable<PassReward> Of(HomeBattleRewardItemData level) => new PassReward[]
    {
        new(level.bonusType1, level.bonusGoodsId1, level.bonusGoodsNum1),
        new(level.bonusType2, level.bonusGoodsId2, level.bonusGoodsNum2),
    }.Where(reward => reward.Id > 0);
}
