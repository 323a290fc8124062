namespace Brenvale.Protocol;

/// <summary>What is left of a kind of goods after some were spent, or when there were too few.</summary>
public class GoodsCostResult
{
    public string gameid = "";
    public string userId = "";
    public int costType;
    public int finalNum;
    public string message = "";
}
