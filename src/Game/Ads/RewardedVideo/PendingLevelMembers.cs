using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ads;

/// <summary>What the video button needs of the running level and the player's data.</summary>
[Pending("puzzle play")]
internal static class PendingLevelMembers
{
    extension(PuzzleManager puzzle)
    {
        public Action<WatchVideoRewardType>? OnClimbTowerWatchVideoBegin => null;

        public bool isFromKitInfo { get => false; set { } }

        public int GetReportLevelIdAndLeftPieceNum() => 0;

        public void AddCurrentLevelTime(float seconds, int type) { }
    }

    extension(PlayerDataManager player)
    {
        public void SetAfDataRewardUnlock(int count) { }

        public bool IsClimbTowerHaveProgress(PuzzleName level) => false;

        public void ResetClimbTowerPuzzleProgress(PuzzleName level, WatchVideoRewardType kind, int value, bool flag) { }
    }
}
