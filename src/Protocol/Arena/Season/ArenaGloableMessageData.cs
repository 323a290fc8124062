namespace Brenvale.Protocol;

/// <summary>The player's whole season in the arena, with the state of the arena's celebration. Times are milliseconds.</summary>
public sealed class ArenaGloableMessageData : AnniversaryArenaData
{
    public ArenaBaseData? arena;
    public ArenaResourceData? arenaResource;

    /// <summary>The player's place last week, from 0, if it won a prize; else -1.</summary>
    public int currentRank = -1;

    /// <summary>The best rank of this and the last season; the shop sells by it.</summary>
    public int frontSeasonArenaLevel = 1;
    public int frontSeasonId;
    public int seasonId;

    /// <summary>The week of the season, from 0.</summary>
    public int curStepId = -1;
    public ArenaStatus seasonStatus;

    /// <summary>The season to whose table last week's reward belongs.</summary>
    public int lastWeekRewardSeason;

    /// <summary>The player has not played in this season yet, but in an earlier one.</summary>
    public bool newSeason;

    /// <summary>How long a closed season lasts until the next one starts.</summary>
    public int nextSeasonStarMil;
    public string nextSeasonStartTime = "";

    /// <summary>The first place of the running week.</summary>
    public ArenaRankListItemData? rankData;
    public string seasonEndDate = "";
    public string seasonStartDate = "";

    /// <summary>The lowest version of the game that may enter.</summary>
    public int version;
    public int zongheScore;

    /// <summary>The likes that the player can still give today.</summary>
    public int leftLikeNum;
    public int maxLikeNum;

    /// <summary>Above 0, a prize for last week's place waits to be claimed.</summary>
    public int leftPreRankRewardTimes;
    public int preRankSeasonId;

    /// <summary>The week of that prize, from 1.</summary>
    public int preRankStepId;
    public List<CBagItem> preRewardItemList = [];

    /// <summary>Last week's winner.</summary>
    public string firstRoleName = "";
    public long firstRoleUserId;

    /// <summary>The likes that the player has received.</summary>
    public int totalLike;

    /// <summary>The character that stands for last week's winner.</summary>
    public int charactor;
    public int charactorColor;

    /// <summary>The arena badges that the player can receive.</summary>
    public List<int> achievementId = [];

    /// <summary>How many photos battles give a day, how many at a time, and how often they gave some today.</summary>
    public int photoMax;
    public int photoNum;
    public int photoGetTimes;

    /// <summary>The extra rewards of this week: left, in all, and how many goods each.</summary>
    public int leftBonusTimes;
    public int maxBonusTimes;
    public int bonusNum;

    /// <summary>The day after the last one of the extra rewards, as year-month-day.</summary>
    public string bonusEndTime = "";

    /// <summary>The sum of <see cref="bufferDataList"/>, in percent.</summary>
    public int buffAddRate;
    public List<CollectBufferData> bufferDataList = [];
    public CBagItem? skipCardItem;
}
