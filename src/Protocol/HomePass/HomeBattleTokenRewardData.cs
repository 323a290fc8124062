namespace Brenvale.Protocol;

/// <summary>One level of the pass, with what its free and its paid row hold.</summary>
public sealed class HomeBattleTokenRewardData
{
    public int id;

    /// <summary>Of the free reward.</summary>
    public PetHomeBattleRewardStatus state;

    /// <summary>Of the paid reward.</summary>
    public PetHomeBattleRewardStatus vipState;
    public PetHomeBattleRewardType bonusType1;

    /// <summary>Below 1 for none.</summary>
    public int bonusGoodsId1;
    public int bonusGoodsNum1;
    public PetHomeBattleRewardType bonusType2;
    public int bonusGoodsId2;
    public int bonusGoodsNum2;

    /// <summary>The hearts that reach the level.</summary>
    public int needNum;
}
