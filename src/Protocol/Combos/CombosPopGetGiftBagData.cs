namespace Brenvale.Protocol;

/// <summary>The end of a run: the gift that was taken, if any, and the new counts.</summary>
public sealed class CombosPopGetGiftBagData
{
    /// <summary>The result; the reply's own code is always 0.</summary>
    public int code;
    public List<CombosPopItemData> popsItem = [];
    public int coin;
    public int diamond;
    public CombosGiftType giftType;
    public int star;
    public int heart;
    public int like;
}
