namespace Brenvale.Protocol;

/// <summary>One thing of a pack.</summary>
/// <param name="typeIdToId">The goods that replace a level which the player owns; 0 for none.</param>
public sealed record ChampionshipsGiftRewardItem(int type, int typeId, int typeValue, int typeIdToId)
{
    public const int Goods = 1, Level = 2;
}
