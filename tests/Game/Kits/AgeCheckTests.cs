/*
 * Checks three duties of a channel that minds the age of its players: limits on what minors pay, a
 * single fetch of goods per account, and the end of play at night. SetAge puts the channel and the
 * kind of player in place, and it has to run before the behaviour under test. Tests that need a
 * whole game go through StartGame, which changes the channel twice; the night test needs only a
 * PanelStage. Results are read from the goods, the replies and the text of the common dialog.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Kits;

/// <summary>The game on a channel that has to know whether its players are of age.</summary>
public sealed class AgeCheckTests
{
    /// <summary>
    /// KitSettings.Channel is shared by the whole program, so the helpers write it anew in each
    /// test.
    /// </summary>
    private const string Channel = "taptap";

    /// <summary>
    /// Null when no common dialog is open, which the night test uses as the sign that nothing was
    /// said.
    /// </summary>
    private static string? DialogText =>
        UIManager.Instance.GetObjByGameState(GameState.CommonDialog)?.Get<CommonDialog>()!.BodyInfoText.Text;

    /// <summary>
    /// The limits are 50 at once and 200 in a month, as in the text of the refusal; the code counts
    /// in hundredths, so 5,000 and 20,000.
    /// </summary>
    [Fact]
    public void MinorsCanBuyOnlyWhatCostsLittle()
    {
        using var game = StartGame(AntiAddictionUserType.USER_TYPE_TEEN);
        var diamonds = PlayerDataManager.Instance.GetGoods(GoodsType.Diamond);
        var price = PayMgr.Instance.GetCentsPriceByProductId(OfferUi.IdOf(PayProductEnum.Diamond_210));
        // Uses up the month except for exactly one price. The first purchase then just reaches
        // 20,000 and is allowed, and the same product is refused afterwards.
        AntiAddictionManager.Instance.PaySuccess(20_000 - price);
        Buy(PayProductEnum.Diamond_210);
        // The way through a purchase: confirm the product, pay on the sheet, close the message.
        // Each step opens the next, so the game has to settle in between.
        foreach (var button in new[] { "ConfirmBuyProduct(Clone)/BuyBtn", "PaymentSheet/ConfirmBtn", "CommonDialog/YesBtnObj" })
        {
            game.Hand.Click(button);
            game.Settle(1);
        }

        Assert.Equal(diamonds + 210, PlayerDataManager.Instance.GetGoods(GoodsType.Diamond));

        // One costs too much at once, the other one too much for this month.
        foreach (var product in new[] { PayProductEnum.Diamond_3600, PayProductEnum.Diamond_210 })
        {
            Buy(product);
            Assert.Equal(Texts.Get(TextId.MinorPaymentRefused, 50, 200), DialogText);
            // The refusal comes before the confirmation, so that panel must not have opened.
            Assert.DoesNotContain(GameState.ConfirmBuyProductPanel, UIManager.Instance.OpenStates);
            // Closes the refusal, so that the next round cannot read the text of this one.
            game.Hand.Click("CommonDialog/YesBtnObj");
            game.Settle(1);
        }

        void Buy(PayProductEnum product)
        {
            PayMgr.Instance.BuyProduct(product, PurchaseEnterType.Store_Purchase, isNeedConfirm: true, isCheckAntiAddiction: true);
            game.Settle(1);
        }
    }

    /// <summary>
    /// Each new account must bring exactly one reply with goods, so the count equals the number of
    /// the account: 1 and then 2.
    /// </summary>
    [Fact]
    public void AfterTheCheckEachAccountGetsItsGoodsFromTheServerOnce()
    {
        const int ByPhone = 3;
        using var game = StartGame(AntiAddictionUserType.USER_TYPE_ADULT);
        UserDataManager.Instance.SetInt("curLoginType", ByPhone, KeyStore.Device);
        var replies = 0;
        // Other requests are answered too, so only those for the goods are counted.
        NetWorkManager.OnReplied.Add((request, _) => replies += request is GoodsSynSendInitSubData ? 1 : 0);
        for (var account = 1; account <= 2; account++)
        {
            var accounts = KeepAccountSDKDataManagerNew.Instance!;
            // A fresh id makes each round the login of another account.
            accounts.GameCenterIdTK = U2Utils.GetGuid();
            accounts.KeepAccountInit();
            game.App.RunUntil(() => UserDataManager.Instance.FirstUpdate);
            game.Settle(1);
            Assert.Equal(account, replies);
        }
    }

    /// <summary>
    /// The four hours lie on both sides of the two borders: night begins at 22 and lasts until 8.
    /// </summary>
    [Theory]
    [InlineData(21, false)]
    [InlineData(22, true)]
    [InlineData(7, true)]
    [InlineData(8, false)]
    public void AtNightTheGameEndsForMinors(int hour, bool isNight)
    {
        using var stage = new PanelStage();
        SetAge(AntiAddictionUserType.USER_TYPE_TEEN);
        var now = stage.App.Clock.Now;
        // Moves the clock to the full hour of the same day. At 14:30 the hour 22 adds 7:30, and
        // the hour 7 takes 7:30 away.
        stage.App.Clock.Offset += now.Date.AddHours(hour) - now.DateTime;
        // The hour is looked at on the return from a pause: no dialog yet while paused, and one
        // shortly after.
        stage.App.SetPaused(true);
        Assert.Null(DialogText);
        stage.App.SetPaused(false);
        stage.App.Run(0.5f);
        Assert.Equal(isNight ? Texts.Get(TextId.MinorNightRest, 8) : null, DialogText);
        if (isNight) stage.Hand.Click("YesBtnObj");
        Assert.Equal(isNight, stage.App.IsQuitting);
    }

    /// <summary>Starts on another channel, since this one would ask the player to sign in first.</summary>
    private static TestGame StartGame(AntiAddictionUserType age)
    {
        // SetAge writes the channel itself, so the other channel has to be set after it; the real
        // one returns once the game has started.
        var game = new TestGame(PlayerStage.FirstCity, _ =>
        {
            SetAge(age);
            KitSettings.Channel = "cnArm";
        });
        KitSettings.Channel = Channel;
        return game;
    }

    /// <summary>
    /// The channel comes first because Init goes by it, and the type of user is given last, to a
    /// kit that is already set up.
    /// </summary>
    private static void SetAge(AntiAddictionUserType age)
    {
        KitSettings.Channel = Channel;
        AntiAddictionManager.Instance.Init();
        AntiAddiction.updateUserType((int)age);
    }
}
