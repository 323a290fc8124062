namespace Brenvale.Protocol;

/// <summary>The reply to the common configuration message.</summary>
public class CommonConfigParseData
{
    public int code = -1;
    public List<CommonConfigItemData> data = [];
    public string message = "";
}
