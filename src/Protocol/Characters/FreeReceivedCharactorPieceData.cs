namespace Brenvale.Protocol;

/// <summary>The free pieces: the new counts and what was added.</summary>
public class FreeReceivedCharactorPieceData
{
    public List<CBagItem> changeItemList = [];
    public List<CBagItem> itemList = [];
    public int type;
}
