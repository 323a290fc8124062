namespace Brenvale.Protocol;

/// <summary>The goods after a purchase of pieces.</summary>
public class ResCharactorPieceData : IGoodsTotals
{
    public long coin;
    public List<CBagItem> changeItemList { get; set; } = [];
}
