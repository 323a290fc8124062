using Brenvale.Game.Kits;

namespace Brenvale.Game.Player;

/// <summary>How far the player has come with a kit. A kit that the table lacks answers 0, false or an empty list.</summary>
public static class KitQueries
{
    extension(PlayerDataManager player)
    {
        public LevelKitData? GetKitDataById(Kit kit) => player.KitDataDic.TryGetValue(kit, out var data) ? data : null;

        /// <summary>A new list; the big level comes last, as 0 when the kit has none.</summary>
        public List<int> GetKitLevelList(Kit kit, bool isContainBigPuzzle = false)
        {
            if (player.GetKitDataById(kit) is not { } data) return [];
            return isContainBigPuzzle ? [.. data.LevelIdList, (int)data.KitPuzzleName] : [.. data.LevelIdList];
        }

        public int GetKitLevelCount(Kit kit, bool isIncludeBigPuzzle = false) => player.LevelsOf(kit, isIncludeBigPuzzle).Count();

        public bool IsAllLevelUnlockedInKit(Kit kit) =>
            player.KitDataDic.ContainsKey(kit) && player.LevelsOf(kit).All(player.GetIsUnlocked);

        /// <summary>Levels that the table lacks are left out.</summary>
        public bool IsAllLevelFinishedInKit(Kit kit, bool includeKitPuzzle = false) => player.KitDataDic.ContainsKey(kit)
            && player.LevelsOf(kit, includeKitPuzzle).Where(player.LevelDataDic.ContainsKey).All(player.GetFinishStatus);

        /// <summary>Every level is finished; the big one does not count.</summary>
        public bool IsKitComplete(Kit kit) => player.KitDataDic.ContainsKey(kit) && player.LevelsOf(kit).All(player.GetFinishStatus);

        /// <summary>The kit is in progress: an unlocked level is unfinished, or only the big level is left.</summary>
        public bool IsUnlockNotFinish(Kit kit)
        {
            if (player.GetKitDataById(kit) is not { } data) return false;

            var unlocked = player.GetKitLockLevelCountByKit(kit);
            if (unlocked != player.GetKitFinishLevelCount(kit)) return true;
            return unlocked == data.LevelIdList.Count
                && data.KitPuzzleName != PuzzleName.None
                && !player.GetFinishStatus(data.KitPuzzleName);
        }

        /// <summary>How many levels are unlocked.</summary>
        public int GetKitLockLevelCountByKit(Kit kit, bool isIncludeBigPuzzle = false) =>
            player.LevelsOf(kit, isIncludeBigPuzzle).Count(level => player.GetIsUnlocked(level));

        /// <summary>How many levels are unlocked, and of how many.</summary>
        public int GetKitLockLevelCountByKit(Kit kit, bool isIncludeBigPuzzle, out int total)
        {
            total = player.GetKitLevelList(kit, isIncludeBigPuzzle).Count;
            return player.GetKitLockLevelCountByKit(kit, isIncludeBigPuzzle);
        }

        public int GetKitLockLevelCountByKitIncludeVip(Kit kit) => player.LevelsOf(kit).Count(player.GetIsUnlockIncludeVip);

        public int GetKitFinishLevelCount(Kit kit, bool isIncludeBigPuzzle = false) =>
            player.LevelsOf(kit, isIncludeBigPuzzle).Count(player.GetFinishStatus);

        /// <summary>How many levels of this level's kit are finished.</summary>
        public int GetKitFinishLevelCount(PuzzleName level) => player.GetKitFinishLevelCount(player.GetKitByPuzzleName(level));

        /// <summary>The first level that is still locked, or none.</summary>
        public PuzzleName GetFirstUnlockLevelByKit(Kit kit) => player.LevelsOf(kit).FirstOrDefault(level => !player.GetIsUnlocked(level));

        /// <summary>The first level that is locked even with the player's VIP privileges, or none.</summary>
        public PuzzleName GetFirstUnlockLevelByKitBesidesVip(Kit kit) =>
            player.LevelsOf(kit).FirstOrDefault(level => !player.GetIsUnlockIncludeVip(level));

        /// <summary>How the kit's levels are obtained; the free samples of an activity kit don't count.</summary>
        public PlayMode GetPlayModeByKitId(Kit kit)
        {
            var skipsFree = player.GetKitDataById(kit) is { KitType: KitType.Activity };
            return player.LevelsOf(kit)
                .Select(level => player.GetLevelDataById(level)?.PlayMode)
                .FirstOrDefault(mode => mode is not null && !(skipsFree && mode == PlayMode.PlayMode_Free)) ?? PlayMode.None;
        }

        public void UpdateLevelKitDataIsUnlock(Kit kit)
        {
            if (player.GetKitDataById(kit) is { } data) player.KitDataDic[kit] = data with { IsUnlocked = true };
        }

        public int GetKitCompleteCount() => PlayerKeys.KitsComplete.Value;

        public void SetKitCompleteCount(int count) => PlayerKeys.KitsComplete.Value = count;

        /// <summary>Recounts the kits of the catalogue that are finished, their big level included.</summary>
        public void UpdateKitCompleteCount()
        {
            var count = player.ThemeDataDic.Values.Count(theme => player.IsAllLevelFinishedInKit((Kit)IdList.Number(theme.IdArray), true));
            if (count != player.GetKitCompleteCount()) player.SetKitCompleteCount(count);
            ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_theme_count, count);
        }

        public void AddRecentCollectKit(Kit kit) => player.RecentRecordKitData.AddRecentCollectKit(kit);

        public void AddRecentPlayKit(Kit kit) => player.RecentRecordKitData.AddRecentPlayKit(kit);

        public List<Kit> GetRecentKitList() => player.RecentRecordKitData.GetRecentKitList();

        internal IEnumerable<PuzzleName> LevelsOf(Kit kit, bool withBigLevel = false) =>
            player.GetKitLevelList(kit, withBigLevel).Where(id => id != 0).Select(id => (PuzzleName)id);
    }
}
