using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Player;

/// <summary>What is kept of a level that the player has begun: placed pieces, tips, time and helps.</summary>
public static class LevelRecords
{
    extension(PlayerDataManager player)
    {
        public void SetPuzzleProgress(PuzzleName level, string progress) => PlayerKeys.LevelProgress(level).Value = progress;

        public string GetPuzzleProgress(PuzzleName level) => PlayerKeys.LevelProgress(level).Value;

        /// <summary>Whether the level's record lists at least one placed piece.</summary>
        public bool IsHaveProgress(PuzzleName level) =>
            player.GetPuzzleProgress(level) is not "" and var record
            && Json.ReadMap(record)?.GetValueOrDefault(level.ToString()) is IList { Count: > 0 };

        public void SetPuzzleTipCountProgress(PuzzleName level, string counts) => PlayerKeys.LevelTips(level).Value = counts;

        public void ReSetPuzzleTipCountProgress(PuzzleName level) => player.SetPuzzleTipCountProgress(level, "");

        /// <summary>The tips used in each group of pieces, joined by "_".</summary>
        public string GetPuzzleTipCountProgress(PuzzleName level) => PlayerKeys.LevelTips(level).Value;

        /// <summary>The play time in seconds; negative once the auto-finish prop was used.</summary>
        public float GetLevelFinishTime(PuzzleName level) => PlayerKeys.LevelTime(level).Value;

        public bool GetUseAutoFinishPropsByLevel(PuzzleName level) => player.GetLevelFinishTime(level) < 0;

        public bool GetUseOneClickStitchingByLevel(int level) => PlayerKeys.LevelStitched(level).IsSet;

        public void SetUseOneClickStitchingByLevel(int level, bool use) => PlayerKeys.LevelStitched(level).IsSet = use;
    }
}
