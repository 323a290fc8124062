using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Puzzle;

/// <summary>Knows when the clocks of a level stand still, and counts down the time of an activity level.</summary>
public sealed class LevelClock : LevelScreenPart<BattlePanel>
{
    private float tempTime;
    private bool isCounting;

    /// <summary>Holds the countdown's texts.</summary>
    public SceneObject NormalCountDownCanvas = null!;
    public Text TheCountdownText = null!;
    public Text CountdownCaption = null!;

    /// <summary>Raised every second of the countdown but the last.</summary>
    public Signal Ticked { get; } = new();

    public Signal RanOut { get; } = new();

    /// <summary>Seconds left, in activity and combo levels.</summary>
    [NotStored]
    public float CurrentTime { get; set; }

    /// <summary>Seconds that the countdown has run.</summary>
    [NotStored]
    public float ActivityTiming { get; set; }

    /// <summary>Seconds for which the countdown still rests after a tip.</summary>
    [NotStored]
    public float TipPauseTime { get; set; }

    /// <summary>False while a dialog, video or guide is open. Set it through <see cref="BattlePanel.SetClockRunning"/>.</summary>
    [NotStored]
    public bool IsTicking { get; set; }

    /// <summary>The start countdown or a time-out holds the whole screen.</summary>
    [NotStored]
    public bool IsScreenHeld { get; set; }

    /// <summary>The level is finished or left, and its clocks never run again.</summary>
    public bool IsStopped { get; private set; }

    public bool IsVideoOpen { get; private set; }

    /// <summary>The countdown of a level that has one is over.</summary>
    public bool HasRunOut => isCounting && CurrentTime <= 0;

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
        if (IsStopped || !IsTicking || IsScreenHeld) return true;
        if (TipPauseTime <= 0) return Screen.Held.IsFlying && !Screen.Auto.IsAssembling;
        TipPauseTime -= App.Current.Clock.FrameTime;
        return true;
    }

    /// <summary>Shows the countdown, which runs from these seconds whenever nothing holds it.</summary>
    public void ShowCountdown(float seconds)
    {
        (CurrentTime, isCounting) = (seconds, true);
        NormalCountDownCanvas.SetActive(true);
        Screen.Header.Title.Owner.SetActive(false);
        SetTextTime();
    }

    public void HideCountdown() => NormalCountDownCanvas.SetActive(false);

    public void Stop()
    {
        IsStopped = true;
        HideCountdown();
    }

    public void PauseForTip(bool isWatchVideo) => TipPauseTime = MathF.Max(TipPauseTime, Puzzle.Kind.PauseForTip(isWatchVideo));

    protected override void OnStart()
    {
        this.Listen(AdsMgr.Instance.WatchVideoShowState, (bool isPaused) => Screen.SetClockRunning(!isPaused));
        this.Listen(AdsMgr.Instance.WatchVideoShow, (bool isOpen) => IsVideoOpen = isOpen);
        this.Listen(Puzzle.ClockHeld, OnHeld);
    }

    protected override void OnFrame()
    {
        if (!isCounting || CurrentTime <= 0 || IsPaused()) return;
        tempTime += App.Current.Clock.FrameTime;
        if (tempTime < 1) return;
        CurrentTime -= tempTime;
        ActivityTiming += tempTime;
        tempTime = 0;
        SetTextTime();
        (CurrentTime > 0 ? Ticked : RanOut).Raise();
    }

    private void OnHeld(bool isHeld)
    {
        IsScreenHeld = isHeld;
        if (!isHeld) Screen.CloseBattleBtn.Interactable = true;
    }

    private void SetTextTime()
    {
        TheCountdownText.Text = Format(CurrentTime);
        CountdownCaption.Text = Texts.Get(TextId.TimeLeft).Replace(":", "").Replace("：", "").Trim();
    }
}
