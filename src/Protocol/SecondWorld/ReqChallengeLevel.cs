namespace Brenvale.Protocol;

/// <summary>Reports a finished level: its characters, and its placements by grade.</summary>
public class ReqChallengeLevel
{
    public int levelId;
    public List<int> fightList = [];
    public int good;
    public int combo;
    public int greatCombo;
    public int superCombo;

    // Placements in burning mode.
    public int upGood;
    public int upCombo;
    public int upGreatCombo;
    public int upSuperCombo;

    /// <summary>1 when the building was skipped.</summary>
    public int fastSplicing;
}
