/*
 * Recounts kits, frames, characters and cities from the player's data and corrects the counters
 * that achievements read. AtLogin runs before the login code updates the achievements, so it only
 * stores numbers. Characters runs on its own once its data has come, and so updates its two medals
 * itself. Kits and characters go through Store, while Cities writes its totals directly.
 */
using Brenvale.Game.Characters;

namespace Brenvale.Game.Progress;

/// <summary>Brings the stored counters into line with what the player owns.</summary>
internal static class AchievementRecount
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static void AtLogin()
    {
        var rareKits = Player.KitDataDic.Values.Where(kit => kit.KitRarityLevel == RarityLevel.SSR).Select(kit => kit.KitIndex);
        Store(PlayerKeys.SsrKitsUnlocked, MarkUnlocked(rareKits, PlayerKeys.SsrKitUnlocked));
        Store(PlayerKeys.KitsUnlocked, MarkUnlocked(ReleasedKits(), PlayerKeys.KitUnlocked));
        Store(LookKeys.FramesOwned, PlayerHeadManager.Instance.GetUnlockAvatarFrameCount());
    }

    /// <summary>Call it when the server has told the characters: a kill may have kept an unlock from being counted.</summary>
    public static void Characters()
    {
        var characters = CharacterDataManager.Instance.AllCharacterDatas;
        Store(PlayerKeys.Characters, characters.Count(data => data.IsUnlockedByLevel(CharacterForm.First)));
        Store(PlayerKeys.SecondForms, characters.Count(data => data.IsUnlockedByLevel(CharacterForm.Second)));
        foreach (var medal in new[] { SysAchievementName.BabyControl, SysAchievementName.FashionPerson })
            AchievementDataManager.Instance.UpdateSysAchievementInfo((int)medal, isFromLogin: true);
    }

    public static void Cities()
    {
        var cities = Enum.GetValues<City>();
        var complete = Array.FindAll(cities, city => Player.IsCityUnlockAll(city) || Player.IsSecondWorldCityUnlockAll(city));
        var first = Array.FindAll(cities, city => Player.IsCityAllLevelFinished(city));
        // A city finished in both worlds counts once, for the first. With A, B and C finished in
        // the first and C and D in the second, second holds only D and the total is 4.
        var second = cities.Except(first).Where(city => Player.IsSecondWorldCityAllLevelFinished(city)).ToList();
        // Cities already marked complete are skipped, so only new ones are recorded.
        foreach (var city in complete.Where(city => !Player.GetCityIsComplete((int)city))) Player.SetCityCompleteIds((int)city);
        foreach (var city in first.Concat(second)) Player.SetCityAllLevelCompleteIds((int)city);

        Player.SetCityCompleteCount(complete.Length);
        Player.SetCityAllLevelCompleteCount(first.Length + second.Count);
        Player.SetFirstWorldCityCompleteCount(first.Length);
        Player.SetSecondWorldCityCompleteCount(second.Count);
    }

    private static IEnumerable<Kit> ReleasedKits() =>
        from id in GameReleaseManager.Instance.GetThemeArray()
        let theme = Player.ThemeDataDic.GetValueOrDefault(id)
        where theme.ThemeType == ThemeType.Kit && IdList.Number(theme.IdArray) > 0
        select (Kit)IdList.Number(theme.IdArray);

    /// <summary>
    /// Returns how many of the kits are fully unlocked, not how many marks are new. Marks already
    /// set are not written again.
    /// </summary>
    private static int MarkUnlocked(IEnumerable<Kit> kits, Func<Kit, StoredInt> markOf)
    {
        var marks = kits.Where(kit => Player.IsAllLevelUnlockedInKit(kit)).Select(markOf).ToList();
        foreach (var mark in marks.Where(mark => !mark.IsSet)) mark.IsSet = true;
        return marks.Count;
    }

    /// <summary>A count of 0 may only mean that its feature has not loaded yet.</summary>
    private static void Store(StoredInt counter, int count)
    {
        // A lower count is taken over as well: a stored 12 becomes 9 when 9 are found, but stays
        // 12 when 0 are found.
        if (count > 0 && counter.Value != count) counter.Value = count;
    }
}
