namespace Brenvale.Protocol;

/// <summary>The piece that a trade gave, and the new counts.</summary>
public class UniversalCharPieceExchangeData : IGoodsTotals
{
    public CBagItem? rewardItem;
    public List<CBagItem> changeItemList { get; set; } = [];
}
