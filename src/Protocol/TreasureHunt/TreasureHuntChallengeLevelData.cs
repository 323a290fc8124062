namespace Brenvale.Protocol;

/// <summary>The level in a challenge cell, and how it is scored.</summary>
public sealed class TreasureHuntChallengeLevelData : IGoodsTotals
{
    public int levelId;

    /// <summary>The score of all attempts so far.</summary>
    public int totalScore;

    /// <summary>The best building by hand, in thousandths; 0 before the first.</summary>
    public int operateScore;

    /// <summary>What the garden gives each character before it has grown.</summary>
    public int levelScore;
    public int goalScore;

    /// <summary>0 for the first attempt, which is free; 1 for one that takes energy.</summary>
    public int firstFight;

    /// <summary>The garden's growth in percent.</summary>
    public int gardenBonus;

    /// <summary>Only characters of this main property can come.</summary>
    public int characterMainProperty;
    public List<CBagItem> changeItemList { get; set; } = [];
}
