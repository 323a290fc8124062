/*
 * Runs the form that requests a code for a phone number and logs in with it. Both buttons pass
 * through CanSend, which shows the first problem or clears the old error. Results come back
 * through the events of LoginManager that OnCreated listens to, not from the calls themselves. The
 * lock on the code button and its countdown start together and end together in Unlock.
 */
using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Logs in with a phone number and the code that is sent to it.</summary>
public sealed class SMSLoginDialog : Component
{
    private static readonly TimeSpan CodeLock = TimeSpan.FromSeconds(59);

    public InputField PhoneInputField = null!;
    public InputField CodeInputField = null!;
    public Button CodeBtn = null!;
    public Text CodeTxt = null!;
    public Text TipTxt = null!;

    /// <summary>Stands in the place of the error while there is none.</summary>
    public SceneObject HowItWorks = null!;

    private Countdown? countdown;

    public void OnCodeBtn()
    {
        if (!CanSend(TextId.PhoneCodeOffline)) return;

        // Locked before the request goes out, so a second tap cannot ask for another code while
        // the 59 seconds run; a failed code or an edit of the number ends the lock sooner.
        CodeBtn.Interactable = false;
        countdown = Countdown.Show(CodeTxt, Deadline.In(CodeLock), seconds => $"{seconds}s", Unlock);
        LoginManager.Instance.SMSGetVerifyCode(PhoneInputField.Text);
    }

    public void OnLoginBtn()
    {
        if (!CanSend(TextId.PhoneLoginOffline)) return;

        if (CodeInputField.Text == "") ShowError(Texts.Get(TextId.PhoneCodeWrong));
        else LoginManager.Instance.SMSLoginWithVerifyCode(PhoneInputField.Text, CodeInputField.Text);
    }

    public void OnPhoneInputValueEnd(string inputStr)
    {
        // The lock is lifted even if the number is unchanged, since the text is not compared with
        // the former one.
        Unlock();
        ShowError("");
    }

    public void OnCodeInputValueEnd(string inputStr) => ShowError("");

    public void OnClose()
    {
        Panels.HideUI(GameState.SMSLoginDialog);
        // Closing by hand counts as having been asked on this device; the hiding after a
        // successful login does not pass through here.
        LoginChoice.MarkAsked();
    }

    protected override void OnCreated()
    {
        Unlock();
        this.Listen(LoginManager.Instance.CodeFailed, message =>
        {
            Unlock();
            ShowError(message);
        });
        this.Listen(LoginManager.Instance.LoginFailed, ShowError);
        this.Listen(LoginManager.Instance.LoginSucceeded, () => Panels.HideUI(GameState.SMSLoginDialog));
    }

    private bool CanSend(int offlineHint)
    {
        // Being offline is reported before a wrong number, and only the first problem is shown.
        var error = !IsOnline ? Texts.Get(offlineHint)
            : !LoginManager.Instance.IsValidPhoneNumber(PhoneInputField.Text) ? Texts.Get(TextId.PhoneNumberWrong)
            : "";
        ShowError(error);
        return error == "";
    }

    private void ShowError(string error)
    {
        TipTxt.Text = error;
        HowItWorks.SetActive(error == "");
    }

    private void Unlock()
    {
        // There is no countdown until a code was requested, and OnCreated already calls this
        // before that.
        countdown.OrNone()?.Stop();
        CodeBtn.Interactable = true;
        CodeTxt.Text = Texts.Get(TextId.PhoneGetCode);
    }
}
