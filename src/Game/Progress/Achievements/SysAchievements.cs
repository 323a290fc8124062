/*
 * Extends the achievement manager with the levels and claims of the system achievements. Counters
 * get their level from a fresh count of the player's data, whereas the spending achievement keeps
 * its level in storage and moves only through purchases. Badges are passed on to another overload
 * of the manager. Claims go level by level and are stored under AchievementKeys, and the first
 * claim of an achievement is also reported to analytics.
 */
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Progress;

/// <summary>Raises the counters through their three medals, and records which rewards were claimed.</summary>
public static class SysAchievements
{
    /// <summary>
    /// Levels are numbered up to Gold, so its number is also how many there are.
    /// </summary>
    private const int Levels = (int)SysAchievementLevel.Gold;

    /// <summary>
    /// The position is the achievement's id less 1, so the order must follow the ids. Ids past the
    /// end have no name and skip the second report.
    /// </summary>
    private static readonly string[] reportNames =
        ["builder", "madman", "propcontrol", "doll", "fashion", "themessr", "money", "theme", "avaterframe"];

    extension(AchievementDataManager manager)
    {
        /// <summary>Reads an achievement's count again.</summary>
        public void UpdateSysAchievementInfo(int achieveId, bool isFromLogin)
        {
            if (manager.GetSysAchievementById(achieveId) is not { } achievement) return;

            if (achievement.IsBadge)
            {
                manager.UpdateSysAchievementInfo(achieveId, manager.GetSysAchieveGotTime(achieveId), isFromLogin, SysAchievement.Settled);
                return;
            }

            achievement.CurCount = CountOf((SysAchievementName)achieveId);
            // The level is the number of thresholds reached: with 5, 20 and 50, a count of 20
            // gives 2. A spending level is read from storage instead and held between 0 and
            // Levels.
            achievement.SysAchievementLevel = (SysAchievementLevel)(achievement.IsSpending
                ? Math.Clamp(AchievementKeys.SpendingLevel(achieveId).Value, 0, Levels)
                : achievement.LevelNumList.Take(Levels).Count(threshold => achievement.CurCount >= threshold));
        }

        /// <summary>A purchase that costs as much as the next level's product raises the spending achievement by one level.</summary>
        public void UpdateSysAchievementSpendBigMoney(int achieveId, string productId)
        {
            if (manager.GetSysAchievementById(achieveId) is not { } achievement) return;

            var level = (int)achievement.SysAchievementLevel;
            var price = U2Utils.GetPriceFilterStr(PayMgr.Instance.GetPriceByProductID(productId));
            // The level is also the index of the next level's product: at level 1, entry 1 is
            // compared. Past the last entry there is nothing left to raise.
            if (price <= 0 || level >= achievement.LevelNumList.Count) return;
            if (price < U2Utils.GetPriceFilterStr(manager.GetPriceNumByProductId(achievement.LevelNumList[level]))) return;

            // The stored value is what UpdateSysAchievementInfo reads back, so it has to move
            // together with the level in memory. One purchase gives one level, even if it costs
            // more than several.
            AchievementKeys.SpendingLevel(achieveId).Value = level + 1;
            achievement.SysAchievementLevel++;
            manager.PopUps.Add(achievement);
        }

        /// <summary>Counts the completed cities of both worlds again.</summary>
        public void SyncSysAchieveData()
        {
            // The recount goes first, so that the update after it works on the new numbers.
            AchievementRecount.Cities();
            manager.UpdateSysAchievementInfo((int)SysAchievementName.PunchMadam, isFromLogin: false);
        }

        /// <summary>There is nothing more to reach or to claim.</summary>
        public bool GetSysAchievementIsMaxLevel(int achieveId) => manager.GetSysAchievementById(achieveId) switch
        {
            null => false,
            { IsBadge: true } badge => badge.IsGot && manager.GetNextSysAchievementById(achieveId) is null,
            var counter => counter.SysAchievementRewardLevel == SysAchievementLevel.Gold,
        };

        /// <summary>Records the claim of the lowest unclaimed level.</summary>
        internal void AddSysAchieveRewardIds(SysAchievement achievement)
        {
            // With None there is nothing to claim, and neither a record nor a report is made.
            var level = achievement.LevelToClaim;
            if (level == SysAchievementLevel.None) return;

            // Holds the level reached at the time of the last claim, not the level claimed:
            // claiming level 1 with level 2 reached stores 2. It must be tested before it is
            // overwritten below, since a value of 0 marks the first claim.
            var atLastClaim = AchievementKeys.LevelAtLastClaim(achievement.Id);
            if (atLastClaim.Value <= 0) manager.ReportFirstClaim(achievement, (int)level);
            AchievementKeys.LevelClaimed(achievement.Id, level).IsSet = true;
            atLastClaim.Value = (int)achievement.SysAchievementLevel;
            manager.PopUps.Remove(achievement.Id, level);
        }

        private void ReportFirstClaim(SysAchievement achievement, int level)
        {
            // Arena achievements count from 101 and towers from 201 by their position among their
            // kind, so reordering Systems changes these numbers. The rest get Levels numbers each:
            // with three levels, id 2 at level 1 gives 3 * 1 + 1 = 4.
            var number = achievement.IsArena ? 101 + manager.Systems.FindAll(each => each.IsArena).IndexOf(achievement)
                : achievement.IsTower ? 201 + manager.Systems.FindAll(each => each.IsTower).IndexOf(achievement)
                : Levels * (achievement.Id - 1) + level;
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.game_achievement, number, 1);
            if (reportNames.ElementAtOrDefault(achievement.Id - 1) is { } name)
                OstrelMgr.Instance.SendAfData($"af_achievement_{name}_{level}", "1");
        }
    }

    /// <summary>
    /// Achievements without a case here count as 0, and so reach no positive threshold.
    /// </summary>
    private static int CountOf(SysAchievementName name)
    {
        var player = PlayerDataManager.Instance;
        return name switch
        {
            SysAchievementName.Builder => player.GetLevelCompleteCount(),
            SysAchievementName.PunchMadam => player.GetCityCompleteCount(),
            SysAchievementName.PropControl => player.GetUsePropCount(),
            SysAchievementName.BabyControl => player.GetUnlockedCharacterCount(),
            SysAchievementName.FashionPerson => player.GetUnlockedHeterochromiaCharacterCount(),
            SysAchievementName.LoveSSR => player.GetUnlockedSSRThemeCount(),
            SysAchievementName.ThemeControl => player.GetUnlockedThemeCount(),
            SysAchievementName.LoveAvaterFrame => player.GetStoredFrameCount(),
            _ => 0,
        };
    }
}
