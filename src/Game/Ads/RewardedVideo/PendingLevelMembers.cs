/*
 * Adds members to PuzzleManager that give neutral answers: the tower callback is null, the numbers
 * are 0, and neither setting isFromKitInfo nor adding time keeps anything.
 */
using Brenvale.Game.Framework;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ads;

/// <summary>What the video button needs of the running level.</summary>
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
}
