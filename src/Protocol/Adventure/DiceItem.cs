namespace Brenvale.Protocol;

/// <summary>One cell of the adventure board.</summary>
/// <param name="Id">The kind of cell.</param>
/// <param name="ItemIndex">Its place on the board, from 1 to 85.</param>
/// <param name="ItemScore">The tokens for passing it.</param>
/// <param name="ItemEventVal">The goods of an award, or the level of a model.</param>
public sealed record DiceItem(int Id, int ItemIndex, DiceFloorEventType ItemEventType, int ItemScore, string ItemEventVal, int IconId)
{
    public int Level => ItemEventType == DiceFloorEventType.Model && int.TryParse(ItemEventVal, out var level) ? level : 0;

    public CBagItem? Award => ItemEventType == DiceFloorEventType.Award && IntPairs.Parse(ItemEventVal, '_') is [var goods]
        ? new() { itemId = goods.Key, itemNum = goods.Value }
        : null;
}
