namespace Brenvale.Protocol;

/// <summary>One side of a battle. Scores are whole numbers and add up to the total; rates are fractions.</summary>
public sealed class MatchScoreData
{
    public int charactorId;
    public int charactorLevel;

    /// <summary>1 when the character's second form is unlocked.</summary>
    public int charSecond;
    public int maxStarLevel;
    public int starLevel;
    public double charactorScore;
    public int modelId;
    public double modelScore;

    /// <summary>The garden's bonus on the model, a fraction.</summary>
    public float treeScore;
    public double timeScore;

    /// <summary>1 hides whether the model was finished by magic.</summary>
    public int targetExpect;
    public double totalScore;
    public string name = "";
    public string avatar = "";
    public string avatarFrame = "";
    public string userId = "";

    /// <summary>The seconds in which the model was built.</summary>
    public double modelTime;

    /// <summary>1 for a model that was finished by magic.</summary>
    public int autoFinish;
    public int totalBuildPower;
    public int buildPowerModeScore;
    public int buildPowerCharScore;
    public double treeAddRate;
    public double titleAddRate;
    public int titleCount;
    public float astrologyAddRate;
    public int viewLevel;
    public int homeLevel;

    /// <summary>The bonus of the limited collection, in percent.</summary>
    public int buffAddRate;
    public int pet;
}
