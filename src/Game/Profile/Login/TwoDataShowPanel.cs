/*
 * Lets the player keep the device's save or the cloud's. The base class fills both sides, then
 * OnStart picks the question. A choice goes through Confirm, whose dialog runs KeepLocal or
 * TakeCloud on yes, and these tell Account and hide the panel. Keeping the local save skips the
 * dialog unless it was a device login.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>After a login: the player keeps one of two saves. There is no way out but a choice.</summary>
public sealed class TwoDataShowPanel : TwoSavesPanel
{
    public Text Question = null!;

    /// <summary>
    /// Remembered here because OnStart clears the flag on Account from which it is read.
    /// </summary>
    private bool isDeviceBinding;

    private static bool IsDeviceLogin => Account.OrNone()?.LoginKeepAccountType == LoginKeepAccountType.device;

    public void OnClickSelectionLocation()
    {
        if (!IsDeviceLogin)
        {
            KeepLocal();
            return;
        }

        // A device binding names the cloud save that is replaced; otherwise there is a warning
        // only if the cloud save is the newer one.
        var warning = isDeviceBinding ? Texts.Get(TextId.SaveCloudReplaced, Cloud.NameText.Text) : WarningOfLosing(Cloud);
        Confirm(Local, TextId.SaveGoOnLocally, warning, KeepLocal);
    }

    public void OnClickSelectionCloud()
    {
        var warning = WarningOfLosing(Local);
        // New data is tested before the channel, so it gets the texts for starting anew on phone
        // channels too. In the last case Trim drops the space that is left when there is no
        // warning of loss.
        if (Cloud.Save.IsNewData) Confirm(Cloud, TextId.SaveStartAnew, warning, TakeCloud, TextId.SaveStartAnewTitle);
        else if (!IsPhoneChannel) Confirm(Cloud, TextId.SaveLoadCloud, warning, TakeCloud);
        else Confirm(Cloud, TextId.SaveLoadAccount, $"{Texts.Get(TextId.SaveLocalWillBeReplaced)} {warning}".Trim(), TakeCloud);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // IsDeviceLogin is false without an Account, so the access after it cannot meet null.
        isDeviceBinding = IsDeviceLogin && Account!.ThisDeviceHaveCloudData;
        if (isDeviceBinding) Account!.ThisDeviceHaveCloudData = false;
        Question.Text = Texts.Get(isDeviceBinding ? TextId.SaveFoundQuestion : TextId.SaveQuestion);
    }

    /// <summary>
    /// Empty unless the save given up is marked as newer, and an empty warning hides its line in
    /// the dialog. A newer save with 30 completed levels is quoted with 30.
    /// </summary>
    private static string WarningOfLosing(SaveSummary lost) =>
        lost.IsNewer ? Texts.Get(TextId.SaveOtherIsFurther, lost.Save.LevelCompleteCount) : "";

    private static void Confirm(SaveSummary kept, int body, string warning, Action onYes, int title = TextId.SaveKeepTitle)
    {
        // The name is put into a text with tags, so it must not bring any of its own.
        var name = kept.NameText.Text.Replace('<', '‹');
        Panels.Show<KeepDialogPanel>(GameState.KeepDialogPanel, UIGroup.SECOND)
            ?.OnInit(Texts.Get(title, name), Texts.Get(body, name), warning, onYes);
    }

    private static void KeepLocal()
    {
        if (!CNChannelTools.Instance.IsHardCodeChannel()) AntiAddictionManager.Instance.Login();
        Account.OrNone()?.OnClickSelectionLocation();
        Panels.HideUI(GameState.TwoDataShowPanel);
    }

    private static void TakeCloud()
    {
        // Returning here leaves the panel open, so the player can choose again; KeepLocal has no
        // such check.
        if (!RequireNetwork()) return;

        Account.OrNone()?.OnClickSelectionCloud();
        Panels.HideUI(GameState.TwoDataShowPanel);
    }
}
