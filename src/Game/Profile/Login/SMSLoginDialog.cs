using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Logs in with a phone number and the code that is sent to it.</summary>
public sealed class SMSLoginDialog : Component
{
    private static readonly TimeSpan CodeLock = TimeSpan.FromSeconds(59);

    public InputField PhoneInputField = null!;
    public InputField CodeInputField = null!;
    public Button CodeBtn = null!;
    public Text codeTxt = null!;
    public Text TipTxt = null!;

    private Countdown? countdown;

    public void OnCodeBtn()
    {
        if (!CanSend(TextId.PhoneCodeOffline)) return;

        CodeBtn.Interactable = false;
        countdown = Countdown.Show(codeTxt, Deadline.In(CodeLock), seconds => $"{seconds}s", Unlock);
        LoginManager.Instance.SMSGetVerifyCode(PhoneInputField.Text);
    }

    public void OnLoginBtn()
    {
        if (!CanSend(TextId.PhoneLoginOffline)) return;

        if (CodeInputField.Text == "") TipTxt.Text = Texts.Get(TextId.PhoneCodeWrong);
        else LoginManager.Instance.SMSLoginWithVerifyCode(PhoneInputField.Text, CodeInputField.Text);
    }

    public void OnPhoneIputValueEnd(string inputStr)
    {
        Unlock();
        TipTxt.Text = "";
    }

    public void OnCodeIputValueEnd(string inputStr) => TipTxt.Text = "";

    public void OnClose()
    {
        Panels.HideUI(GameState.SMSLoginDialog);
        LoginChoice.MarkAsked();
    }

    protected override void OnCreated()
    {
        Unlock();
        this.ListenToNotice("On_GetVerifyCodeFailed", notice =>
        {
            Unlock();
            TipTxt.Text = $"{notice.data}";
        });
        this.ListenToNotice("On_LoginWithVerifyCodeFailed", notice => TipTxt.Text = $"{notice.data}");
        this.ListenToNotice("On_LoginWithVerifyCodeSuccess", () => Panels.HideUI(GameState.SMSLoginDialog));
    }

    private bool CanSend(int offlineHint)
    {
        TipTxt.Text = !IsOnline ? Texts.Get(offlineHint)
            : !LoginManager.Instance.IsValidPhoneNumber(PhoneInputField.Text) ? Texts.Get(TextId.PhoneNumberWrong)
            : "";
        return TipTxt.Text == "";
    }

    private void Unlock()
    {
        countdown.OrNone()?.Stop();
        CodeBtn.Interactable = true;
        codeTxt.Text = Texts.Get(TextId.PhoneGetCode);
    }
}
