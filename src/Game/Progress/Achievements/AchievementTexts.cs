using Brenvale.Game.Store;

namespace Brenvale.Game.Progress;

/// <summary>The names, descriptions and goals of achievements, also for other players' medals.</summary>
public static class AchievementTexts
{
    private const int TimestampDigits = 10;

    private static readonly string[] numerals = ["I", "II", "III", "IV"];

    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    extension(AchievementDataManager manager)
    {
        /// <summary>The name with the level and the progress.</summary>
        public string GetUserAchievementName(int achieveId)
        {
            if (manager.GetSysAchievementById(achieveId) is not { } achievement) return "";

            var (name, level) = (Texts.Get(achievement.NameId), achievement.SysAchievementLevel);
            if (IsRank(achieveId)) return $"{name} ·{numerals[achieveId - (int)SysAchievementName.Ranking100]}";
            if (IsWins(achieveId) && achievement.UserNext > 0) return $"{name} ({achievement.UserCurrent}/{achievement.UserNext})";
            if (achievement.IsBadge) return name;

            if (level != SysAchievementLevel.None) name += $"·{numerals[(int)level - 1]}";
            return achievement.HasCount ? $"{name} ({achievement.CurCount}/{manager.GetNextLevelCount(achievement, level)})" : name;
        }

        /// <param name="time">How often a badge was won.</param>
        public string GetUserAchievementDes(int achievementId, int achievementLevel, int time)
        {
            if (manager.GetSysAchievementById(achievementId) is not { } achievement) return "";
            if (achievement.IsTower) return Describe(achievement, achievement.LevelNumArrayEnd);
            if (achievementLevel < 1 && (!achievement.IsArena || time < 1))
                return $"{Texts.Get(achievement.NameId)} {Texts.Get(TextId.AchievementNotEarned)}";

            if (!achievement.IsArena) return Describe(achievement, manager.Threshold(achievement, achievementLevel - 1));
            var wins = IsWins(achievementId) ? "" : Texts.Get(TextId.AchievementWins, Math.Max(time, 1));
            return Describe(achievement, manager.GetNextLevelCount(achievement, SysAchievementLevel.None)) + wins;
        }

        /// <summary>The goal after a level.</summary>
        public string GetNextLevelCount(SysAchievement? achievement, SysAchievementLevel sysAchievementLevel)
        {
            if (achievement is null) return "";

            var level = (int)sysAchievementLevel;
            if (!achievement.IsBadge)
            {
                var thresholds = achievement.LevelNumList;
                return level < thresholds.Count ? manager.Threshold(achievement, level) : $"{thresholds.ElementAtOrDefault(level - 1) * 2}";
            }

            var goal = level < 1 ? achievement : manager.GetNextSysAchievementById(achievement.Id) ?? achievement;
            if (goal.Id == (int)SysAchievementName.Ranking100)
                return Texts.Get(TextId.AchievementPlaces, goal.LevelNumArrayStart, goal.LevelNumArrayEnd);
            return $"{(goal.IsTower ? goal.LevelNumArrayEnd : goal.LevelNumArrayStart)}";
        }

        public string GetPriceNumByProductId(int productEnumId) => PayMgr.Instance.GetPrice((PayProductEnum)productEnumId);

        private string Threshold(SysAchievement counter, int index)
        {
            var number = counter.LevelNumList.ElementAtOrDefault(index);
            return counter.IsSpending ? manager.GetPriceNumByProductId(number) : $"{number}";
        }
    }

    /// <summary>The description, with a value in place of its "@" or "{0}".</summary>
    internal static string Describe(SysAchievement achievement, object value) =>
        Texts.Get(achievement.DesId, value).Replace("@", $"{value}", StringComparison.Ordinal);

    /// <summary>When a pin was earned, or how to earn it.</summary>
    internal static string Describe(CityAchievement city)
    {
        if (city.Progress < 1) return Texts.Get(TextId.AchievementPinHint);
        if (city.FinishTime.Length < TimestampDigits) return Texts.Get(TextId.AchievementEarned);

        var date = U2TimeUtils.ConvertStringToDateTimeBySecond(city.FinishTime[..TimestampDigits]);
        return Texts.Get(TextId.AchievementEarnedOn, Texts.Date(date));
    }

    /// <summary>What the medal after a level takes.</summary>
    internal static string Goal(SysAchievement achievement, SysAchievementLevel level) =>
        Describe(NextOf(achievement), Manager.GetNextLevelCount(achievement, level));

    /// <summary>The goal of the next unclaimed medal, and how far the player is; praise when there is nothing more to reach.</summary>
    internal static string GoalWithCount(SysAchievement achievement)
    {
        if (Manager.GetSysAchievementIsMaxLevel(achievement.Id)) return Texts.Get(TextId.AchievementMastered);

        var claimed = achievement.SysAchievementRewardLevel;
        var goal = Goal(achievement, claimed);
        if (achievement.IsReward || !achievement.HasCount) return goal;
        return Texts.Get(TextId.LabelledValue, goal, $"{achievement.CurCount}/{Manager.GetNextLevelCount(achievement, claimed)}");
    }

    /// <summary>The badge after one that was won; a counter has its next medal itself.</summary>
    internal static SysAchievement NextOf(SysAchievement achievement) =>
        achievement.IsGot ? Manager.GetNextSysAchievementById(achievement.Id) ?? achievement : achievement;

    /// <summary>The player's place among those who completed a city; empty while it is unknown.</summary>
    internal static string Place(CityAchievement city) => city.AchievementOrder > 0
        ? Texts.Get(TextId.AchievementPlace).Replace("@", $"{city.AchievementOrder}", StringComparison.Ordinal)
        : "";

    /// <summary>How often a badge was won, in red, from the second win on; empty for those that are won only once.</summary>
    internal static string RepeatedWins(SysAchievement achievement) =>
        achievement is { IsBadge: true, CurCount: > 1 } && !Badges.IsWonOnce(achievement.Id)
        ? $" <color=#ff0000>{Texts.Times(achievement.CurCount)}</color>"
        : "";

    internal static bool IsRank(int id) => (SysAchievementName)id is >= SysAchievementName.Ranking100 and <= SysAchievementName.Ranking1;

    private static bool IsWins(int id) => (SysAchievementName)id is >= SysAchievementName.Win100 and <= SysAchievementName.Win3000;
}
