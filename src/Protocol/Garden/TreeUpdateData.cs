namespace Brenvale.Protocol;

/// <summary>The move to the greenhouse: each entry of the old list became the new list's entry at the same place.</summary>
public sealed class TreeUpdateData : IGoodsTotals
{
    public int id;
    public List<CBagItem> oldItemList = [];
    public List<CBagItem> newItemList = [];

    List<CBagItem> IGoodsTotals.changeItemList => newItemList;
}
