/*
 * Plays the month card through the running game: purchase, daily reward, term, reminder and
 * renewal. Steps go through the screens by button name or straight to the managers, and results
 * are read from owned goods, VipDataManager and the open dialog. Time passes by Skip or by Restart
 * with a shifted clock. Claim posts to the server directly and returns the bare code, while
 * ClaimMonthCard runs the game's own flow.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

public sealed class MonthCardTests : StoreTest
{
    private static VipDataManager Card => VipDataManager.Instance;

    [Fact]
    public void TheCardIsBoughtInItsOfferAndPaysOnceADay()
    {
        var (diamonds, tips) = (Owned(GoodsType.Diamond), Owned(GoodsType.Tip));
        Game.Open(GameState.VipTipsInfo);
        Settle();
        foreach (var button in new[] { "YesBtn", "MorePrivilegesBtn", "BuyBtn", Yes, "PaymentSheet/ConfirmBtn" })
            Click(button);
        Click(Yes);
        Assert.Equal((true, 20), (Card.IsVip(), Card.GetMonthCardTripleRewardLeftCount()));

        Click("GetRewardBtn");
        // One claim gives 8 diamonds and 2 tips and uses up the day; the next is due after Skip(1)
        // and brings the totals to 16 and 4.
        Assert.Equal((diamonds + 8, tips + 2, false), (Owned(GoodsType.Diamond), Owned(GoodsType.Tip), Card.MonthCardRewardIsCanGet()));

        Skip(1);
        VipDailyReward.ClaimMonthCard();
        Settle();
        Assert.Equal((diamonds + 16, tips + 4), (Owned(GoodsType.Diamond), Owned(GoodsType.Tip)));
    }

    [Fact]
    public void TheOfferTurnsToTheOtherPerksAndBack()
    {
        Game.Open(GameState.VipBannerPopPanel);
        Settle();
        var offer = Panel<VipBannerPopPanel>(GameState.VipBannerPopPanel);
        foreach (var (button, isFirst) in new[] { ("MorePrivilegesBtn", false), ("FirstPerksBtn", true) })
        {
            Click(button);
            Assert.Equal([isFirst, isFirst, !isFirst, !isFirst],
                new[] { offer.FirstPerks, offer.MorePrivilegesBtn, offer.MorePerks, offer.FirstPerksBtn }.Select(each => each.ActiveSelf));
        }
    }

    [Fact]
    public void TheRewardNeedsARunningCardAndNoTimeZoneGivesASecondOne()
    {
        Assert.Equal(NetWorkErrorCode.BUSINESS_ERROR, Claim("GMT+0"));
        Buy(PayProductEnum.MonthCard_Id);
        // ToList sends the claims one after another in this order. The first zone gets 0 and takes
        // the day's reward; the other two get 22, though GMT+14 is 28 hours ahead of GMT-14 and so
        // has a later date.
        Assert.Equal([0, 22, 22], new[] { "GMT-14", "GMT+0", "GMT+14" }.Select(Claim).ToList());
        Skip(30);
        Assert.Equal((false, NetWorkErrorCode.BUSINESS_ERROR), (Card.IsVip(), Claim("GMT-14")));
    }

    /// <param name="error">The days by which the clock is wrong at the purchase.</param>
    /// <param name="later">Those by which it is wrong at a later login.</param>
    [Theory]
    [InlineData(60, 0)]
    [InlineData(0, -40)]
    [InlineData(0, 60)]
    public void AWrongClockCostsTheCardNoDayAndAddsNone(int error, int later)
    {
        // The four shifts add up to zero, so the end is checked on the true day. With 60 and 0 the
        // card is bought sixty days ahead, yet must end thirty days from the true today.
        Restart(error);
        Buy(PayProductEnum.MonthCard_Id);
        Restart(-error);
        Restart(later);
        Restart(-later);
        Assert.Equal((true, TimeManager.Now.Date.AddDays(30)), (Card.IsVip(), Card.MonthCardEndTimeStamp));

        // The card is over after 31 days. The further 30 make 61, past the sixty days by which a
        // clock was ahead, and must not bring it back.
        Restart(31);
        Assert.False(Card.IsVip());
        Restart(30);
        Assert.Equal((false, NetWorkErrorCode.BUSINESS_ERROR), (Card.IsVip(), Claim("GMT+0")));
    }

    [Fact]
    public void TheDetailsTellTheTermOfARunningCard()
    {
        var price = Pay.GetPrice(PayProductEnum.MonthCard_Id);
        Assert.Equal((false, price), Read(detail => (detail.Term.ActiveSelf, detail.DiscardPriceTxt.Text)));
        Buy(PayProductEnum.MonthCard_Id);
        // The card ends at the midnight thirty days after today, so its last full day is 29 days
        // away and both texts count to that one.
        Assert.Equal(
            (true, "Days left: 29", $"{Texts.Date(TimeManager.Now.AddDays(29))} is the last day"),
            Read(detail => (detail.Term.ActiveSelf, detail.LeftDaysTxt.Text, detail.DealTimeTxt.Text)));

        T Read<T>(Func<MonthCardDetailPanel, T> read)
        {
            Game.Open(GameState.MonthCardDetailPanel);
            Settle();
            var seen = read(Panel<MonthCardDetailPanel>(GameState.MonthCardDetailPanel));
            Ui.HideUI(GameState.MonthCardDetailPanel);
            return seen;
        }
    }

    [Fact]
    public void TheTripleRewardsAreRenewedEachDayAndEndWithTheCard()
    {
        Buy(PayProductEnum.MonthCard_Id);
        // Three used of 20 leave 17; the next day has 20 again, with nothing carried over, and
        // after 31 days the ended card gives 0.
        Card.ChangeMonthCardTripleRewardTicketCount(-3);
        Assert.Equal(17, Card.GetMonthCardTripleRewardLeftCount());
        Skip(1);
        Assert.Equal(20, Card.GetMonthCardTripleRewardLeftCount());
        Skip(30);
        Assert.Equal(0, Card.GetMonthCardTripleRewardLeftCount());
    }

    [Fact]
    public void ARewardThatWasRefusedCanBeAskedForAgain()
    {
        Buy(PayProductEnum.MonthCard_Id);
        var diamonds = Owned(GoodsType.Diamond);
        using var line = new BadLine(Game.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal };
        VipDailyReward.ClaimMonthCard();
        Settle();
        Assert.Equal((Texts.Get(TextId.RequestFailed), diamonds), (DialogText, Owned(GoodsType.Diamond)));
        // The fault has to be cleared before the click, because Yes sends the claim again and
        // would meet the same refusal.
        line.Fault = LineFault.None;
        Click(Yes);
        Assert.Equal((diamonds + 8, false), (Owned(GoodsType.Diamond), Card.MonthCardRewardIsCanGet()));
    }

    [Fact]
    public void TheReminderComesOnceADayAndRenewsTheCard()
    {
        Buy(PayProductEnum.MonthCard_Id);
        var end = Card.MonthCardEndTimeStamp;
        Assert.Equal((TimeManager.Now.Date.AddDays(30), false), (end, Card.TryShowReminder()));

        Skip(27);
        // Three days remain. The tuple calls TryShowReminder twice, from left to right: the first
        // call shows the reminder, the second finds the day's one used up.
        Assert.Equal((true, false), (Card.TryShowReminder(), Card.TryShowReminder()));
        Settle();
        Click("m_buyMonthCardBtn");
        Click("PaymentSheet/ConfirmBtn");
        Click(Yes);
        // The renewal adds its 30 days to the old end, not to the day of purchase: bought on day
        // 27, it runs to day 60.
        Assert.Equal(end.AddDays(30), Card.MonthCardEndTimeStamp);
        Game.Open(GameState.MonthCardDetailPanel);
        Settle();
    }

    [Fact]
    public void TheSubscriptionsEndOnlyMovesForward()
    {
        var subscription = SubscriptionDataManager.Instance;
        subscription.RecoverSuccess("""{"result":[{"expires":"1000000000000"}]}""");
        subscription.BuySuccess("no JSON");
        Assert.Equal(DateTime.MinValue, subscription.SubscriptCardEndTimeStamp);

        // The unreadable end is passed over and the number after it counts, despite the status
        // 400. It lies in 2100; the next answer names 2096 and must not pull the end back.
        subscription.OnNonConsumable("""{"status":400,"result":[{"expires":"x"},{"expires":4102488000000}]}""");
        subscription.BuySuccess("""{"expires":"4000000000000"}""");
        Assert.Equal((2100, false), (subscription.SubscriptCardEndTimeStamp.Year, Card.IsVip()));
    }

    private void Restart(int days)
    {
        Game.Restart(TimeSpan.FromDays(days));
        Settle();
    }

    /// <summary>
    /// Runs the game until the reply is there. The code starts as null because 0 is itself an
    /// answer.
    /// </summary>
    private int Claim(string zone)
    {
        int? code = null;
        CurrencyVerifyWebRequestManager.Post(
            HttpUrlConfig.CurrencyVerificationUrl + HttpUrlConfig.VipMonetarySyncUrl,
            new SendVipUserDiamondData { timezone = zone },
            U2Utils.GetGuid(),
            reply => code = reply.Code);
        Game.App.RunUntil(() => code is not null);
        return code!.Value;
    }
}
