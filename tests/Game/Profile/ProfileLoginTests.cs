/*
 * Drives the phone login on a prepared player, from the settings, from the login dialog and on the
 * phone dialog itself. Binding is played through with taps and a real code, and a restart then
 * shows whether the save has survived. The dialog's messages are tested more directly, by raising
 * the manager's failure signal, setting the field's text or calling the handlers.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Tests.Profile;

/// <summary>The login screens of a channel with phone login.</summary>
public sealed class ProfileLoginTests() : ProfileTest(PlayerStage.FirstCity)
{
    [Fact]
    public void APhoneIsBoundInTheSettingsAndTheSaveIsKept()
    {
        RestartAsGuestOfPhoneChannel();
        // Taken before the binding, to be compared after the restart: the same user id and the
        // same number of finished levels show that the phone took over this save and did not begin
        // another.
        var (user, finished) = (UserDataManager.Instance.GetUserId(), Me.FinishLevelNum);
        Click("SettingBtn", "Inventory/BindAccount");
        Type("PhoneInputField", "13800138000");
        Click("CodeBtn");
        WaitFor(GameState.CommonDialog);
        var code = string.Concat(Question.Where(char.IsAsciiDigit).Take(6));
        Click("YesBtnObj");
        // Once a code has been sent, the button is locked against asking for a second one.
        Assert.False(Game.Hand.Sight.Find("CodeBtn").Get<Button>()!.Interactable);
        Type("CodeInputField", code);
        Click("LoginBtn");
        WaitFor(GameState.CommonDialog);
        Click("YesBtnObj");
        // The account's type changes some time after the last tap. Restarting before that would
        // test a guest's save, not a bound one.
        Game.App.RunUntil(() => KeepAccountSDKDataManagerNew.Instance!.LoginKeepAccountType == LoginKeepAccountType.phone);

        Game.Restart();
        Assert.Equal((user, finished), (UserDataManager.Instance.GetUserId(), Me.FinishLevelNum));
    }

    [Fact]
    public void TheLoginDialogLeadsToThePhoneLogin()
    {
        Game.Open(GameState.LoginDialog);
        Click("AccountBtn");
        Assert.Equal((false, true), (IsOpen(GameState.LoginDialog), IsOpen(GameState.SMSLoginDialog)));
    }

    [Fact]
    public void ACodeCanBeAskedForAgainAfterARefusalWhichACorrectedNumberClears()
    {
        Game.Open(GameState.SMSLoginDialog);
        var dialog = Panel<SMSLoginDialog>(GameState.SMSLoginDialog);
        Type("PhoneInputField", "13800138000");
        Click("CodeBtn");
        Assert.Equal((false, ""), (dialog.CodeBtn.Interactable, dialog.TipTxt.Text));
        // Stands for the server's refusal. The button must open again for another try, and the
        // reason takes the place of the explanation.
        LoginManager.Instance.CodeFailed.Raise("Too soon");
        Assert.Equal((true, "Too soon", false), (dialog.CodeBtn.Interactable, dialog.TipTxt.Text, dialog.HowItWorks.ActiveSelf));
        // Hands the corrected number to the handler of a finished input. The refusal concerned the
        // old number, so the button's label, the tip and the explanation go back to their first
        // state.
        dialog.OnPhoneInputValueEnd("13800138001");
        Assert.Equal((Texts.Get(TextId.PhoneGetCode), "", true), (dialog.CodeTxt.Text, dialog.TipTxt.Text, dialog.HowItWorks.ActiveSelf));
    }

    /// <param name="phone">What the player has typed.</param>
    /// <param name="isOnline">Whether the device has a network.</param>
    /// <param name="atCode">What is wrong when a code is asked for; 0 for nothing.</param>
    /// <param name="atLogin">What is wrong at the login without a code.</param>
    [Theory]
    [InlineData("1380013800", true, TextId.PhoneNumberWrong, TextId.PhoneNumberWrong)]
    [InlineData("13800138000", true, 0, TextId.PhoneCodeWrong)]
    [InlineData("13800138000", false, TextId.PhoneCodeOffline, TextId.PhoneLoginOffline)]
    public void TheLoginSaysWhatItLacks(string phone, bool isOnline, int atCode, int atLogin)
    {
        Game.Open(GameState.SMSLoginDialog);
        var dialog = Panel<SMSLoginDialog>(GameState.SMSLoginDialog);
        Game.App.Get<Device>().IsCutOff = !isOnline;
        // Ten digits are one too few, so both buttons complain of the number. With eleven digits
        // and no network, the connection is named rather than the missing code.
        dialog.PhoneInputField.Text = phone;
        dialog.OnCodeBtn();
        // A request without fault leaves the tip empty and locks the button; after a fault the
        // button stays open for the next try.
        Assert.Equal((atCode == 0 ? "" : Texts.Get(atCode), atCode != 0), (dialog.TipTxt.Text, dialog.CodeBtn.Interactable));
        dialog.OnLoginBtn();
        Assert.Equal(Texts.Get(atLogin), dialog.TipTxt.Text);
    }

    /// <summary>
    /// Stores the channel, the login type and the adult's mark first, since the restarted game has
    /// to come up with them. The wait for the loading screen to close leaves the home screen ready
    /// for taps.
    /// </summary>
    private void RestartAsGuestOfPhoneChannel()
    {
        KitSettings.Channel = "tornel";
        UserDataManager.Instance.SetInt("curLoginType", 4, KeyStore.Account);
        AntiAddiction.updateUserType((int)AntiAddictionUserType.USER_TYPE_ADULT);
        Game.Restart();
        Game.App.RunUntil(() => !IsOpen(GameState.Loading));
    }
}
