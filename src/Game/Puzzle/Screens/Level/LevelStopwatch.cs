using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Measures how long a level takes, over all its sessions, and keeps the best time.</summary>
public sealed class LevelStopwatch : LevelScreenPart<battlePanel>
{
    private const float Longest = 86399;

    // The best time of a level that only the auto-finish prop has finished.
    private const float NoTime = -1;
    private bool isCounting;

    public float currentTimeNormal { get; private set; }

    private static UserDataManager Store => UserDataManager.Instance;

    public void Init()
    {
        this.Listen(Puzzle.OnPuzzleManagerExit, (PuzzleName _, bool _) => SaveNormalTime(gotoBackground: true));
        var (player, level) = (PlayerDataManager.Instance, Puzzle.currentLevel);
        var (hasProgress, wasFinished) = (player.IsHaveProgress(level), player.GetFinishStatus(level));
        isCounting = Puzzle.Kind is { KeepsBestTime: true, HasCountdown: false }
            && (!wasFinished || hasProgress || Puzzle.isReplayThisLevel || Puzzle.Kind.CanImprove(level));

        if (!Puzzle.isReplayThisLevel) currentTimeNormal = isCounting ? Store.GetFloat(Puzzle.currentLevelTimeKeyTemp) : 0;
        else if (!hasProgress && !wasFinished) Store.SetFloat(Puzzle.currentLevelTimeKeyTemp, 0);
    }

    /// <param name="gotoBackground">The level is only interrupted: keeps the time so far. False: it is finished.</param>
    public void SaveNormalTime(bool gotoBackground)
    {
        if (gotoBackground) SaveTimeSoFar();
        else if (Puzzle.isUseAutoFinishProps) KeepNoTime();
        else if (!Puzzle.isUseOneClickStitching) SaveFinishTime();
    }

    protected override void OnFrame()
    {
        if (!isCounting || Screen.Clock.OnVideoOpen || Screen.HasFinished) return;
        currentTimeNormal = MathF.Min(currentTimeNormal + App.Current.Clock.FrameTime, Longest);
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus) SaveTimeSoFar();
    }

    protected override void OnQuit() => SaveTimeSoFar();

    private static void KeepNoTime()
    {
        if (Store.GetFloat(Puzzle.currentLevelTimeKey) <= 0) Store.SetFloat(Puzzle.currentLevelTimeKey, NoTime);
    }

    private void SaveTimeSoFar()
    {
        if (!isCounting || currentTimeNormal <= 0 || Puzzle.isUseOneClickStitching) return;
        if (PlayerDataManager.Instance.IsHaveProgress(Puzzle.currentLevel))
            Store.SetFloat(Puzzle.currentLevelTimeKeyTemp, currentTimeNormal);
    }

    private void SaveFinishTime()
    {
        if (Puzzle.Kind is { KeepsBestTime: true, HasCountdown: true }) CheckBestTime(Screen.Clock.activityTiming);
        if (!isCounting) return;
        CheckBestTime(currentTimeNormal);
        Puzzle.Kind.OnTimed(Puzzle.currentLevel, currentTimeNormal);
    }

    private void CheckBestTime(float time)
    {
        var best = MathF.Max(Store.GetFloat(Puzzle.currentLevelTimeKey), 0);
        if (time <= 0 || (best > 0 && best <= time)) return;
        Puzzle.Reports.BestTime(best, time, Screen.Timed.HasAddedTime);
        Puzzle.SetNewRecord(true, beatsEarlier: best > 0);
        Store.SetFloat(Puzzle.currentLevelTimeKey, time);
    }
}
