namespace Brenvale.Protocol;

/// <summary>The new counts after swapping tokens.</summary>
public sealed class TokenExchangeToken2Res
{
    public List<CBagItem> changeCBagItemList = [];
}
