/*
 * Runs the title screen, which offers guest or phone login while the device has no decided login
 * type, and otherwise closes by itself after four seconds. Both login buttons first pass
 * HasConsent. The phone dialog opens while this screen stays, so a player who closes the dialog
 * can still choose.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The title screen with the choice of login. Its buttons don't close it: the landing does.</summary>
public sealed class VersionPanel : Component
{
    private const int LastUndecidedLoginType = 2;
    private const float SecondsShown = 4;

    public SceneObject Choices = null!;
    public SceneObject Consent = null!;
    public Toggle PrivacyToggle = null!;
    public Text PrivacyLinkText = null!;

    public void OnGuestBtnCallBack()
    {
        if (HasConsent()) LoginChoice.PlayAsGuest();
    }

    public void OnAccountBtnCallBack()
    {
        if (!HasConsent()) return;

        // Without an instance the flag is not set, but the dialog opens all the same.
        KeepAccountSDKDataManagerNew.Instance?.IsClickPhone = true;
        Panels.ShowUI(GameState.SMSLoginDialog, UIGroup.SECOND);
    }

    public void OnAgeBtnClickCallBack() => HttpUrlConfig.OpenURL(HttpUrlConfig.AgeRatingCNUrl);

    protected override void OnStart()
    {
        // A missing value reads as 0, and everything up to 2 is undecided; 3 is the first value
        // that hides the choices.
        var isDecided = UserDataManager.Instance.GetInt("curLoginType", 0, KeyStore.Device) > LastUndecidedLoginType;
        Choices.SetActive(!isDecided);
        // HasConsent later reads this state, so showing the consent here is also what makes the
        // toggle required.
        Consent.SetActive(CNChannelTools.Instance.IsDouyinChannel());
        PrivacyLinkText.Text = Texts.Get(
            TextId.LoginConsent, HttpUrlConfig.TermsOfServiceCNUrl, HttpUrlConfig.PrivacyPolicyCNUrl);
        CallLater(HideDataException, 1);
        if (isDecided) CallLater(Close, SecondsShown);

        // On these channels the start waits for the choice, which the loading screen would cover for ever.
        if (!isDecided && CNChannelTools.Instance.IsAntiAddictionChannel()) Panels.HideUI(GameState.Loading);
    }

    /// <summary>
    /// Runs one second after the start, and again from Close.
    /// </summary>
    private void HideDataException() => Panels.HideUI(GameState.DataExceptionDialog);

    private void Close()
    {
        HideDataException();
        Panels.HideUI(GameState.VersionPanel);
    }

    private bool HasConsent()
    {
        // Where the consent is not shown there is no toggle to set, so the login goes on.
        if (!Consent.ActiveSelf || PrivacyToggle.IsOn) return true;

        Toast(TextId.LoginConsentMissing);
        return false;
    }
}
