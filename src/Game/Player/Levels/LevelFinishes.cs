using System.Runtime.InteropServices;
using Brenvale.Game.Kits;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Player;

/// <summary>Which levels the player has finished.</summary>
public static class LevelFinishes
{
    extension(PlayerDataManager player)
    {
        public bool GetFinishStatus(PuzzleName level) => player.levelDataDic.TryGetValue(level, out var data) && data.isFinish;

        /// <summary>Finished, or played to at least one star.</summary>
        public bool GetSecondWorldLevelFinishStatus(PuzzleName level) =>
            player.GetFinishStatus(level) || SecondWorldManager.Instance.GetPuzzleLevelStarNum(level) > 0;

        public void SetFinishStatus(PuzzleName level, bool isFinish)
        {
            var isKnown = player.levelDataDic.TryGetValue(level, out var data);
            var isFirstFinish = isKnown && isFinish && !data.isFinish;
            if (isFirstFinish) CountFirstFinish(player, data);
            if (isKnown) player.levelDataDic[level] = data with { isFinish = isFinish };

            if (SecondWorldManager.Instance.GetIsLevelBelongSecondWorld(level)) player.UpdateSecnodWorldLevelFinishCount();
            else player.UpdateFirstWorldLevelFinishCount();

            PlayerKeys.LevelFinished(level).IsSet = isFinish;
            if (!isFinish) return;

            player.OnLevelFinish.Raise(level);
            if (isFirstFinish) player.OnLevelOnlyOneFinish.Raise(level);
            if (level == PuzzleName.Windmill) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_guide, 1, 1);
        }

        public int GetIsFinishLevelCount() => player.finishLevelNum;

        public void UpdateFirstWorldLevelFinishCount() => player.firstWorldLevelCompleteCount = CountFinished(player, false);

        public void UpdateSecnodWorldLevelFinishCount() => player.secondWorldLevelCompleteCount = CountFinished(player, true);

        public int GetFirstWorldLevelFinishCount()
        {
            if (player.firstWorldLevelCompleteCount < 0) player.UpdateFirstWorldLevelFinishCount();
            return player.firstWorldLevelCompleteCount;
        }

        public int GetSecondWorldLevelFinishCount()
        {
            if (player.secondWorldLevelCompleteCount < 0) player.UpdateSecnodWorldLevelFinishCount();
            return player.secondWorldLevelCompleteCount;
        }

        /// <summary>The share of a first-world city's own levels that is finished.</summary>
        /// <param name="addOne">Also counts the level that is being finished, whose flag is not set yet.</param>
        public float GetPercentCityFinish(City city, bool addOne = false) =>
            FinishedShare(player, player.GetCityById(city)?.levelIdList, LevelType.Default, addOne);

        /// <param name="addOne">Also counts the level that is being finished, whose flag is not set yet.</param>
        public float GetPercentKitFinish(Kit kit, bool addOne = false) =>
            FinishedShare(player, player.GetKitDataById(kit)?.levelIdList, LevelType.SmallKit, addOne);

        /// <summary>Takes the flags of all levels from the user data, and lists the finished levels.</summary>
        internal List<PuzzleName> LoadLevelFlags()
        {
            List<PuzzleName> finished = [];
            foreach (var name in player.levelDataDic.Keys)
            {
                ref var level = ref CollectionsMarshal.GetValueRefOrNullRef(player.levelDataDic, name);
                (level.isFinish, level.isUnLock) = (PlayerKeys.LevelFinished(name).IsSet, player.UnlockKey(name).IsSet);
                if (level.isFinish) finished.Add(name);

                // Which city holds a kit level depends on the account's progress, and is decided again at every login.
                if (level.kitIndex != Kit.None) level.cityIndex = City.None;
            }

            player.finishLevelNum = finished.Count;
            return finished;
        }
    }

    private static void CountFirstFinish(PlayerDataManager player, in LevelData level)
    {
        if (level.Type == (int)LevelType.Default && player.GetPercentCityFinish(level.cityIndex, true) >= 1)
            player.SetAfDataToCityFinish(1, level.cityIndex);
        else if (level.Type == (int)LevelType.SmallKit && player.GetPercentKitFinish(level.kitIndex, true) >= 1)
            player.SetAfData(addFinishKitCount: 1);

        player.finishLevelNum++;
        player.SetAfData(addFinish: 1);
        if (level.playMode == PlayMode.PlayMode_EntityModel) OstrelMgr.Instance.SendDataByType(AfReportType.AfReport_Model_FinishPuzzle);
    }

    private static int CountFinished(PlayerDataManager player, bool inSecondWorld) => player.levelDataDic.Values.Count(
        level => level.isFinish && SecondWorldManager.Instance.GetIsLevelBelongSecondWorld(level.puzzleEnumName) == inSecondWorld);

    private static float FinishedShare(PlayerDataManager player, List<int>? ids, LevelType type, bool addOne)
    {
        var levels = (ids ?? []).Select(id => (PuzzleName)id).Where(level => player.GetLevelType(level) == (int)type).ToList();
        return levels.Count == 0 ? 0 : (levels.Count(player.GetFinishStatus) + (addOne ? 1f : 0)) / levels.Count;
    }
}
