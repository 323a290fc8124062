using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Puzzle;

/// <summary>Knows when the clocks of a level stand still, and counts down the time of an activity level.</summary>
public sealed class LevelClock : LevelScreenPart<battlePanel>
{
    private float tempTime;
    private bool isCounting;

    /// <summary>Holds the countdown's texts.</summary>
    public SceneObject NormalCountDownCanvas = null!;
    public Text TheCountdownText = null!;
    public Text TheCountdownCentext = null!;

    /// <summary>Raised every second of the countdown but the last.</summary>
    public Signal Ticked { get; } = new();

    public Signal RanOut { get; } = new();

    /// <summary>Seconds left, in activity and combo levels.</summary>
    [NotStored]
    public float currentTime { get; set; }

    /// <summary>Seconds that the countdown has run.</summary>
    [NotStored]
    public float activityTiming { get; set; }

    /// <summary>Seconds for which the countdown still rests after a tip.</summary>
    [NotStored]
    public float tipPauseTime { get; set; }

    /// <summary>False while a dialog, video or guide is open. Set it through <see cref="battlePanel.SetCanCanUpDateTime"/>.</summary>
    [NotStored]
    public bool canUpdateTime { get; set; }

    /// <summary>The start countdown or a time-out holds the whole screen.</summary>
    [NotStored]
    public bool OnTheCountdownTime { get; set; }

    /// <summary>The level is finished or left, and its clocks never run again.</summary>
    public bool isThisLevelFinishOnActivity { get; private set; }

    public bool OnVideoOpen { get; private set; }

    /// <summary>The countdown of a level that has one is over.</summary>
    public bool HasRunOut => isCounting && currentTime <= 0;

    /// <summary>"01 : 02 : 03", "04 : 09", or the seconds of the last minute.</summary>
    public static string Format(float seconds)
    {
        var time = TimeSpan.FromSeconds((int)MathF.Max(seconds, 0));
        if (time.TotalHours >= 1) return $"{(int)time.TotalHours:00} : {time.Minutes:00} : {time.Seconds:00}";
        return time.Minutes > 0 ? $"{time.Minutes:00} : {time.Seconds:00}" : Texts.Get(TextId.Seconds, $"{time.Seconds:00}");
    }

    /// <summary>Whether this frame does not count. One clock asks once a frame, since asking uses up the pause after a tip.</summary>
    public bool IsPaused()
    {
        if (isThisLevelFinishOnActivity || !canUpdateTime || OnTheCountdownTime) return true;
        if (tipPauseTime <= 0) return Screen.Held.IsFlying && !Screen.Auto.IsAssembling;
        tipPauseTime -= App.Current.Clock.FrameTime;
        return true;
    }

    /// <summary>Shows the countdown, which runs from these seconds whenever nothing holds it.</summary>
    public void ShowCountdown(float seconds)
    {
        (currentTime, isCounting) = (seconds, true);
        NormalCountDownCanvas.SetActive(true);
        Screen.Header.Title.Owner.SetActive(false);
        SetTextTime();
    }

    public void HideCountdown() => NormalCountDownCanvas.SetActive(false);

    public void Stop()
    {
        isThisLevelFinishOnActivity = true;
        HideCountdown();
    }

    public void PauseForTip(bool isWatchVideo) => tipPauseTime = MathF.Max(tipPauseTime, Puzzle.Kind.PauseForTip(isWatchVideo));

    protected override void OnStart()
    {
        this.Listen(AdsMgr.Instance.WatchVideoShowState, (bool isPaused) => Screen.SetCanCanUpDateTime(!isPaused));
        this.Listen(AdsMgr.Instance.WatchVideoShow, (bool isOpen) => OnVideoOpen = isOpen);
        this.Listen(Puzzle.onTheCountdownTimeClose, OnTheCountdownTimeClose);
    }

    protected override void OnFrame()
    {
        if (!isCounting || currentTime <= 0 || IsPaused()) return;
        tempTime += App.Current.Clock.FrameTime;
        if (tempTime < 1) return;
        currentTime -= tempTime;
        activityTiming += tempTime;
        tempTime = 0;
        SetTextTime();
        (currentTime > 0 ? Ticked : RanOut).Raise();
    }

    private void OnTheCountdownTimeClose(bool isHeld)
    {
        OnTheCountdownTime = isHeld;
        if (!isHeld) Screen.CloseBattleBtn.Interactable = true;
    }

    private void SetTextTime()
    {
        TheCountdownText.Text = Format(currentTime);
        TheCountdownCentext.Text = Texts.Get(TextId.TimeLeft).Replace(":", "").Replace("：", "").Trim();
    }
}
