/*
 * Lets the player upload the device's save or load the account's. An upload is confirmed once, or
 * twice if the cloud save is marked as newer, while a download asks only if the local save is. The
 * questions go through Ask, which puts the level counts of both sides above the text.
 */
using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>After binding an account in the settings: the player uploads the device's save or loads the account's.</summary>
public sealed class TwoDataUpdatePanel : TwoSavesPanel
{
    public Text UploadText = null!;
    public Text DownloadText = null!;

    public void OnClickUpload()
    {
        if (!RequireNetwork()) return;

        // Equal saves carry no mark on either side, so they skip this extra question.
        if (!Cloud.IsNewer) ConfirmUpload();
        else Ask(Texts.Get(TextId.SaveCloudIsNewer), Texts.Get(TextId.SaveReallyReplace), TextId.SaveUpload, ConfirmUpload);
    }

    public void OnClickDownloadData()
    {
        if (!Local.IsNewer) Download();
        else Ask(Texts.Get(TextId.SaveLocalIsNewer), Texts.Get(TextId.SaveLocalWillBeReplaced), TextId.SaveLoad, Download);
    }

    public void OnClickClose() => Panels.HideUI(GameState.TwoDataUpdatePanel);

    protected override void OnStart()
    {
        base.OnStart();
        if (!IsPhoneChannel) return;

        UploadText.Text = Texts.Get(TextId.SaveUploadToAccount);
        DownloadText.Text = Texts.Get(TextId.SaveLoadFromAccount);
    }

    private static void Download()
    {
        // Checked here because the direct way and the one through the question both end in this
        // method, and the connection may be lost while the question is open.
        if (RequireNetwork()) Account.OrNone()?.LoadCloudOnly();
    }

    private static void ConfirmUpload() =>
        Ask("", $"{Texts.Get(TextId.AccountBindQuestion)}\n{Texts.Get(TextId.SaveCloudWillBeReplaced)}", TextId.SaveUpload,
            () => Account.OrNone()?.UploadDataToServer());

    private static void Ask(string title, string question, int yesText, Action onYes)
    {
        static string Line(int label, int levels) =>
            Texts.Labelled(label, Texts.Get(TextId.SaveModelCount, levels)) + "\n";

        // The device's count is read from Me at this moment, not from the summary on the panel;
        // missing cloud data counts as 0 levels. With 5 and 12 levels, two lines with these
        // numbers precede the question.
        var counts = Line(TextId.SaveThisDevice, Me.FinishLevelNum)
            + Line(TextId.SaveCloud, Account.OrNone()?.GetCloudData()?.LevelCompleteCount ?? 0);
        Panels.ShowDialog(new(counts + question)
        {
            Title = title,
            IsQuestion = true,
            YesText = Texts.Get(yesText),
            NoText = Texts.Get(TextId.Cancel),
            OnYes = onYes,
            BodyHeight = 180,
        });
    }
}
