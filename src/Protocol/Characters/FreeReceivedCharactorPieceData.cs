namespace Brenvale.Protocol;

/// <summary>The free pieces: the new counts and what was added.</summary>
public class FreeReceivedCharactorPieceData : IGoodsTotals
{
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<CBagItem> itemList = [];
    public int type;
}
