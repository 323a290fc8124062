using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Shows the time left until a <see cref="Deadline"/>. It reads the clock, so it is right after a pause or a slow frame.</summary>
public sealed class Countdown : Component
{
    private Text label = null!;
    private Deadline deadline;
    private Func<long, string>? format;
    private Action? onEnded;
    private long shownSeconds;

    /// <summary>Starts the countdown of a label, in place of the one that it had.</summary>
    /// <param name="format">Formats the seconds left; <see cref="U2TimeUtils.CommonTimeFormat"/> unless given.</param>
    /// <param name="onEnded">Runs once, in the first frame in which the label is active and the time is over.</param>
    public static Countdown Show(Text label, Deadline deadline, Func<long, string>? format = null, Action? onEnded = null)
    {
        var countdown = label.Owner.GetOrAdd<Countdown>();
        (countdown.label, countdown.deadline, countdown.onEnded) = (label, deadline, onEnded);
        countdown.format = format ?? (seconds => U2TimeUtils.CommonTimeFormat(seconds));
        countdown.Refresh();
        return countdown;
    }

    /// <summary>Leaves the label as it is, and does not report the end.</summary>
    public void Stop() => (format, onEnded) = (null, null);

    protected override void OnCreated() => this.Listen(LanguageManager.LanguageChanged, Refresh);

    protected override void OnFrame()
    {
        if (format is null) return;
        if (deadline.SecondsLeft != shownSeconds) Refresh();
        if (shownSeconds > 0) return;

        var ended = onEnded;
        Stop();
        ended?.Invoke();
    }

    private void Refresh()
    {
        if (format is null) return;
        shownSeconds = deadline.SecondsLeft;
        label.Text = format(shownSeconds);
    }
}
