/*
 * Tests the ways a whole kit is sold: for money from the coin kit panel, as a limited offer that
 * announces itself, and for diamonds or money in the workshop's dialog. Most tests open the panel,
 * buy through the payment sheet and then ask the managers whether the kit is unlocked. The tests
 * of the announcement move either the stored time of the last showing or the clock, since
 * TryShowPopUp depends on both and on the dates in the offer's row. They also change rows of the
 * config tables, which has to happen before the offer is read.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Store;

/// <summary>The sale of whole kits.</summary>
public sealed class KitOfferTests : StoreTest
{
    /// <summary>The row of the limited offers that sells the kit of Jordan.</summary>
    private const int JordanOffer = 8;

    [Fact]
    public void TheLimitedKitIsSoldWholeAndOtherKitsAreNot()
    {
        Game.Open(GameState.BuyCoinKitPanel);
        Click("BuyBtn");
        Click("PaymentSheet/ConfirmBtn");

        Assert.True(LimitedPurchaseManager.Instance.IsKitUnlockAll());
        // No product means that this kit cannot be bought whole.
        Assert.Null(BuyKitPanel.ProductOf(Kit.SavileStreet));
    }

    [Fact]
    public void AnOlderCoinKitIsSoldWholeToo()
    {
        // The panel sells the current kit, so the kit must be chosen before the panel opens.
        Player.SetCurrentKit(Kit.BeerFestival);
        Ui.ShowUI(GameState.BuyCoinKitPanel, UIGroup.SECOND);
        Settle();
        Click("BuyBtn");
        Assert.Equal(Pay.GetPrice(PayProductEnum.coinKitBeerFestival), Game.App.World.FindComponent<PaymentSheet>()!.Price.Text);
        Click("PaymentSheet/ConfirmBtn");
        Assert.True(Player.IsAllLevelUnlockedInKit(Kit.BeerFestival));
    }

    [Fact]
    public void ALimitedOfferWithoutANearEndAnnouncesItselfOnceAWeekAndLeadsToItsKit()
    {
        var offer = LimitedPurchaseManager.Instance;
        // Six days since the last showing are too few and seven are enough, which pins the limit
        // of a week from both sides.
        UserDataManager.Instance.SetDataTime(LimitedPurchaseManager.ShownKey, TimeManager.Now.AddDays(-6), KeyStore.Account);
        Assert.False(offer.TryShowPopUp());
        UserDataManager.Instance.SetDataTime(LimitedPurchaseManager.ShownKey, TimeManager.Now.AddDays(-7), KeyStore.Account);
        Assert.True(offer.TryShowPopUp());
        Settle();
        Click("GotoBtn");

        Assert.True(Ui.IsOpenPanel(GameState.KitInfoPanel));
        Assert.Equal(Kit.Jordan, Player.CurrentKit);
        // The showing has stored a new time, so the offer is silent again at once.
        Assert.False(offer.TryShowPopUp());

        Click("purchaseBtnObj");
        Assert.Contains("Jordan", Game.App.World.FindComponent<PaymentSheet>()!.ProductName.Text);
        Click("PaymentSheet/ConfirmBtn");
        Assert.True(offer.IsKitUnlockAll());
    }

    [Fact]
    public void ALimitedOfferWithANearEndAnnouncesItselfEachDayUntilThen()
    {
        var offer = LimitedPurchaseManager.Instance;
        // The row is changed in place, and the days count from now: the offer starts in 0.5 and
        // ends in 2.6.
        var row = LocalModelManager.Instance.LimitedPurchaseConfig_tabsbar.GetBeanById(JordanOffer)!;
        (row.StartDate_Android_EN, row.EndDate_Android_EN) = (In(0.5), In(2.6));
        UserDataManager.Instance.SetDataTime(LimitedPurchaseManager.ShownKey, TimeManager.Now.AddDays(-1), KeyStore.Account);
        // A day has passed since the last showing, but the offer has not begun.
        Assert.False(offer.TryShowPopUp());

        Skip(1);
        Assert.True(offer.TryShowPopUp());
        Settle();
        // One day on, 2.6 - 1 leaves 1.6 days, which is 1 day and 14.4 hours, cut to 14.
        Assert.Equal("Time left: 1 d 14 h", Panel<LimitedPurchasePopPanel>(GameState.LimitedPurchasePopPanel).LeftTimeText.Text);
        Ui.HideUI(GameState.LimitedPurchasePopPanel);
        Assert.False(offer.TryShowPopUp());
        Skip(1);
        // After two days 0.6 of a day is left: the offer runs and shows itself again, as a new day
        // has come.
        Assert.Equal((true, new KitRun(true, false)), (offer.TryShowPopUp(), offer.RunOf(Kit.Jordan)));
        Skip(1);
        // After three days the end is 0.4 of a day past, so nothing is announced and the run
        // counts as ended.
        Assert.Equal((false, new KitRun(false, true)), (offer.TryShowPopUp(), offer.RunOf(Kit.Jordan)));

        // The table holds its dates as text; the invariant culture keeps their form the same on
        // every machine.
        static string In(double days) => TimeManager.Now.AddDays(days).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
    }

    [Fact]
    public void TheWorkshopsKitIsBoughtForDiamondsAtOnce()
    {
        Give(GoodsType.Diamond, 1280);
        Game.Open(GameState.BuyKitDialog);
        Settle();
        // Diamonds are taken at once, so no payment sheet follows and the kit is checked right
        // away.
        Click("ThePropsBtn");

        Assert.Equal((false, true), (Ui.IsOpenPanel(GameState.BuyKitDialog), Player.IsAllLevelUnlockedInKit(Kit.Prague)));
    }

    [Fact]
    public void AWholeKitCanBeSoldForMoneyToo()
    {
        // Sets each season to be sold for money. It has to come before the dialog opens, which
        // picks price and diamond sign by this type.
        LocalModelManager.Instance.WorkShopConfig_WorkShopActivityItem.GetAllBeans().ToList().ForEach(season => season.BuyType = 0);
        Game.Open(GameState.BuyKitDialog);
        Settle();
        var dialog = Panel<BuyKitDialog>(GameState.BuyKitDialog);
        var price = Pay.GetPrice(LimitedPurchaseManager.Instance.CurrentKitPayProductEnum);
        Assert.Equal((price, false), (dialog.PriceTxt.Text, dialog.BuyDiamond.ActiveSelf));
        Click("ThePropsBtn");
        Click("PaymentSheet/ConfirmBtn");
        Assert.True(LimitedPurchaseManager.Instance.IsKitUnlockAll());
    }

    [Fact]
    public void WhoHasPaidForTheWholeKitIsLedToItOrHome()
    {
        Game.Open(GameState.BuyKitDialog);
        Settle();
        var dialog = Panel<BuyKitDialog>(GameState.BuyKitDialog);
        Assert.Equal((true, false), (dialog.ThePropsBtn.ActiveSelf, dialog.ToKitBtn.ActiveSelf));
        // Bought while the dialog is open, so the dialog itself must change from selling the kit
        // to leading to it.
        Buy(LimitedPurchaseManager.Instance.CurrentKitPayProductEnum);
        var kit = OfferUi.KitName(LimitedPurchaseManager.Instance.CurLimitedPurchaseKit);
        Assert.Equal((false, true, kit, Texts.Get(TextId.StoreKitOwned, kit)),
            (dialog.ThePropsBtn.ActiveSelf, dialog.ToKitBtn.ActiveSelf, dialog.Title.Text, dialog.ContentTxt.Text));
        // Puts another screen up first, so that closing the dialog has to bring the player back to
        // MyWorld.
        Ui.ShowUI(GameState.MainUI);
        dialog.OnClickClose();
        Settle();
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.MyWorld), Ui.IsOpenPanel(GameState.MainUI)));
    }
}
