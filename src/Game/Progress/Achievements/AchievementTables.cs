/*
 * Turns table rows into fresh achievement records, so progress has to be filled in after each
 * build. Cities are limited to released rows and obtainable levels, while the three system tables
 * are joined into one list with a builder for each.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>Builds the records of the achievements from their tables.</summary>
internal static class AchievementTables
{
    private static LocalModelManager Tables => LocalModelManager.Instance;

    public static List<CityAchievement> Cities()
    {
        var released = GameReleaseManager.Instance.GetAchieveDataArray().ToHashSet();
        return
        [
            .. Tables.Achievement_CityAchievement.GetAllBeans().Where(row => released.Contains(row.Id)).OrderBy(row => row.OrderInUI)
                .Select(row => new CityAchievement(row, IdList.Parse(row.LevelArray).FindAll(IsObtainable))),
        ];
    }

    public static List<SysAchievement> Systems() =>
    [
        .. Tables.Achievement_SysAchievement.GetAllBeans().Select(Counter),
        .. Tables.Achievement_ArenaAchievement.GetAllBeans().Select(ArenaBadge),
        .. Tables.Achievement_TowerAchievement.GetAllBeans().Select(TowerBadge),
    ];

    /// <summary>Nothing for an unknown id.</summary>
    public static RewardInfo Prize(int prizeId) =>
        RewardInfo.Parse(Tables.Achievement_AchieveRewardInfo.GetBeanById(prizeId)?.PrizeContent ?? "");

    /// <summary>
    /// With payment enabled each level counts. Otherwise a level needs data and must not be of the
    /// diamond mode, so an unknown id is left out of its city.
    /// </summary>
    private static bool IsObtainable(int level) => ThirdPartDataManager.Instance.IsEnablePayInCN()
        || PlayerDataManager.Instance.GetLevelDataById(level) is { PlayMode: not PlayMode.PlayMode_Diamond };

    private static SysAchievement Counter(Achievement_SysAchievement row) => new()
    {
        Id = row.Id,
        NameId = row.NameId,
        DesId = row.DesId,
        IconName = row.IconName,
        PrizeIdList = IdList.Parse(row.PrizeId),
        LevelNumList = IdList.Parse(row.LevelNumArray),
    };

    /// <summary>
    /// A badge has one prize, held as a list of one so that it can be read like a counter's list.
    /// GroupId ties it to its related badges.
    /// </summary>
    private static SysAchievement ArenaBadge(Achievement_ArenaAchievement row) => new()
    {
        Id = row.Id,
        NameId = row.NameId,
        DesId = row.DesId,
        PrizeIdList = [row.PrizeId],
        IsArena = true,
        GroupId = row.GroupId,
        LevelNumArrayStart = row.LevelNumArrayStart,
        LevelNumArrayEnd = row.LevelNumArrayEnd,
    };

    /// <summary>
    /// Current and next progress both start at the end of the range: with an end of 30 the badge
    /// reads 30 of 30.
    /// </summary>
    private static SysAchievement TowerBadge(Achievement_TowerAchievement row) => new()
    {
        Id = row.Id,
        NameId = row.NameId,
        DesId = row.DesId,
        PrizeIdList = [row.PrizeId],
        IsTower = true,
        GroupId = row.GroupId,
        LevelNumArrayStart = row.LevelNumArrayStart,
        LevelNumArrayEnd = row.LevelNumArrayEnd,
        UserCurrent = row.LevelNumArrayEnd,
        UserNext = row.LevelNumArrayEnd,
    };
}
