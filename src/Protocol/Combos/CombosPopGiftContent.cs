namespace Brenvale.Protocol;

/// <summary>The gift that is offered after a run.</summary>
public sealed class CombosPopGiftContent
{
    public CombosGiftType giftType;

    /// <summary>What it adds, in percent.</summary>
    public int giftRate;
    public int giftPriceVal;
    public List<CombosPopItemData> giftReward = [];
}
