namespace Brenvale.Protocol;

/// <summary>The rules and levels of one run of the combo challenge.</summary>
public class CombosPopChallengesData
{
    public int baseScore;

    /// <summary>The base score in burning mode.</summary>
    public int stirUpScore;

    /// <summary>The pieces that fill the gauge.</summary>
    public int stirUpPieceCount;

    public List<int>? challengesLevelList;
    public List<CombosPopChallengesScoreBonus>? scoreBonus;
}
