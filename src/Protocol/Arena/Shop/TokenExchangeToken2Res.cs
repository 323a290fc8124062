namespace Brenvale.Protocol;

/// <summary>The new counts after swapping tokens.</summary>
public sealed class TokenExchangeToken2Res : IGoodsTotals
{
    public List<CBagItem> changeCBagItemList = [];

    List<CBagItem> IGoodsTotals.changeItemList => changeCBagItemList;
}
