using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>The pin of one city, earned by finishing its listed levels.</summary>
public sealed class CityAchievement(Achievement_CityAchievement row, List<int> levels)
{
    public int Id => row.Id;

    public int CityId => row.CityId;

    public int NameId => row.NameId;

    public int PrizeId => row.PrizeId;

    /// <summary>The name of its picture; the grey twin adds "_gray".</summary>
    public string Icon => "Achievement" + row.IconName;

    public List<int> LevelIdList => levels;

    public List<int> CompleteIdList { get; } = [];

    /// <summary>Its completion entry is applied: the server has answered the report, or the player has logged in since.</summary>
    public bool IsFinish { get; internal set; }

    /// <summary>The player's place among those who completed it; 0 before completion, -1 while unreported.</summary>
    public int AchievementOrder { get; internal set; }

    /// <summary>Unix seconds; "-1" while unreported.</summary>
    public string FinishTime { get; internal set; } = "";

    public bool IsReward { get; internal set; }

    public CityAchievementState CityAchievementState => IsFinish ? CityAchievementState.Complete
        : CompleteIdList.Count > 0 ? CityAchievementState.Active
        : CityAchievementState.UnActive;

    /// <summary>Levels that a newer table no longer lists do not count.</summary>
    public int FinishedCount => IsFinish ? levels.Count : levels.Count(CompleteIdList.Contains);

    /// <summary>0 to 1.</summary>
    public float Progress => (float)FinishedCount / Math.Max(levels.Count, 1);
}
