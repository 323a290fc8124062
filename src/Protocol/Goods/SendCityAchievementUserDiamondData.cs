namespace Brenvale.Protocol;

/// <summary>Claims the reward of a city achievement.</summary>
public class SendCityAchievementUserDiamondData
{
    public int id;
    public int initDiamond;
    public int addBusinessTypes;
}
