/*
 * Times levels that have no countdown and stores the best time. Init decides whether this level
 * counts and picks up the time of an earlier session, and OnFrame adds to it. Interruptions store
 * the time so far under the temporary key, while a finish goes through CheckBestTime to the
 * lasting one. Countdown levels use only the last step, with the time from LevelClock.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Measures how long a level takes, over all its sessions, and keeps the best time.</summary>
public sealed class LevelStopwatch : LevelScreenPart<BattlePanel>
{
    /// <summary>
    /// One second short of 24 hours; the time stops growing there.
    /// </summary>
    private const float Longest = 86399;

    // The best time of a level that only the auto-finish prop has finished.
    private const float NoTime = -1;
    private bool isCounting;

    public float CurrentTimeNormal { get; private set; }

    private static UserDataManager Store => UserDataManager.Instance;

    private static bool IsReadingRules => UIManager.Instance.IsOpenPanel(GameState.SecondWorldTutorialPanel);

    public void Init()
    {
        this.Listen(Puzzle.LevelLeft, () => SaveNormalTime(gotoBackground: true));
        var (player, level) = (PlayerDataManager.Instance, Puzzle.CurrentLevel);
        var (hasProgress, wasFinished) = (player.IsHaveProgress(level), player.GetFinishStatus(level));
        // A finished level counts again only with open progress, on a replay, or if the mode says
        // its time can improve.
        isCounting = Puzzle.Kind is { KeepsBestTime: true, HasCountdown: false }
            && (!wasFinished || hasProgress || Puzzle.IsReplayThisLevel || Puzzle.Kind.CanImprove(level));

        // A replay does not resume the stored time, and clears it if the level has neither
        // progress nor a finish.
        if (!Puzzle.IsReplayThisLevel) CurrentTimeNormal = isCounting ? Store.GetFloat(Puzzle.CurrentLevelTimeKeyTemp) : 0;
        else if (!hasProgress && !wasFinished) Store.SetFloat(Puzzle.CurrentLevelTimeKeyTemp, 0);
    }

    /// <param name="gotoBackground">The level is only interrupted: keeps the time so far. False: it is finished.</param>
    public void SaveNormalTime(bool gotoBackground)
    {
        // Auto-finish is asked first and so outweighs stitching, which by itself saves no time at
        // all.
        if (gotoBackground) SaveTimeSoFar();
        else if (Puzzle.UsesAutoFinish) KeepNoTime();
        else if (!Puzzle.UsesStitching) SaveFinishTime();
    }

    protected override void OnFrame()
    {
        // Dialogs don't stop this time, as Clock.IsTicking is not asked; videos and the rules
        // panel do.
        if (!isCounting || Screen.Clock.IsVideoOpen || Screen.HasFinished || IsReadingRules) return;
        CurrentTimeNormal = MathF.Min(CurrentTimeNormal + App.Current.Clock.FrameTime, Longest);
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus) SaveTimeSoFar();
    }

    protected override void OnQuit() => SaveTimeSoFar();

    private static void KeepNoTime()
    {
        // A real best time, such as 120, stays; only 0 or an earlier NoTime is overwritten.
        if (Store.GetFloat(Puzzle.CurrentLevelTimeKey) <= 0) Store.SetFloat(Puzzle.CurrentLevelTimeKey, NoTime);
    }

    private void SaveTimeSoFar()
    {
        if (!isCounting || CurrentTimeNormal <= 0 || Puzzle.UsesStitching) return;
        // Without stored progress there is no session to resume, so its time is not kept.
        if (PlayerDataManager.Instance.IsHaveProgress(Puzzle.CurrentLevel))
            Store.SetFloat(Puzzle.CurrentLevelTimeKeyTemp, CurrentTimeNormal);
    }

    private void SaveFinishTime()
    {
        if (Puzzle.Kind is { KeepsBestTime: true, HasCountdown: true }) CheckBestTime(Screen.Clock.ActivityTiming);
        if (!isCounting) return;
        CheckBestTime(CurrentTimeNormal);
        Puzzle.Kind.OnTimed(Puzzle.CurrentLevel, CurrentTimeNormal);
    }

    private void CheckBestTime(float time)
    {
        // NoTime becomes 0 and counts as no record. A first time of 95 is then stored without
        // beating an earlier one; another 95 is ignored, and 80 replaces it.
        var best = MathF.Max(Store.GetFloat(Puzzle.CurrentLevelTimeKey), 0);
        if (time <= 0 || (best > 0 && best <= time)) return;
        Puzzle.Reports.BestTime(best, time, Screen.Timed.HasAddedTime);
        Puzzle.SetNewRecord(true, beatsEarlier: best > 0);
        Store.SetFloat(Puzzle.CurrentLevelTimeKey, time);
    }
}
