using System.Runtime.InteropServices;

namespace Brenvale.Game.Player;

/// <summary>Which levels the player may play.</summary>
public static class LevelUnlocks
{
    extension(PlayerDataManager player)
    {
        /// <summary>Ad levels count as unlocked when remove-ads was bought.</summary>
        public bool GetIsUnlocked(PuzzleName level)
        {
            if (!player.LevelDataDic.TryGetValue(level, out var data)) return false;
            if (data.IsFinish || data.PlayMode == PlayMode.PlayMode_Free || player.UnlockKey(level).IsSet) return true;

            return data.PlayMode == PlayMode.PlayMode_Ad && player.IsBuyRemoveAd();
        }

        /// <summary>Counts ad levels as unlocked while a month card is in effect.</summary>
        public bool GetIsUnlockIncludeVip(PuzzleName level) =>
            player.GetIsUnlocked(level) || (player.GetLevelDataById(level) is { PlayMode: PlayMode.PlayMode_Ad } && player.IsVipInEffect());

        /// <summary>The level is unlocked and the home screens don't show its city as locked.</summary>
        public bool GetIsUnlockLevelAndCity(PuzzleName level) =>
            player.CityLockState_map.GetValueOrDefault(player.GetPuzzleCity(level), true) && player.GetIsUnlocked(level);

        public void SetUnlockState(PuzzleName level, int state, bool isFromServer = false) =>
            player.SetUnlockState(level, state != 0, isFromServer);

        public void SetUnlockState(PuzzleName level, bool state, bool isFromServer = false)
        {
            var isNew = !player.GetIsUnlocked(level);
            player.UnlockKey(level).IsSet = state;
            if (!state) return;

            player.LevelUnlocked.Raise(level);
            if (isNew) player.NewLevelUnlocked.Raise(level);
            player.ReportThinkData(level);
            player.UpdateSysAchievementInfo(level, isFromServer);
            if (isNew && player.GetKitByPuzzleName(level) is not Kit.None and var kit) player.AddRecentCollectKit(kit);
        }

        /// <summary>Unlocks the levels of a kit that are still locked.</summary>
        public void UnlockKitLevelByKit(Kit kit)
        {
            foreach (var level in player.LevelsOf(kit).Where(level => !player.GetIsUnlocked(level))) player.SetUnlockState(level, true);
        }

        /// <summary>Counts the level's kit for the achievements once all of its levels are unlocked.</summary>
        public void UpdateSysAchievementInfo(PuzzleName level, bool isFromServer)
        {
            if (player.GetKitDataByPuzzleName(level) is not { } kit || !player.IsAllLevelUnlockedInKit(kit.KitIndex)) return;

            PlayerKeys.KitUnlocked(kit.KitIndex).IsSet = true;
            player.CalcUnlockedThemeCount(isFromServer);
            if (kit.KitRarityLevel != RarityLevel.SSR) return;

            PlayerKeys.SsrKitUnlocked(kit.KitIndex).IsSet = true;
            player.CalcUnlockedSSRThemeCount(isFromServer);
        }

        internal StoredInt UnlockKey(PuzzleName level) =>
            CollectionsMarshal.GetValueRefOrAddDefault(player.UnlockKeys, level, out _) ??= PlayerKeys.LevelUnlocked(level);
    }
}
