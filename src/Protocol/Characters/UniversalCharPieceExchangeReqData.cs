namespace Brenvale.Protocol;

/// <summary>Trades universal pieces for one piece of the first (type 1) or second (type 2) form.</summary>
public class UniversalCharPieceExchangeReqData
{
    public int costItemId;
    public int charId;
    public int type;
}
