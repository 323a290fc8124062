namespace Brenvale.Protocol;

/// <summary>The diary after miles were bought.</summary>
public sealed class TraveDiaryBuyTravelData
{
    public int travelId;
    public int traveVal = -1;
    public long diamond = -1;

    /// <summary>Diamonds for the next miles.</summary>
    public int costDiamondNum;
}
