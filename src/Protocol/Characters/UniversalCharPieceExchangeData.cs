namespace Brenvale.Protocol;

/// <summary>The piece that a trade gave, and the new counts.</summary>
public class UniversalCharPieceExchangeData
{
    public CBagItem? rewardItem;
    public List<CBagItem> changeItemList = [];
}
