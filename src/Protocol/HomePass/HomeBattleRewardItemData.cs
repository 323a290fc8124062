namespace Brenvale.Protocol;

/// <summary>What was just granted of one level of the pass.</summary>
public sealed class HomeBattleRewardItemData
{
    public int id;
    public PetHomeBattleRewardType bonusType1;

    /// <summary>Of the free row; below 1 for none.</summary>
    public int bonusGoodsId1;
    public int bonusGoodsNum1;
    public PetHomeBattleRewardType bonusType2;

    /// <summary>Of the paid row; below 1 for none.</summary>
    public int bonusGoodsId2;
    public int bonusGoodsNum2;
}
