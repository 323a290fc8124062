namespace Brenvale.Protocol;

/// <summary>A pack of goods for diamonds.</summary>
public sealed class AdventureComeOnPack
{
    public int packId;
    public List<CBagItem> awardList = [];
    public int buyHcPrice;
}
