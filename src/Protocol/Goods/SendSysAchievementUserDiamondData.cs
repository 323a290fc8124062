namespace Brenvale.Protocol;

/// <summary>Claims the reward of one level of a system achievement.</summary>
public class SendSysAchievementUserDiamondData
{
    /// <summary>The achievement and its level, joined by "_".</summary>
    public string id = "";
    public int initDiamond;
    public int addBusinessTypes;
}
