namespace Brenvale.Protocol;

/// <summary>What one grade of placement needs and is worth.</summary>
public class CombosPopChallengesScoreBonus
{
    public int type;

    /// <summary>The time limit in hundredths of a second.</summary>
    public int stepTime;

    /// <summary>The factor in percent.</summary>
    public int addRate;
}
