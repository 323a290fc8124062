namespace Brenvale.Protocol;

/// <summary>What a floor asks for, and how it is scored.</summary>
public sealed class TowerLevelconfig
{
    public TowerAttributeValue towerTypeId;
    public int towerId;
    public int levelId;

    /// <summary>The main property that scores it.</summary>
    public int tags;

    /// <summary>What the garden gives each character before it has grown.</summary>
    public int levelScore;
    public int gardenLevelLimit;
    public int roleCount;
    public int goalScore;

    /// <summary>What a win pays.</summary>
    public int integralReward;

    /// <summary>Pairs of a main property and its share in percent, such as "3,600|1,300".</summary>
    public string roleAddition = "";

    /// <summary>The garden's growth in percent, and the most that counts of it.</summary>
    public int treeAddition;
    public int limitAddition;

    /// <summary>The best building by hand, in thousandths; 0 before the first.</summary>
    public int operateScore;
}
