namespace Brenvale.Protocol;

/// <summary>Asks the server to take goods, and to give others for them.</summary>
public class GoodsSynCostData
{
    /// <summary>The GoodsType to take.</summary>
    public int costType;

    /// <summary>What it is spent on.</summary>
    public int costBusinessType;
    public int costNum;
    public int initDiamond;
    public List<GoodsSynInitItem> initResourceBodyList = [];

    /// <summary>What the player gets for it.</summary>
    public List<GoodsSynInitItem> addResourceBodyList = [];
}
