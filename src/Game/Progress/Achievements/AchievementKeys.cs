namespace Brenvale.Game.Progress;

/// <summary>The stored keys of the achievements; all follow the account. Saved games and the server depend on their names.</summary>
internal static class AchievementKeys
{
    public static readonly StoredText CompletedCities = new("cityAchieveCompleteIds");
    public static readonly StoredText ClaimedCities = new("achieveRewardIdsKey");
    public static readonly StoredText Compensation = new("achieveCompensationKey");

    public static StoredText CityLevels(int id) => new($"cityAchieveBase_{id}");

    public static StoredInt LevelClaimed(int id, SysAchievementLevel level) => new($"sysAchieveRewardBase{id}{(int)level}");

    public static StoredInt LevelAtLastClaim(int id) => new($"sysAchieveRewardBase{id}");

    public static StoredInt SpendingLevel(int id) => new($"sysAchieveCurLevelKey_{id}");

    public static StoredInt Wins(int id) => new($"sysAchieveGotTimeKey_{id}");

    public static StoredBool ArenaPopUpShown(int id) => new($"arenaSysAchieveHaveTipKey_{id}");

    public static StoredBool TowerPopUpShown(int id) => new($"towerSysAchieveHaveTipKey_{id}");

    /// <summary>The ids above 0 of a stored list.</summary>
    public static List<int> Ids(StoredText list) => [.. list.Value.Split(',').Select(IdList.Number).Where(id => id > 0)];
}
