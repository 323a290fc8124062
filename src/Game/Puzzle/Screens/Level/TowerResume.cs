/*
 * TimedLevel calls Restore first, which reads the saved pieces and times and leaves its verdict in
 * ResumedTime and ResumesAtFailure; TimedLevel then picks the countdown and the opening screen
 * from these, and calls OnStarted only when play really begins. Later the events for videos,
 * purchases, granted props and placed pieces either write the save or discard it. Two fields carry
 * the state between them: interruptedBy is what the stored save was waiting for, lastGranted what
 * was granted since the last placement.
 */
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using static Brenvale.Game.Ads.WatchVideoRewardType;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// Saves a climb-tower level while a video or a purchase runs, so that it can be resumed if the game ends meanwhile, and discards
/// the save as soon as the level goes on.
/// </summary>
internal sealed class TowerResume(LevelClock clock, TimedPlay play)
{
    private const string LeftPieceKey = "ClimbTowerLevelLeftPieceKey";
    private const WatchVideoRewardType AddedTime = ClimbTower_WatchVideoRewardType;
    private WatchVideoRewardType interruptedBy = NONE;

    // The next placement reports it.
    private WatchVideoRewardType lastGranted = NONE;

    /// <summary>The time had run out, so the player is asked again what to do.</summary>
    public bool ResumesAtFailure => interruptedBy is LasVegas_ClimbTowerFragment or AddedTime;

    /// <summary>
    /// TimedLevel withholds the member bonus while this holds. It ends with the next placed piece,
    /// which sets lastGranted back to NONE.
    /// </summary>
    public bool IsAfterPropVideo => lastGranted is TIPS or HELP_PUZZLE;

    /// <summary>The seconds with which the level goes on; null when it starts again.</summary>
    public float? ResumedTime { get; private set; }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static PuzzleManager Puzzle => PuzzleManager.Instance;

    private static PuzzleName Level => Puzzle.CurrentLevel;

    private static WatchVideoRewardType StoredVideo => (WatchVideoRewardType)Player.GetClimbTowerVideoWatchType();

    /// <summary>
    /// Static because TimedLevel calls it for every reported level, even one for which no
    /// TowerResume exists.
    /// </summary>
    public static void ForgetLeftPieces()
    {
        if (UserDataManager.Instance.GetString(LeftPieceKey, "", KeyStore.Account).Length == 0) return;
        UserDataManager.Instance.SetString(LeftPieceKey, "", KeyStore.Account);
        UserDataManager.Instance.RemoveKey(LeftPieceKey);
    }

    public void Restore()
    {
        // The save is read only when the player has progress for this level; the result says
        // whether pieces really came back.
        var hasPieces = Player.IsClimbTowerHaveProgress(Level) && Puzzle.Progress.Restore(TowerProgress.Read(Level));
        clock.ActivityTiming = MathF.Max(Player.GetClimbTowerPuzzleTime(Level), 0);
        // With neither pieces nor elapsed time there is nothing to resume: interruptedBy stays
        // NONE and ResumedTime null, so the level gets its full countdown.
        if (!hasPieces && clock.ActivityTiming == 0) return;
        interruptedBy = StoredVideo;
        // At a failure the one second only gives the countdown a valid start, as TimedLevel hides
        // it at once. After a tip or help video the saved time goes on, but with at least 1: a
        // saved 0.4 becomes 1, a saved 42 stays 42.
        if (ResumesAtFailure) ResumedTime = 1;
        else if (interruptedBy is TIPS or HELP_PUZZLE) ResumedTime = MathF.Max(Player.GetClimbTowerLeftTime(), 1);
    }

    public void OnStarted()
    {
        if (interruptedBy is not (TIPS or HELP_PUZZLE)) return;
        // Treats the interrupted prop as granted, so that the member bonus is withheld and the
        // next placement reports the prop as used.
        lastGranted = interruptedBy;
        Player.ClearAllSaveClimbTowerPuzzleProgress();
    }

    public void OnVideoBegun(WatchVideoRewardType video)
    {
        // Both times are saved: the elapsed one for the clock, the remaining one for a resume
        // after a tip or help video.
        Player.SaveClimbTowerPuzzleTime(Level, clock.ActivityTiming, clock.CurrentTime, (int)video);
        if (video is TIPS or HELP_PUZZLE) Report(AdTypeOf(video), TowerAdStep.Begun);
    }

    public void OnPurchaseBegun(string productId)
    {
        // Saved under the same type as a time video, so a purchase that is cut off also resumes at
        // the failure screen.
        Player.SaveClimbTowerPuzzleTime(Level, clock.ActivityTiming, clock.CurrentTime, (int)AddedTime);
        // Add tells whether the level is new to the set, so a repeated purchase attempt in it is
        // not reported again.
        if (Puzzle.Progress.Tower.ReportedPurchases.Add(Level)) Report(TowerAdType.Purchase, TowerAdStep.Begun);
    }

    public void OnGranted(WatchVideoRewardType video)
    {
        lastGranted = video;
        // While the video is still open the save must stay; WatchVideoShowState discards it on
        // closing.
        if (video != NONE && !clock.IsVideoOpen) Discard(video);
    }

    public void WatchVideoShowState(bool isOpen)
    {
        if (!isOpen) Discard(StoredVideo);
    }

    public void OnPurchaseSucceeded(string? productId)
    {
        // Purchases of other products succeed through the same event and must not touch the
        // level's save.
        if (string.IsNullOrEmpty(productId) || productId != Puzzle.Progress.Tower.ProductId) return;
        // The pending purchase is forgotten only if there was a save to discard.
        if (Discard(AddedTime, isPurchase: true)) Puzzle.Progress.Tower.ForgetPurchase();
    }

    public void OnPiecePlaced(int left)
    {
        Puzzle.SetLeftPieceCount(left);
        // Level number and pieces left, so level 12 with 5 pieces left is stored as "12_5".
        UserDataManager.Instance.SetString(LeftPieceKey, $"{(int)Level}_{left}", KeyStore.Account);
        if (lastGranted != NONE)
        {
            Report(AdTypeOf(lastGranted), lastGranted == AddedTime ? TowerAdStep.PlayedOn : TowerAdStep.PropUsed);
        }

        // Needs lastGranted, so it must run before the reset below. Without a grant the type
        // stored with the save is used.
        Discard(lastGranted == NONE ? StoredVideo : lastGranted);
        lastGranted = NONE;
    }

    private static TowerAdType AdTypeOf(WatchVideoRewardType video) => video switch
    {
        TIPS => TowerAdType.Tip,
        HELP_PUZZLE => TowerAdType.Help,
        _ => TowerAdType.Time,
    };

    private void Report(TowerAdType type, TowerAdStep step) => ThinkingMgr.Instance.Dispatch(
        ThinkingEventKey.ad_request, type: (int)type, state: play.ReportIndexOf(Level), number: (int)step,
        mode: Puzzle.GetProgressCode());

    /// <summary>
    /// Returns false and changes nothing when the level has no saved progress, so callers may call
    /// it repeatedly. The remaining time is cut to whole seconds.
    /// </summary>
    private bool Discard(WatchVideoRewardType video, bool isPurchase = false)
    {
        if (!Player.IsClimbTowerHaveProgress(Level)) return false;
        Player.ResetClimbTowerPuzzleProgress(Level, (int)video, (int)clock.CurrentTime, isPurchase);
        return true;
    }
}
