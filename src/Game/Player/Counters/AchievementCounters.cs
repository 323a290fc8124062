/*
 * Keeps the achievement totals in PlayerKeys and holds no state of its own. Totals such as used
 * props or finished levels grow through Add, which stores the sum and then tells
 * AchievementDataManager. Kit totals are instead recounted from the unlock keys by the Calc
 * methods, which store the result through the silent setters and tell afterwards. CityCompletion
 * uses the same Add for its completed cities.
 */
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Player;

/// <summary>The counts behind the system achievements. Adding tells the achievements; setting does not.</summary>
public static class AchievementCounters
{
    extension(PlayerDataManager player)
    {
        public int GetUsePropCount() => PlayerKeys.PropsUsed.Value;

        public void AddUsePropCount(int count)
        {
            Add(PlayerKeys.PropsUsed, count, SysAchievementName.PropControl);
            // Read after Add, so the total sent already includes the new count.
            OstrelMgr.Instance.SendTipsCount(player.GetUsePropCount());
        }

        public int GetLevelCompleteCount() => PlayerKeys.LevelsComplete.Value;

        public void SetLevelCompleteCount(int count) => PlayerKeys.LevelsComplete.Value = count;

        public void AddLevelCompleteCount(int count)
        {
            PlayerKeys.LevelsCompleteRecounted.Value += count;
            Add(PlayerKeys.LevelsComplete, count, SysAchievementName.Builder);
        }

        /// <summary>Never lowers the count.</summary>
        public void SetLevelCompleteCountWithNewCalculate(int count)
        {
            // With 40 stored, a recount of 35 changes nothing and one of 45 is stored.
            if (count > PlayerKeys.LevelsCompleteRecounted.Value) PlayerKeys.LevelsCompleteRecounted.Value = count;
        }

        public int GetUnlockedCharacterCount() => PlayerKeys.Characters.Value;

        public void AddUnlockedCharacterCount(int count)
        {
            // A negative count is dropped; zero leaves the total as it is but still tells the
            // achievement.
            if (count >= 0) Add(PlayerKeys.Characters, count, SysAchievementName.BabyControl);
        }

        /// <summary>How many second forms of characters are unlocked.</summary>
        public int GetUnlockedHeterochromiaCharacterCount() => PlayerKeys.SecondForms.Value;

        public void AddUnlockedHeterochromiaCharacterCount(int count)
        {
            if (count >= 0) Add(PlayerKeys.SecondForms, count, SysAchievementName.FashionPerson);
        }

        public int GetUnlockedThemeCount() => PlayerKeys.KitsUnlocked.Value;

        public void SetUnlockedThemeCount(int count) => PlayerKeys.KitsUnlocked.Value = count;

        public void CalcUnlockedThemeCount(bool isFromServer)
        {
            // Recounts from the kits' unlock keys instead of adding, so repeated calls with the
            // same keys give the same number.
            player.SetUnlockedThemeCount(player.KitDataDic.Keys.Count(kit => PlayerKeys.KitUnlocked(kit).IsSet));
            Tell(SysAchievementName.ThemeControl, isFromServer);
        }

        public int GetUnlockedSSRThemeCount() => PlayerKeys.SsrKitsUnlocked.Value;

        public void SetUnlockedSSRThemeCount(int count) => PlayerKeys.SsrKitsUnlocked.Value = count;

        public void CalcUnlockedSSRThemeCount(bool isFromServer)
        {
            // SSR kits are counted by a key of their own, so setting KitUnlocked alone doesn't
            // raise this total.
            player.SetUnlockedSSRThemeCount(player.KitDataDic.Values.Count(
                kit => kit.KitRarityLevel == RarityLevel.SSR && PlayerKeys.SsrKitUnlocked(kit.KitIndex).IsSet));
            Tell(SysAchievementName.LoveSSR, isFromServer);
        }
    }

    internal static void Add(StoredInt counter, int count, SysAchievementName achievement)
    {
        // Stored before Tell, so an achievement that reads the counter sees the new total.
        counter.Value += count;
        Tell(achievement, false);
    }

    private static void Tell(SysAchievementName achievement, bool isFromLogin) =>
        AchievementDataManager.Instance.UpdateSysAchievementInfo((int)achievement, isFromLogin);
}
