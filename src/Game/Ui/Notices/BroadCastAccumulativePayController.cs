/*
 * Plays the inside of a pooled banner, while BroadCastPanel slides it in and out. The panel calls
 * SetData, then BeginFillAnimation once the banner has arrived; the bar fills, the notice's
 * callback runs, and after a pause the panel is told to finish. Reset must run before the object
 * is used again.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A banner with a bar that fills up.</summary>
public sealed class BroadCastAccumulativePayController : PoolObject
{
    private const float SecondsOfFilling = 0.3f;
    private const float SecondsToRead = 0.8f;

    public Image? ProgressBar;
    public Image? IconImage;
    public Text? Title;
    public Text? IconTitle;
    public Text? IconNum;
    public Text? Info;

    private BroadCastAccumulativePayData broadData = new();
    private BroadCastPanel? mainPanel;

    public void SetData(BroadCastAccumulativePayData notice, BroadCastPanel panel)
    {
        (broadData, mainPanel) = (notice, panel);
        IconImage.OrNone()?.Owner.SetActive(notice.IsShowImage);
        // The title goes into both labels, of which just one is visible.
        Write(IconTitle, notice.Title, notice.IsShowImage);
        Write(Title, notice.Title, !notice.IsShowImage);
        Write(IconNum, notice.IconNum, true);
        Write(Info, notice.Info, true);
        if (ProgressBar != null) ProgressBar.FillAmount = notice.CurrentProgress;
    }

    public void BeginFillAnimation()
    {
        // Without a bar the notice still has to end, so it goes straight to the last step.
        if (ProgressBar.OrNone() is not { } bar) FillFinished();
        else Animate.Float(this, () => bar.FillAmount, part => bar.FillAmount = part, broadData.TargetProgress, SecondsOfFilling)
            .OnDone(FillFinished);
    }

    public override void Reset()
    {
        // A Finish still pending from the old notice would otherwise close the next one too early.
        CancelCalls();
        Animate.Kill(this);
        Write(Title, "", true);
        Write(IconTitle, "", true);
        if (ProgressBar != null) ProgressBar.FillAmount = 0;
    }

    private static void Write(Text? label, string text, bool isShown)
    {
        if (label == null) return;
        label.Text = text;
        label.Owner.SetActive(isShown);
    }

    private void FillFinished()
    {
        broadData.FinishCallBack.Raise();
        CallLater(Finish, SecondsToRead);
    }

    private void Finish() => mainPanel.OrNone()?.FinishBroad();
}
