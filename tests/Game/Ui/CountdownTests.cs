/*
 * Runs countdowns on a bare text label while the tests move the stage's clock by hand. A test
 * shows a countdown, lets time pass with Step or Run, then compares the label together with the
 * number of times the end callback ran.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class CountdownTests : IDisposable
{
    private readonly PanelStage stage = new();
    private readonly Text label = new SceneObject("Time").Add<Text>();
    private int ends;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ItFollowsTheClockWhileHiddenAndEndsOnce()
    {
        Countdown.Show(label, Deadline.In(TimeSpan.FromSeconds(90)), seconds => $"{seconds}", () => ends++);
        Assert.Equal("90", label.Text);

        label.Owner.SetActive(false);
        // Sixty seconds pass unseen and 29.5 more in view, which leaves half a second of the 90.
        // It reads "1" because a begun second counts as a whole one.
        stage.App.Step(60);
        label.Owner.SetActive(true);
        stage.App.Run(29.5f);
        Assert.Equal(("1", 0), (label.Text, ends));
        stage.App.Run(3);
        Assert.Equal(("0", 1), (label.Text, ends));
    }

    [Fact]
    public void ItSpeaksTheChosenLanguageUntilItIsStopped()
    {
        var countdown = Countdown.Show(label, Deadline.In(TimeSpan.FromHours(50)), onEnded: () => ends++);
        var english = label.Text;
        LanguageManager.Instance.SetLanguageType(LanguageType.ChineseSimplified);
        Assert.NotEqual(english, label.Text);
        countdown.Stop();
        label.Text = "over";
        LanguageManager.Instance.SetLanguageType(LanguageType.German);
        // Sixty hours lie beyond the deadline of fifty, so a countdown that was still alive would
        // both overwrite "over" and raise ends.
        stage.App.Step(60 * 60 * 60);
        stage.App.Frames(2);
        Assert.Equal(("over", 0), (label.Text, ends));
    }

    [Fact]
    public void ANewCountdownReplacesTheOldOne()
    {
        Countdown.Show(label, Deadline.In(TimeSpan.FromSeconds(1)), onEnded: () => ends++);
        Countdown.Show(label, Deadline.In(TimeSpan.FromHours(50)));
        stage.App.Run(2);
        // The first deadline has passed without its callback. Of the second, 49 whole hours are
        // left, which are 2 days and 1 hour.
        Assert.Equal(("2 d 1 h", 0), (label.Text, ends));
    }
}
