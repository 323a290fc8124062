namespace Brenvale.Protocol;

/// <summary>Asks for the rows of a shop.</summary>
public class SelectShopReqData
{
    public int type;
    public int activeId;
}
