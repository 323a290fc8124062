/*
 * Keeps the finish flag of each level both in LevelDataDic, which the queries read, and under a
 * stored key that outlasts the session. LoadLevelFlags copies the stored flags into the dictionary
 * and has to run before the queries can be relied on. SetFinishStatus then changes both places,
 * brings the counts up to date and raises the events. The counts of the two worlds are cached on
 * the player, and a negative one means that it has not been counted yet.
 */
using System.Runtime.InteropServices;
using Brenvale.Game.Kits;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Player;

/// <summary>Which levels the player has finished.</summary>
public static class LevelFinishes
{
    extension(PlayerDataManager player)
    {
        public bool GetFinishStatus(PuzzleName level) => player.LevelDataDic.TryGetValue(level, out var data) && data.IsFinish;

        /// <summary>Finished, or played to at least one star.</summary>
        public bool GetSecondWorldLevelFinishStatus(PuzzleName level) =>
            player.GetFinishStatus(level) || SecondWorldManager.Instance.GetPuzzleLevelStarNum(level) > 0;

        public void SetFinishStatus(PuzzleName level, bool isFinish)
        {
            var isKnown = player.LevelDataDic.TryGetValue(level, out var data);
            // True only when a known level goes from unfinished to finished. Finishing it again,
            // or finishing a level missing from the dictionary, does not count as a first time.
            var isFirstFinish = isKnown && isFinish && !data.IsFinish;
            // Has to run before the flag is written: it adds this level to the shares itself, and
            // would otherwise count it twice.
            if (isFirstFinish) CountFirstFinish(player, data);
            if (isKnown) player.LevelDataDic[level] = data with { IsFinish = isFinish };

            // Counts from the dictionary, so it must follow the write above. It also runs when a
            // flag is taken back, which lowers the count of that world.
            if (SecondWorldManager.Instance.GetIsLevelBelongSecondWorld(level)) player.UpdateSecondWorldLevelFinishCount();
            else player.UpdateFirstWorldLevelFinishCount();

            PlayerKeys.LevelFinished(level).IsSet = isFinish;
            if (!isFinish) return;

            // Raised after the flag, the world count and the stored key are set, so that listeners
            // read the new state. A repeated finish raises only this first event.
            player.LevelFinished.Raise(level);
            if (isFirstFinish) player.LevelFirstFinished.Raise(level);
            if (level == PuzzleName.Windmill) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_guide, 1, 1);
        }

        public int GetIsFinishLevelCount() => player.FinishLevelNum;

        public void UpdateFirstWorldLevelFinishCount() => player.FirstWorldLevelCompleteCount = CountFinished(player, false);

        public void UpdateSecondWorldLevelFinishCount() => player.SecondWorldLevelCompleteCount = CountFinished(player, true);

        public int GetFirstWorldLevelFinishCount()
        {
            // Zero is a valid count, so only a negative one leads to a new count.
            if (player.FirstWorldLevelCompleteCount < 0) player.UpdateFirstWorldLevelFinishCount();
            return player.FirstWorldLevelCompleteCount;
        }

        public int GetSecondWorldLevelFinishCount()
        {
            if (player.SecondWorldLevelCompleteCount < 0) player.UpdateSecondWorldLevelFinishCount();
            return player.SecondWorldLevelCompleteCount;
        }

        /// <summary>The share of a first-world city's own levels that is finished.</summary>
        /// <param name="addOne">Also counts the level that is being finished, whose flag is not set yet.</param>
        public float GetPercentCityFinish(City city, bool addOne = false) =>
            FinishedShare(player, player.GetCityById(city)?.LevelIdList, LevelType.Default, addOne);

        /// <param name="addOne">Also counts the level that is being finished, whose flag is not set yet.</param>
        public float GetPercentKitFinish(Kit kit, bool addOne = false) =>
            FinishedShare(player, player.GetKitDataById(kit)?.LevelIdList, LevelType.SmallKit, addOne);

        /// <summary>Takes the flags of all levels from the user data, and lists the finished levels.</summary>
        internal List<PuzzleName> LoadLevelFlags()
        {
            List<PuzzleName> finished = [];
            foreach (var name in player.LevelDataDic.Keys)
            {
                // Refers to the entry inside the dictionary, so the assignments below change it
                // without storing it back. It cannot be a null reference, since the name comes
                // from the dictionary's own keys.
                ref var level = ref CollectionsMarshal.GetValueRefOrNullRef(player.LevelDataDic, name);
                (level.IsFinish, level.IsUnlocked) = (PlayerKeys.LevelFinished(name).IsSet, player.UnlockKey(name).IsSet);
                if (level.IsFinish) finished.Add(name);

                // Which city holds a kit level depends on the account's progress, and is decided again at every login.
                if (level.KitIndex != Kit.None) level.CityIndex = City.None;
            }

            // Sets the total anew from the flags; CountFirstFinish adds to it from here on.
            player.FinishLevelNum = finished.Count;
            return finished;
        }
    }

    private static void CountFirstFinish(PlayerDataManager player, in LevelData level)
    {
        // The level's own flag is still unset, hence the true. In a city with 10 levels of its
        // own, 9 of them finished, the share is (9 + 1) / 10 = 1, and the city is reported as
        // complete. Types other than these two report no completion.
        if (level.Type == (int)LevelType.Default && player.GetPercentCityFinish(level.CityIndex, true) >= 1)
            player.SetAfDataToCityFinish(1, level.CityIndex);
        else if (level.Type == (int)LevelType.SmallKit && player.GetPercentKitFinish(level.KitIndex, true) >= 1)
            player.SetAfData(addFinishKitCount: 1);

        player.FinishLevelNum++;
        player.SetAfData(addFinish: 1);
        if (level.PlayMode == PlayMode.PlayMode_EntityModel) OstrelMgr.Instance.SendDataByType(AfReportType.AfReport_Model_FinishPuzzle);
    }

    /// <summary>
    /// Goes through the whole dictionary at each call, which is why the results are cached on the
    /// player.
    /// </summary>
    private static int CountFinished(PlayerDataManager player, bool inSecondWorld) => player.LevelDataDic.Values.Count(
        level => level.IsFinish && SecondWorldManager.Instance.GetIsLevelBelongSecondWorld(level.PuzzleEnumName) == inSecondWorld);

    /// <summary>
    /// Levels of another type are left out, so a kit level listed in a city does not change the
    /// city's share. With 2 of 4 levels finished the result is 0.5, or 0.75 with addOne. An unknown
    /// city or kit, or one without levels of the type, gives 0.
    /// </summary>
    private static float FinishedShare(PlayerDataManager player, List<int>? ids, LevelType type, bool addOne)
    {
        var levels = (ids ?? []).Select(id => (PuzzleName)id).Where(level => player.GetLevelType(level) == (int)type).ToList();
        return levels.Count == 0 ? 0 : (levels.Count(player.GetFinishStatus) + (addOne ? 1f : 0)) / levels.Count;
    }
}
