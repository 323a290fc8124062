/*
 * Checks when the sky drop offers and the super offer are pushed, shown and ended by
 * PushGiftManager. Tests ask for a push, note the id of the offer that became active, or 0 if none
 * did, and then hide the dialog and skip time so that the next push finds no running offer.
 * Conditions such as money spent, levels finished or an offer's end are set directly on the
 * managers, and a few tests go on to the dialog, the home screen or a change of account.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Store;

public sealed class SkyDropOfferTests : StoreTest
{
    [Fact]
    public void SkyDropOffersTakeTurnsAndEndWithTheSuperOffer()
    {
        var gifts = PushGiftManager.Instance;
        List<int> pushed = [];
        // Type 1 gives 1001, then 1002, then nothing, as both have had their turn; type 2 still
        // has 2001 and 2002 to give.
        foreach (var type in new[] { 1, 1, 1, 2, 2 }.Cast<GiftType>())
        {
            pushed.Add(gifts.IsPushSkyDropGift(type) ? gifts.CurActiveSkyDropGiftId : 0);
            // While one offer runs, a push of another type must fail too.
            if (pushed[^1] > 0) Assert.False(gifts.IsPushSkyDropGift(GiftType.SkyDropDiamondGift));
            Settle();
            if (Ui.GetObjByGameState(GameState.SkyDropGiftDialog) is { } shown)
                Assert.NotNull(shown.Get<SkyDropGiftDialog>()!.Picture.Sprite);
            Ui.HideUI(GameState.SkyDropGiftDialog);
            // 0.2 days, or 4.8 hours, outlast the running offer; otherwise the next push would be
            // refused because of it.
            Skip(0.2);
        }

        Assert.Equal([1001, 1002, 0, 2001, 2002], pushed);
        // The super sale needs two finished levels: it is refused here and starts after the count
        // has been raised twice.
        Assert.False(gifts.TryStartSuperSale());
        gifts.AddSkyDropSuperGiftFinishModelCount();
        gifts.AddSkyDropSuperGiftFinishModelCount();
        Assert.True(gifts.TryStartSuperSale());
        // The running super offer has to survive a restart, since the rest of the test reaches it
        // from the home screen.
        Restart();
        Assert.Equal(GiftType.SkyDropSuperGift, PushGiftManager.Instance.GetCurShowGiftType());
        Game.Open(GameState.MainUI);
        Click("SuperGiftEnter");
        var offer = Panel<SkyDropGiftDialog>(GameState.SkyDropGiftDialog);
        Assert.Equal(
            (Texts.Get(TextId.StoreSuperGift), true, false), (offer.Title.Text, offer.Once.ActiveSelf, offer.TimeImage.ActiveSelf));
        Ui.HideUI(GameState.SkyDropGiftDialog);
        Buy(PayProductEnum.SpecialPackage);
        Assert.Equal(GiftType.None, PushGiftManager.Instance.GetCurShowGiftType());
        Assert.False(Game.Hand.Sight.CanTouch("SuperGiftEnter"));
    }

    [Fact]
    public void TheSuperOfferIsNotAmongTheSaleGifts()
    {
        Skip(25); // until the festival's pack is gone
        var entrance = Game.App.World.FindComponents<SaleGiftAllEntrance>(withInactive: true).Single();
        Assert.Equal((true, false), (IsAmongThem(PushGiftGlobal.GIFT_GOLD_01), IsAmongThem(PushGiftGlobal.GIFT_SUPER_01)));

        // Nothing has pushed the offer, so it is given an hour to run by hand and popped up before
        // the entrance is asked.
        bool IsAmongThem(int offer)
        {
            var offers = PushGiftManager.Instance;
            offers.ResetGiftPushData(offer);
            offers.GetGiftPushData(offer)!.ExpireTime = TimeManager.Now.AddHours(1);
            offers.PopSkyDropGiftDialog(offer);
            return entrance.IsShow();
        }
    }

    [Fact]
    public void ASkyDropOfferComesBackThreeDaysAfterItsEnd()
    {
        var offers = PushGiftManager.Instance;
        List<int> pushed = [];
        // The pushes fall on days 0, 0.2, 1.2, 3.5 and 3.7. On day 1.2 both offers have been used
        // and neither has rested for three days; by 3.5 the first has, and by 3.7 the second.
        foreach (var pause in new[] { 0, 0.2, 1, 2.3, 0.2 })
        {
            Skip(pause);
            pushed.Add(offers.IsPushSkyDropGift(GiftType.SkyDropGoldGift) ? offers.CurActiveSkyDropGiftId : 0);
            Ui.HideUI(GameState.SkyDropGiftDialog);
        }

        Assert.Equal([1001, 1002, 0, 1001, 1002], pushed);
    }

    /// <summary>Two packs cost 9.98 dollars.</summary>
    [Theory]
    [InlineData(1, 1002)]
    [InlineData(2, 0)]
    public void WhoHasPaidMuchIsOfferedOnlyTheLargerGift(int packs, int second)
    {
        // Only the purchase report is made, which raises the sum paid. One pack, 4.99, still
        // allows 1002 as the second offer; two packs, 9.98, leave just 1001, which comes back on
        // day 3.5.
        for (var pack = 0; pack < packs; pack++) PlayerPurchaseData.Instance.ReportPurchaseInfo(OfferUi.IdOf(PayProductEnum.Diamond_380));
        var offers = PushGiftManager.Instance;
        List<int> pushed = [];
        foreach (var pause in new[] { 0, 0.2, 3.3 })
        {
            Skip(pause);
            pushed.Add(offers.IsPushSkyDropGift(GiftType.SkyDropGoldGift) ? offers.CurActiveSkyDropGiftId : 0);
            Ui.HideUI(GameState.SkyDropGiftDialog);
        }

        Assert.Equal([1001, second, 1001], pushed);
    }

    [Theory]
    [InlineData(1, false, true)]
    [InlineData(2, false, false)]
    [InlineData(0, true, false)]
    public void TheSuperOfferIsForWhoHasHardlyPaidAndHasNoOtherOffer(int smallPacks, bool hasOther, bool isOffered)
    {
        var offers = PushGiftManager.Instance;
        // Clearing the four offers and finishing two levels meets the other conditions, so the
        // outcome depends on the packs paid for and on the offer set below.
        foreach (var offer in new[] { 1001, 1002, 2001, 2002 }) offers.ResetGiftPushData(offer);
        for (var level = 0; level < 2; level++) offers.AddSkyDropSuperGiftFinishModelCount();
        for (var i = 0; i < smallPacks; i++) PlayerPurchaseData.Instance.ReportPurchaseInfo(OfferUi.IdOf(PayProductEnum.Diamond_60));
        if (hasOther) offers.GetGiftPushData(2001)!.ExpireTime = TimeManager.Now.AddHours(1);

        // The sale is tried first and the dialog looked up second, as a tuple is evaluated from
        // left to right. A further try fails even where this one succeeded.
        Assert.Equal((isOffered, isOffered), (offers.TryStartSuperSale(), Ui.IsOpenPanel(GameState.SkyDropGiftDialog)));
        Assert.False(offers.TryStartSuperSale());
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void AnOfferShowsItsFullPriceOnlyWhenThatIsHigher(int timesThePrice, bool isShown)
    {
        var gift = GiftData.All.First(gift => gift.Id == PushGiftGlobal.GIFT_GOLD_01);
        // The price is changed before the push, because the dialog shows it on opening. At one
        // time the discount price nothing is crossed out; at two times both the old price and the
        // tip appear.
        ProductTable.Find(gift.ProductOrderId)!.Price = timesThePrice * ProductTable.Find(gift.DiscountProductOrderId)!.Price;
        PushGiftManager.Instance.IsPushSkyDropGift(GiftType.SkyDropGoldGift);
        var dialog = Panel<SkyDropGiftDialog>(GameState.SkyDropGiftDialog);
        Assert.Equal((isShown, isShown), (dialog.SourcePrice!.Owner.ActiveSelf, dialog.DiscountTip.ActiveSelf));
    }

    [Fact]
    public void ANewDeviceShowsNoOldOfferAndKeepsTheSuperOfferOnSale()
    {
        // The cloud save brings these, but not when each offer ended.
        foreach (var key in new[] { "PushGift_SkyDropSuperGiftIsShown", "PushGift_IsActiveSkyDropSuperGift" })
            UserDataManager.Instance.SetBoolean(key, true);
        var offers = PushGiftManager.Instance;
        offers.ResetDataFromServer();
        Assert.Equal((false, GiftType.SkyDropSuperGift), (offers.IsHaveActiveSkyDropGift(), offers.GetCurShowGiftType()));
        // Two finished levels would start the sale elsewhere, but here it has already been shown,
        // so it must not be pushed again.
        for (var level = 0; level < 2; level++) Assert.True(offers.AddSkyDropSuperGiftFinishModelCount());
        Assert.False(offers.IsPushSkySuperGift());
    }

    [Fact]
    public void AnotherAccountHasNoneOfTheOffersThatRun()
    {
        const int SaleGift = 4;
        var (offers, gifts, accounts) = (PushGiftManager.Instance, SaleGiftManager.Instance, KeepAccountSDKDataManagerNew.Instance!);
        Assert.True(offers.IsPushSkyDropGift(GiftType.SkyDropGoldGift));
        // A sale gift with an hour left runs beside the sky drop offer, so that both managers have
        // something to lose.
        gifts.SetSaleGiftExpireTime(SaleGift, expireMinute: 60);
        gifts.AddShownSaleGiftId(SaleGift);

        // A new id followed by a new init signs in another account. The managers may be read only
        // after its first update has come in.
        accounts.GameCenterIdTK = U2Utils.GetGuid();
        accounts.KeepAccountInit();
        Game.App.RunUntil(() => UserDataManager.Instance.FirstUpdate);
        Settle();
        Assert.Equal((false, 0), (offers.IsHaveActiveSkyDropGift(), offers.CurActiveSkyDropGiftId));
        Assert.Empty(gifts.GetAllActiveShownGiftIds());
    }

    [Fact]
    public void ABoughtSkyDropOfferEndsAtOnce()
    {
        var offers = PushGiftManager.Instance;
        Assert.True(offers.IsPushSkyDropGift(GiftType.SkyDropGoldGift));
        // No time is skipped, so the purchase alone must have ended the offer and closed its
        // dialog.
        Buy(PayProductEnum.CoinPackage1);
        Assert.Equal((false, 0), (offers.IsHaveActiveSkyDropGift(), offers.CurActiveSkyDropGiftId));
        Assert.False(Ui.IsOpenPanel(GameState.SkyDropGiftDialog));
    }
}
