using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Profile;

/// <summary>The login screens of a channel with phone login.</summary>
public sealed class ProfileLoginTests() : ProfileTest(PlayerStage.FirstCity)
{
    [Fact]
    public void APhoneIsBoundInTheSettingsAndTheSaveIsKept()
    {
        RestartAsGuestOfPhoneChannel();
        var (user, finished) = (UserDataManager.Instance.GetUserId(), Me.FinishLevelNum);
        Click("SettingBtn", "Inventory/BindAccount");
        Type("PhoneInputField", "13800138000");
        Click("CodeBtn");
        WaitFor(GameState.CommonDialog);
        var code = string.Concat(Question.Where(char.IsAsciiDigit).Take(6));
        Click("YesBtnObj");
        Assert.False(Game.Hand.Sight.Find("CodeBtn").Get<Button>()!.Interactable);
        Type("CodeInputField", code);
        Click("LoginBtn");
        WaitFor(GameState.CommonDialog);
        Click("YesBtnObj");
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

    private void RestartAsGuestOfPhoneChannel()
    {
        KitSettings.Channel = "tornel";
        UserDataManager.Instance.SetInt("curLoginType", 4, KeyStore.Account);
        AntiAddiction.updateUserType((int)AntiAddictionUserType.USER_TYPE_ADULT);
        Game.Restart();
        Game.App.RunUntil(() => !IsOpen(GameState.Loading));
    }
}
