/*
 * Keeps one stored number for each kind of reward, so that a reward survives the end of the game
 * during its video. Record writes the number and informs the feature concerned, and Clear removes
 * it and has the matching level data dropped. Zero stands for an empty key. The keys lie in the
 * account's store, and most steps are also reported as ad_request events with a subject, the value
 * and a stage.
 */
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using static Brenvale.Game.Ads.WatchVideoRewardType;

namespace Brenvale.Game.Ads;

/// <summary>
/// Notes on the device which reward a running video is for, so that it can be restored after a crash; of a level's coins, the next
/// start pays only the plain ones. The feature that grants the reward clears the key.
/// </summary>
public static class VideoRelief
{
    public const string CoinPuzzleKey = "CoinPuzzleRelieveKey";
    public const string CoinWorld2PuzzleKey = "CoinWorld2PuzzleRelieveKey";
    public const string CoinLotteryKey = "CoinLotteryRelieveKey";
    public const string FortuneKey = "FortuneRelieveKey";
    public const string ClimbTowerKey = "ClimbTowerVideoRelieveKey";
    public const string World2TurntableKey = "CoinWorld2PuzzleTurbKey";

    /// <summary>
    /// The numbers of both enums are sent in the events, so renumbering them would change the
    /// meaning of the reports.
    /// </summary>
    private enum Subject { ClimbTower = 1, LevelCoins = 2, Lottery = 3, Fortune = 4, Turntable = 10 }

    private enum Stage { Recorded = 1, AboutToShow = 7, Cleared = 8 }

    private static PuzzleManager Puzzle => PuzzleManager.Instance;

    private static bool IsSecondWorld => Puzzle.Kind is ScoredPlay;

    /// <summary>
    /// The key follows the puzzle that is running at the moment of the call, so recording and
    /// clearing have to happen under the same kind of play.
    /// </summary>
    private static string LevelCoinsKey => IsSecondWorld ? CoinWorld2PuzzleKey : CoinPuzzleKey;

    private static bool IsTowerLevel => Puzzle.Kind.ResumesAfterVideo;

    internal static void Record(WatchVideoRewardType kind, int value)
    {
        // A value of 0 could not be told from an empty key and is not recorded. The tower step
        // below does not depend on the value.
        if (value != 0) RecordValue(kind, value);
        if (kind is TIPS or HELP_PUZZLE && IsTowerLevel) Puzzle.BeginTowerVideo(kind);
    }

    internal static void Clear(WatchVideoRewardType kind)
    {
        switch (kind)
        {
            // The guard itself empties the key, also when it finds 0 and the case is then not
            // entered. A second Clear therefore finds nothing and reports nothing.
            case COIN_PUZZLE when Take(LevelCoinsKey) is not 0 and var level:
                if (IsSecondWorld) SecondWorldManager.Instance.ClearExceptionLevelData(false, level);
                else Report(Subject.LevelCoins, level, Stage.Cleared);
                break;
            case COIN_LOTTERY when Take(CoinLotteryKey) is not 0 and var level:
                Report(Subject.Lottery, level, Stage.Cleared);
                break;
            case Fortune_Relive:
                Store(FortuneKey, 0);
                break;
            case SecondWorldTurnTable:
                // Unlike the coin cases, this one passes the value on even when it is 0.
                SecondWorldManager.Instance.ClearExceptionLevelData(true, Take(World2TurntableKey));
                break;
        }
    }

    /// <summary>
    /// The tower's key has its own method because Clear has no case for the tower kinds.
    /// </summary>
    internal static void ClearClimbTower() => Store(ClimbTowerKey, 0);

    /// <summary>Takes back what the towers saved for the case that the game ends during the video.</summary>
    internal static void UndoProgressMark(WatchVideoRewardType kind)
    {
        if (kind == Fortune_Relive) FortuneManager.Instance.ClearFortuneAdRelieveExceptionVar();
        // A tip counts as a tower video just in a level that resumes after videos, while the other
        // two kinds belong to the towers anyway.
        var isTowerVideo = kind is LasVegas_ClimbTowerFragment or ClimbTower_WatchVideoRewardType || (kind == TIPS && IsTowerLevel);
        // Without saved progress for the current level there is nothing to reset.
        if (isTowerVideo && PlayerDataManager.Instance.IsClimbTowerHaveProgress(Puzzle.CurrentLevel))
            PlayerDataManager.Instance.ResetClimbTowerPuzzleProgress(Puzzle.CurrentLevel, (int)kind, 0, false);
    }

    private static void RecordValue(WatchVideoRewardType kind, int value)
    {
        switch (kind)
        {
            case COIN_PUZZLE:
                // AboutToShow is sent before the key is written and Recorded after it, so the
                // events show whether the write was reached. The second world saves its level data
                // in place of the second report.
                Report(Subject.LevelCoins, value, Stage.AboutToShow);
                Store(LevelCoinsKey, value);
                if (IsSecondWorld) SecondWorldManager.Instance.RecordExceptionLevelData(false);
                else Report(Subject.LevelCoins, value, Stage.Recorded);
                break;
            case COIN_LOTTERY:
                Report(Subject.Lottery, value, Stage.AboutToShow);
                Store(CoinLotteryKey, value);
                Report(Subject.Lottery, value, Stage.Recorded);
                break;
            case Fortune_Relive:
                Report(Subject.Fortune, value, Stage.Recorded);
                FortuneManager.Instance.SetFortuneAdRelieveExceptionVar(value);
                break;
            case LasVegas_ClimbTowerFragment or ClimbTower_WatchVideoRewardType:
                // Sent directly and not through Report, because the tower event carries the
                // puzzle's progress code as an additional value.
                ThinkingMgr.Instance.Dispatch(
                    ThinkingEventKey.ad_request, (int)Subject.ClimbTower, value, (int)Stage.Recorded,
                        Puzzle.GetProgressCode());
                Puzzle.BeginTowerVideo(kind);
                Store(ClimbTowerKey, value);
                break;
            case SecondWorldTurnTable:
                Report(Subject.Turntable, value, Stage.AboutToShow);
                Store(World2TurntableKey, value);
                SecondWorldManager.Instance.RecordExceptionLevelData(true);
                break;
        }
    }

    private static void Store(string key, int value) => UserDataManager.Instance.SetInt(key, value, KeyStore.Account);

    /// <summary>
    /// Reads and empties in one step, so that a note is handed out once: a stored 12 returns 12,
    /// and the next call returns 0.
    /// </summary>
    private static int Take(string key)
    {
        var value = UserDataManager.Instance.GetInt(key, 0, KeyStore.Account);
        Store(key, 0);
        return value;
    }

    private static void Report(Subject subject, int value, Stage stage) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_request, (int)subject, value, (int)stage);
}
