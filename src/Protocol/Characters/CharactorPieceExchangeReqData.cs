namespace Brenvale.Protocol;

/// <summary>Asks to buy the missing pieces of a character; the id of the offer is -1 for the full price.</summary>
public class CharactorPieceExchangeReqData
{
    public int charactorId;
    public int iaaConfigId;
}
