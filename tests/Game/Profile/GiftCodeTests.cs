/*
 * Redeems gift codes through the real panels, in the older ExchangeCodePanel and in
 * ExchangeDialog. Tests type a code, click, and then check the reward or the text that explains
 * the failure. The code BRENVALE pays 20 diamonds and TAMBERLO unlocks a model, and both are
 * looked up on the player and not just on the screen.
 */
using Brenvale.Engine;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Tests.Profile;

public sealed class GiftCodeTests() : ProfileTest(PlayerStage.Rich)
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ACodePaysOnceAlsoWhenTheSettingsHaveClosed(bool hasSettings)
    {
        var diamonds = Me.GetGoods(GoodsType.Diamond);
        if (hasSettings) Click("SettingBtn");
        for (var attempt = 0; attempt < 2; attempt++)
        {
            // Closes the reward that the first attempt left open; in the first round there is
            // nothing to hide.
            UIManager.Instance.HideUI(GameState.CommonRewardInfoPanel);
            Game.Open(GameState.ExchangeCodePanel);
            Type("ExchangeCodeInput", "BRENVALE");
            Click("YesBtn");
            // The same sum is expected in both rounds, so the second attempt must pay nothing.
            Assert.Equal(diamonds + 20, Me.GetGoods(GoodsType.Diamond));
        }
    }

    [Fact]
    public void AGiftCodeForAModelUnlocksIt()
    {
        Game.Open(GameState.ExchangeCodePanel);
        Type("ExchangeCodeInput", "TAMBERLO");
        Click("YesBtn");
        Assert.True(Me.UnlockKey(PuzzleName.Tamberlo).IsSet);
    }

    [Fact]
    public void TheRedeemDialogExplainsAWrongCodeAndPaysTheRightOneOnce()
    {
        var diamonds = Me.GetGoods(GoodsType.Diamond);
        Game.Open(GameState.ExchangeDialog);
        var dialog = Panel<ExchangeDialog>(GameState.ExchangeDialog);
        Type("exchangeInput", "BRENVAL");
        Click("exchangeBtn");
        Assert.Equal(Texts.Get(TextId.RedeemFailUnknown), dialog.FailText.Text);

        Click("RetryBtn");
        // Retry leads back to the same dialog, so its field still holds the wrong code and is
        // overwritten directly.
        dialog.ExchangeInput.Text = "BRENVALE";
        Click("exchangeBtn");
        Assert.True(IsOpen(GameState.CommonAnimationDialog)); // The diamonds fly.
        Game.App.Run(3);
        Click("OkBtn");
        Game.Open(GameState.ExchangeDialog);
        Type("exchangeInput", "BRENVALE");
        Click("exchangeBtn");
        // Fetched again because the dialog was closed and reopened, and the earlier reference may
        // be to the old one.
        dialog = Panel<ExchangeDialog>(GameState.ExchangeDialog);
        Assert.Equal(Texts.Get(TextId.RedeemFailUsed), dialog.FailText.Text);
        Click("RetryBtn");
        // After a restart the sum shows both that the payment was kept and that it was made once.
        Game.Restart();
        Assert.Equal(diamonds + 20, Me.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void TheRedeemDialogNamesAMissingCodeAndAMissingNetwork()
    {
        Game.Open(GameState.ExchangeDialog);
        var dialog = Panel<ExchangeDialog>(GameState.ExchangeDialog);
        Click("exchangeBtn");
        Assert.Equal(Texts.Get(TextId.RedeemFailEmpty), dialog.FailText.Text);
        Click("RetryBtn");
        dialog.ExchangeInput.Text = "BRENVALE";
        // The code is a valid one, so the missing network is the one reason left for the failure.
        Game.App.Get<Device>().IsCutOff = true;
        Click("exchangeBtn");
        Assert.Equal(Texts.Get(TextId.RedeemFailNetwork), dialog.FailText.Text);
    }

    [Fact]
    public void ACodeForAModelUnlocksItAndLeadsToTheModels()
    {
        // The account panel lies under the dialog, so that the way to the models has to close
        // both.
        Game.Open(GameState.PlayerAccountPanel);
        Game.Open(GameState.ExchangeDialog);
        Type("exchangeInput", "TAMBERLO");
        Click("exchangeBtn", "GoToLevelBtn");
        WaitFor(GameState.KitUI);
        Assert.Equal((false, false), (IsOpen(GameState.ExchangeDialog), IsOpen(GameState.PlayerAccountPanel)));
        Assert.True(Me.UnlockKey(PuzzleName.Tamberlo).IsSet);
    }
}
