namespace Brenvale.Protocol;

/// <summary>One player in the arena. Rates are fractions.</summary>
public sealed class ArenaBaseData
{
    public ArenaBaseSubData? arenaData;
    public string avatar = "";
    public string avatarFrame = "";
    public int channel;

    /// <summary>The finished share of the game, as a fraction.</summary>
    public double completePercent;
    public string data = "";
    public bool enter;
    public int gameId;
    public int id = 1;

    /// <summary>The place at the end of last week, from 0, if it won a prize; else -1.</summary>
    public int lastWeekRank;
    public int lastWeekScore;
    public bool lastWeekReward;
    public int maxTier;
    public int weekMaxTier;
    public string name = "";

    /// <summary>The honor.</summary>
    public int score;
    public int season = -1;

    /// <summary>The rank with which the week starts has not been shown yet.</summary>
    public bool showCurrentTier;
    public int userId;

    /// <summary>The battles won in a row.</summary>
    public int win;
    public int totalBuildPower;
    public int buildPowerModeScore;
    public int buildPowerCharScore;
    public float treeAddRate;
    public float titleAddRate;
    public float astrologyAddRate;
    public int titleCount;
    public int viewLevel;

    /// <summary>The bonus of the limited collection, in percent.</summary>
    public int buffAddRate;
}
