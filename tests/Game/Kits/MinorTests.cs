/*
 * Plays a minor on a channel that limits payments and play at night. BeAMinor prepares the channel
 * and the type of user, and must come before the purchase or the pause that sets off a check. The
 * purchase test runs a whole game, the night test only a stage for panels, and both read the
 * outcome from the common dialog.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Kits;

/// <summary>A player who is not of age, on a channel that has to mind it.</summary>
public sealed class MinorTests
{
    private const string Channel = "taptap";

    /// <summary>
    /// Null when no common dialog is open.
    /// </summary>
    private static string? DialogText =>
        UIManager.Instance.GetObjByGameState(GameState.CommonDialog)?.Get<CommonDialog>()!.BodyInfoText.Text;

    [Fact]
    public void OnlyWhatCostsLittleIsSold()
    {
        using var game = new TestGame(PlayerStage.FirstCity, _ =>
        {
            BeAMinor();

            // The channel for minors would ask the player to sign in at the start.
            KitSettings.Channel = "cnArm";
        });
        // Back to the channel with limits, as the purchases below would otherwise not be checked.
        KitSettings.Channel = Channel;
        var diamonds = PlayerDataManager.Instance.GetGoods(GoodsType.Diamond);
        Buy(PayProductEnum.Diamond_210);
        // Each click opens what the next one needs, so the order is fixed and the game settles
        // after every step.
        foreach (var button in new[] { "ConfirmBuyProduct(Clone)/BuyBtn", "PaymentSheet/ConfirmBtn", "CommonDialog/YesBtnObj" })
        {
            game.Hand.Click(button);
            game.Settle(1);
        }

        Assert.Equal(diamonds + 210, PlayerDataManager.Instance.GetGoods(GoodsType.Diamond));
        // This one is above the limit of 50 at once, so the dialog appears in place of the
        // confirmation panel.
        Buy(PayProductEnum.Diamond_3600);
        Assert.Equal(Texts.Get(TextId.MinorPaymentRefused, 50, 200), DialogText);
        Assert.DoesNotContain(GameState.ConfirmBuyProductPanel, UIManager.Instance.OpenStates);

        void Buy(PayProductEnum product)
        {
            PayMgr.Instance.BuyProduct(product, PurchaseEnterType.Store_Purchase, isNeedConfirm: true, isCheckAntiAddiction: true);
            game.Settle(1);
        }
    }

    /// <summary>
    /// Hours next to both borders: 21 and 8 are still open for play, 22 and 7 are not.
    /// </summary>
    [Theory]
    [InlineData(21, false)]
    [InlineData(22, true)]
    [InlineData(7, true)]
    [InlineData(8, false)]
    public void AtNightTheGameEnds(int hour, bool isNight)
    {
        using var stage = new PanelStage();
        BeAMinor();
        var now = stage.App.Clock.Now;
        // Adds the distance from the present time to the wanted hour of the same day, so 20:15
        // becomes 22:00 by adding 1:45.
        stage.App.Clock.Offset += now.Date.AddHours(hour) - now.DateTime;
        stage.App.SetPaused(true);
        Assert.Null(DialogText);
        // Coming back from the pause sets off the check, and half a second is enough for the
        // dialog.
        stage.App.SetPaused(false);
        stage.App.Run(0.5f);
        Assert.Equal(isNight ? Texts.Get(TextId.MinorNightRest, 8) : null, DialogText);
        // The dialog offers no way back to the game: confirming it quits the application.
        if (isNight) stage.Hand.Click("YesBtnObj");
        Assert.Equal(isNight, stage.App.IsQuitting);
    }

    /// <summary>
    /// Init goes by the channel, so that is set first; the type of user follows once the kit is set
    /// up.
    /// </summary>
    private static void BeAMinor()
    {
        KitSettings.Channel = Channel;
        AntiAddictionManager.Instance.Init();
        AntiAddiction.updateUserType((int)AntiAddictionUserType.USER_TYPE_TEEN);
    }
}
