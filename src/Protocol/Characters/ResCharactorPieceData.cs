namespace Brenvale.Protocol;

/// <summary>The goods after a purchase of pieces.</summary>
public class ResCharactorPieceData
{
    public long coin;
    public List<CBagItem> changeItemList = [];
}
