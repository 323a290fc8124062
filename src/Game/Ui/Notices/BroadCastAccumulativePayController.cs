using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A banner with a bar that fills up.</summary>
public sealed class BroadCastAccumulativePayController : PoolObject
{
    private const float SecondsOfFilling = 0.3f;
    private const float SecondsToRead = 0.8f;

    public Image? progressBar;
    public Image? iconImage;
    public Text? title;
    public Text? iconTitle;
    public Text? iconNum;
    public Text? info;

    private BroadCastAccumulativePayData broadData = new();
    private BroadCastPanel? mainPanel;

    public void SetData(BroadCastAccumulativePayData notice, BroadCastPanel panel)
    {
        (broadData, mainPanel) = (notice, panel);
        iconImage.OrNone()?.Owner.SetActive(notice.IsShowImage);
        Write(iconTitle, notice.Title, notice.IsShowImage);
        Write(title, notice.Title, !notice.IsShowImage);
        Write(iconNum, notice.IconNum, true);
        Write(info, notice.Info, true);
        if (progressBar != null) progressBar.FillAmount = notice.CurrentProgress;
    }

    public void BeginFillAnimation()
    {
        if (progressBar.OrNone() is not { } bar) FillFinished();
        else Animate.Float(this, () => bar.FillAmount, part => bar.FillAmount = part, broadData.TargetProgress, SecondsOfFilling)
            .OnDone(FillFinished);
    }

    public override void Reset()
    {
        CancelCalls();
        Animate.Kill(this);
        Write(title, "", true);
        Write(iconTitle, "", true);
        if (progressBar != null) progressBar.FillAmount = 0;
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
