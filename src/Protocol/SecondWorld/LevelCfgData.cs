namespace Brenvale.Protocol;

/// <summary>What a scored level asks for and recommends.</summary>
public class LevelCfgData
{
    public int levelId;

    /// <summary>Pairs of a main property and its share in percent, such as "3,600|1,300".</summary>
    public string roleAddition = "";
    public int starNeed1;
    public int starNeed2;
    public int starNeed3;
    public string firstReward = "";

    /// <summary>The recommended garden level.</summary>
    public int recomFlower;

    /// <summary>Pairs of a main property and the score that a character of it should have.</summary>
    public string recomRower = "";

    /// <summary>Pairs of a main property and a character.</summary>
    public string recomRole = "";

    /// <summary>The best building by hand, in thousandths; 0 before the first.</summary>
    public int operateScore;
}
