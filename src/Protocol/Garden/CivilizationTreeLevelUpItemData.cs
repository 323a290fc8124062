namespace Brenvale.Protocol;

/// <summary>The garden's level in one property, and what the next one takes.</summary>
public sealed class CivilizationTreeLevelUpItemData
{
    public CTreeMainPropertiesType civilizationTreeType;

    /// <summary>1 when the next level can be reached now.</summary>
    public int redPoint;
    public int currLevelNum;
    public int maxLevelNum;

    /// <summary>Percent.</summary>
    public int currMainProperAddition;
    public int currFruitNum;
    public int reqUpgradeNum;
    public CTreeUpLevelStateType cTreeUpLevelStateType;
}
