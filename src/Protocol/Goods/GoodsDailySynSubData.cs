namespace Brenvale.Protocol;

/// <summary>The counts that hold on a new day.</summary>
public class GoodsDailySynSubData
{
    public List<GoodsDailySynItemData> itemList = [];
}
