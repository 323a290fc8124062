namespace Brenvale.Protocol;

/// <summary>Asks for an item that is sold for diamonds.</summary>
public class GoodsBuyItemData
{
    public int id;
}
