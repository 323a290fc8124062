namespace Brenvale.Protocol;

/// <summary>Spends ad tickets in place of videos.</summary>
public class CostAdTicketReqData
{
    public int type;
    public int scene;
    public int num;
}
