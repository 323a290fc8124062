/*
 * Opens the store's dialogs, clicks their buttons and checks which callback the opener hears and
 * what is really paid or gained. Callbacks append to a string, so a missing, doubled or misplaced
 * call changes the compared text. Balances are mostly read with OnServer, which asks for the
 * server's count, so that a change made on the client alone would not pass. Dialogs with callbacks
 * are shown and given Init by hand; the others are opened by their GameState.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Store;

public sealed class OfferDialogTests : StoreTest
{
    [Theory]
    [InlineData(0, "paid", 26_000)]
    [InlineData(1, "short", 0)]
    public void CoinsCostExactlyTheirDiamonds(int missing, string outcome, int gained)
    {
        // The price is set to the balance plus the missing diamonds. With 0 missing the whole
        // balance just suffices and brings 26,000 coins; with 1 missing the opener hears "short"
        // and the coins stay as they were.
        Give(GoodsType.Diamond, 30);
        var (coins, heard) = (Owned(GoodsType.Coin), "");
        Ui.Show<BuyCoinDialog>(GameState.BuyCoinDialog, UIGroup.SECOND)!
            .Init(() => heard += "paid", () => heard += "short", () => heard += "cancel", Owned(GoodsType.Diamond) + missing);
        Settle();
        Click("ExchangeBtn");

        Assert.Equal((outcome, coins + gained), (heard, OnServer(GoodsType.Coin)));
    }

    /// <summary>
    /// Paying and spending are separate here. The opener hears "paid" whenever the balance
    /// suffices, but diamonds leave only when a scene is passed: without one, or with coins as the
    /// currency, 0 is spent. A price of 9,000,000 coins is "short", and the other button is
    /// "cancel" whatever the balance.
    /// </summary>
    [Theory]
    [InlineData(GoodsType.Diamond, true, 30, "ExchangeBtn", "paid", 30)]
    [InlineData(GoodsType.Diamond, false, 30, "ExchangeBtn", "paid", 0)]
    [InlineData(GoodsType.Coin, true, 30, "ExchangeBtn", "paid", 0)]
    [InlineData(GoodsType.Coin, true, 9_000_000, "ExchangeBtn", "short", 0)]
    [InlineData(GoodsType.Diamond, true, 30, "NoExchangeBtn", "cancel", 0)]
    public void ThePriceQuestionSpendsOnlyDiamondsAndOnlyWhenAskedTo(
        GoodsType currency, bool spends, int price, string button, string outcome, int spent)
    {
        Give(currency, 30);
        var (owned, heard) = (Owned(currency), "");
        Ui.Show<ExchangeByCurrencyDialog>(GameState.ExchangeByCurrencyDialog, UIGroup.SECOND)!.Init(
            "Retry", "Try again?", () => heard += "paid", () => heard += "short", () => heard += "cancel", currency, price,
            scene: spends ? ThinkingDiamondsConsumeScene.Diamond_ExchangeScene : null);
        Settle();
        var question = Panel<ExchangeByCurrencyDialog>(GameState.ExchangeByCurrencyDialog);
        Assert.Equal((false, false), (question.Gain.Owner.ActiveSelf, question.Arrow.ActiveSelf));

        Click(button);

        Assert.Equal((outcome, owned - spent), (heard, OnServer(currency)));
        Assert.False(Ui.IsOpenPanel(GameState.ExchangeByCurrencyDialog));
    }

    [Fact]
    public void APropIsPaidForBeforeItsOpenerHearsOfIt()
    {
        Give(GoodsType.Diamond, 30);
        // The callback itself reads the balance, so it proves that the 20 diamonds were gone when
        // the opener was told. The -1 would remain if it were not called.
        var (owned, ownedWhenHeard) = (Owned(GoodsType.Diamond), -1);
        Ui.Show<ExchangePropsByDiamondDialog>(GameState.ExchangePropsByDiamondDialog, UIGroup.FIRST)!
            .Init("Time", "30 more seconds?", "Once a game", () => ownedWhenHeard = Owned(GoodsType.Diamond), goodsNum: 20);
        Settle();

        Click("ExchangeBtn");

        Assert.Equal((owned - 20, owned - 20), (ownedWhenHeard, OnServer(GoodsType.Diamond)));
    }

    [Fact]
    public void TheRewardNoticeNamesItsGoodsAndGivesNothingItself()
    {
        var tips = Owned(GoodsType.Tip);
        Game.Open(GameState.RewardGoodsDialog);
        Settle();
        var notice = Panel<RewardGoodsDialog>(GameState.RewardGoodsDialog);
        Assert.EndsWith(GoodItemsManager.Instance.GetIconName(GoodsType.Tip), notice.IconDesTxt.Text);

        Click("OkBtn");

        Assert.Equal((false, tips), (Ui.IsOpenPanel(GameState.RewardGoodsDialog), OnServer(GoodsType.Tip)));
    }

    [Fact]
    public void AMoneyDialogClosesOnlyForItsOwnProduct()
    {
        Game.Open(GameState.BuyDiamondDialog);
        // This purchase runs beside the open dialog, which must stay; the one made through its own
        // Confirm closes it.
        Buy(PayProductEnum.Diamond_60);
        Assert.True(Ui.IsOpenPanel(GameState.BuyDiamondDialog));

        Click("Confirm");
        Click("PaymentSheet/ConfirmBtn");
        Assert.False(Ui.IsOpenPanel(GameState.BuyDiamondDialog));
    }

    [Theory]
    [InlineData(true, "buy bought ")]
    [InlineData(false, "closed ")]
    public void TheOpenerHearsOfAPurchaseAfterItsThanksOrOfTheClose(bool buys, string expected)
    {
        // After the payment the opener has heard "buy " alone; "bought " follows once the thanks
        // are answered with Yes. A purchase must not add "closed ", which belongs to leaving by
        // the close button.
        var heard = "";
        Ui.Show<BuyDiamondDialog>(GameState.BuyDiamondDialog, UIGroup.SECOND)!.Init(
            () => heard += "buy ", () => heard += "bought ", () => heard += "closed ", PayProductEnum.Diamond_760, 760);
        Settle();
        Click(buys ? "Confirm" : "BuyDiamondDialog/CloseBtn");
        if (buys)
        {
            Click("PaymentSheet/ConfirmBtn");
            Assert.Equal("buy ", heard);
            Click(Yes);
        }

        Assert.Equal((expected, false), (heard, Ui.IsOpenPanel(GameState.BuyDiamondDialog)));
    }

    [Fact]
    public void ABoughtGiftLosesItsPageAndGivesItsCityTicketsOnce()
    {
        Give(GoodsType.Diamond, 120);
        var (diamonds, tickets) = (Owned(GoodsType.Diamond), Player.CurrentTheTicketCount);
        Ui.ShowUIWithInputData(GameState.SaleGiftAllPanel, UIGroup.SECOND, new List<int> { 3, 11 });
        Settle();
        Click("NextBtn");
        // The panel holds one SaleGiftDialog for each listed gift, so the button is taken from the
        // second dialog itself, the page that NextBtn leads to, and not looked up by name.
        Game.Hand.Click(Ui.GetObjByGameState(GameState.SaleGiftAllPanel)!.GetAllBelow<SaleGiftDialog>()[1].BuyBtn);
        Settle();
        Click("PaymentSheet/ConfirmBtn");
        if (Ui.IsOpenPanel(GameState.CommonDialog)) Click(Yes);
        Assert.Equal(tickets + 3, Player.CurrentTheTicketCount);

        // The bought page needs time to go before the name BuyBtn is used. The gift that is left
        // costs 120 diamonds, and with it the panel has nothing more to offer and closes.
        Game.App.Run(3);
        Click("BuyBtn");
        Assert.Equal(diamonds - 120, Owned(GoodsType.Diamond));
        Assert.False(Ui.IsOpenPanel(GameState.SaleGiftAllPanel));
    }

    [Fact]
    public void TheAutoFinishOfferGivesThePackThatItShows()
    {
        var owned = Owned(GoodsType.AutoFinishLevel);
        Game.Open(GameState.BuyAutoFinishDialog);
        Settle();
        // The text is kept before the purchase, because the dialog is closed by the time the gain
        // is known; a gain of 5, say, must have been shown as ×5.
        var shown = Panel<BuyAutoFinishDialog>(GameState.BuyAutoFinishDialog).Info.Text;

        Click("Confirm");
        Click("PaymentSheet/ConfirmBtn");

        Assert.Equal(shown, $"×{OnServer(GoodsType.AutoFinishLevel) - owned}");
        Assert.False(Ui.IsOpenPanel(GameState.BuyAutoFinishDialog));
    }

    [Fact]
    public void EnergyThatCostsTooMuchLeadsToDiamondsAndStaysOpen()
    {
        Game.Open(GameState.BuyEnergyDialog);
        // Emptied after the dialog has opened, so the lack of diamonds has to be noticed at the
        // click.
        Player.SetGoods(GoodsType.Diamond, 0);
        Settle();
        Click("BuyBtn");

        Assert.True(Ui.IsOpenPanel(GameState.BuyDiamondDialog) && Ui.IsOpenPanel(GameState.BuyEnergyDialog));
    }

    [Fact]
    public void ACardFromAnEventLeadsToTheProfileThatCanShowIt()
    {
        var card = new CommonLevelRewardData((int)GoodsType.PlayerCard_Vip, GameState.MyWorld, CommonLevelRewardType.PlayerCard);
        Ui.ShowUIWithInputData(GameState.CommonLevelRewardPanel, UIGroup.SECOND, card);
        Settle();
        Click("InLevelBtn");

        Assert.True(Ui.IsOpenPanel(GameState.OtherPlayerWorldPanel) && !Ui.IsOpenPanel(GameState.CommonLevelRewardPanel));
    }

    [Theory]
    [InlineData(OverallActivityType.ChallengeStar, true)]
    [InlineData(OverallActivityType.WorkShop, false)]
    public void OnlyTheStarChallengeUnlocksItsModelWithTheNotice(OverallActivityType activity, bool isUnlocked)
    {
        // Both rows use the same model, notice and button; the activity alone decides whether the
        // click unlocks the model.
        const PuzzleName Model = PuzzleName.RomanHarbourLighthouse;
        var reward = new CommonLevelRewardData((int)Model, GameState.MyWorld, CommonLevelRewardType.Puzzle, activity);
        Ui.ShowUIWithInputData(GameState.CommonLevelRewardPanel, UIGroup.SECOND, reward);
        Settle();
        Click("GetRewardBtn");
        Assert.Equal(isUnlocked, Player.GetIsUnlocked(Model));
    }

    [Fact]
    public void TheSwitchedOffSubscriptionTakesNoPaymentAndItsRestoreEnds()
    {
        Game.Open(GameState.SubscriptionPoplPanel);
        Settle();
        // The restore must not leave the loading screen open, as it would keep covering the game.
        Click("m_recoverBtn");
        Assert.False(Ui.IsOpenPanel(GameState.Loading));

        Buy(PayProductEnum.Subscription_Id);
        Assert.Equal(0, PlayerPurchaseData.Instance.GetBuyGoodsSuccessCount());
    }
}
