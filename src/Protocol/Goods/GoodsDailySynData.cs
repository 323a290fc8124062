namespace Brenvale.Protocol;

/// <summary>The reply to the daily sync of goods.</summary>
public class GoodsDailySynData
{
    public int code;
    public GoodsDailySynSubData? data;
    public string message = "";
}
