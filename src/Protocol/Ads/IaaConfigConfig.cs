namespace Brenvale.Protocol;

/// <summary>A rule that makes a player an ad user.</summary>
public class IaaConfigConfig
{
    public int id;
    public int isOpen;
    public string conditionType = "";
    public string conditionVal = "";
    public int effectiveTime;
    public string payContent = "";
    public string getContent = "";
}
