namespace Brenvale.Protocol;

/// <summary>The decorations of a pet home.</summary>
public sealed class DecorateRes
{
    public List<DecorateServerBagData> myDecorateList = [];

    /// <summary>All that stand on the island.</summary>
    public List<DecorateServerPoint> decorateList = [];
    public int areaTotal;

    /// <summary>The room that is taken.</summary>
    public int currentArea;

    /// <summary>The decorations that this request has brought, by their own ids.</summary>
    public List<CBagItem> rewardItemList = [];
}
