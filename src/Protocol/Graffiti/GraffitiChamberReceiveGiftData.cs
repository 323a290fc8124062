namespace Brenvale.Protocol;

/// <summary>The answer to a gift that was taken.</summary>
public sealed class GraffitiChamberReceiveGiftData
{
    public int receiveType;
    public int brushTotalNum;
    public int coin = -1;
    public int redPoint;
    public GraffitiChamberGiftData giftData = new(0, OpenGiftState.None, 0, 0, 0, 0);
}
