/*
 * Checks how the coins of a finished level reach the player: plain, multiplied by a video, ticket,
 * month card or lottery, or late after a failure or a kill. Most tests note the balance with
 * OpenRewardPage, which finishes the level and stops before payment, then click a button, wait for
 * the exit and compare Coins. Owed is the level's open debt and has to be read before the claim.
 * Relief is a mark in the account's store for a video that has begun but not paid, and it must be
 * zero again once the coins have come.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Ads;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>The coins for a finished level.</summary>
public sealed class ResultRewardTests : ResultScreenTest
{
    /// <summary>
    /// Holds the number of the model whose video is still unpaid. A missing key reads as 0, which
    /// the tests take as no debt.
    /// </summary>
    private static int Relief => Store.GetInt(VideoRelief.CoinPuzzleKey, 0, KeyStore.Account);

    [Theory]
    [InlineData("RewardCoinBtn", 1, 10)]
    [InlineData("AdCoinBtn", 3, 9)]
    public void AFirstFinishPaysOnceAndLeavesTheLevel(string button, int factor, int videosLeft)
    {
        var before = OpenRewardPage();
        // Owed 20, for instance, gives 20 more from the plain button and 60 from the video button.
        // The video also lowers the day's count from 10 to 9.
        var expected = before + Owed * factor;
        Hand.Click(button);
        if (factor > 1) Hand.WatchVideo();
        AwaitExit();
        Assert.Equal((expected, videosLeft, 0), (Coins, Player.AdGetCoinCount, Relief));
    }

    [Fact]
    public void ATicketInPlaceOfTheVideoIsChargedWithTheCoins()
    {
        Own(GoodsType.AdTicket, 2);
        // Operands are evaluated from left to right, so Owed is read only after OpenRewardPage has
        // finished the level.
        var expected = OpenRewardPage() + Owed * 3;
        Hand.Click("AdCoinBtn");
        Level.Wait(0.4f);
        Hand.Click("AdPropsBtn");
        AwaitExit();
        Assert.Equal((expected, 1, false), (Coins, Player.GetGoods(GoodsType.AdTicket), IsOpen(GameState.AdPropsUsePanel)));
    }

    [Fact]
    public void AMonthCardBoughtOnTheRewardPageTriplesTheCoinsForOneOfItsTickets()
    {
        OpenRewardPage();
        var card = VipDataManager.Instance;
        card.BuyMonthCard(MonthCardEnterType.Result);
        ClickWhenShown("PaymentSheet/ConfirmBtn");
        Answer(yes: true);
        Level.Wait(3);
        // Both numbers are read after the purchase, so anything it changes is left out of the
        // comparison. The claim should then add three times the debt and use one ticket.
        var (coins, tickets) = (Coins + Owed * 3, card.GetMonthCardTripleRewardLeftCount() - 1);

        Hand.Click("MonthCard/TicketBtn");
        App.RunUntil(() => Coins == coins);
        Assert.Equal($"{tickets}", App.World.FindComponent<RewardPage>()!.MonthCard.LeftCount.Text);

        // The coins fly from the button.
        var flight = App.World.FindComponent<CoinFlight>()!;
        App.Frames();
        // The flight is measured right after the payment, while the coins should still be within
        // one unit of the button they start from.
        Assert.InRange((flight.GoldAni.Position - flight.Source!.Position).Length(), 0, 1);
        AwaitExit();
        Assert.Equal((coins, tickets), (Coins, card.GetMonthCardTripleRewardLeftCount()));
    }

    [Fact]
    public void TheButtonThatRemovesAdsGoesWithItsPurchase()
    {
        OpenRewardPage();
        // Each button becomes touchable only after the one before it was clicked, so the order of
        // the three names matters.
        foreach (var button in new[] { "RemoveAdsBtn", "CommonBuyPanel/BuyBtn", "PaymentSheet/ConfirmBtn" })
            ClickWhenShown(button);
        Answer(yes: true);
        Assert.Equal((false, true), (Hand.Sight.CanTouch("RemoveAdsBtn"), Hand.Sight.CanTouch("RewardCoinBtn")));
    }

    [Fact]
    public void AClaimOnTheDescriptionLeavesNoTimeForAVideoThatWouldNotPay()
    {
        Finish();
        var expected = Coins + Owed;
        Hand.Click("ClaimBtn");
        Level.Wait(0.5f);
        // Claiming on the description page settles for the plain coins, so the video button must
        // not be touchable during the half second before the exit.
        Assert.False(Hand.Sight.CanTouch("AdCoinBtn"));
        AwaitExit();
        Assert.Equal(expected, Coins);
    }

    [Fact]
    public void ADoubleTapThatClosesAJigsawClaimsNoCoins()
    {
        Finish();
        JigsawPuzzleManager.Instance.StartLevel((JigsawPuzzleEnumName)3, GameState.puzzleResultPanel, true, 30);
        App.RunUntil(() => IsOpen(GameState.JigsawPuzzlePanel));
        Hand.Click("JigsawPuzzlePanel/CloseBtn");
        // Right after the jigsaw closes, the claim button beneath must ignore touches, so the
        // second tap of a double tap does nothing. After 0.6 seconds it works again.
        Assert.False(Hand.Sight.CanTouch("ClaimBtn"));
        Level.Wait(0.6f);
        Assert.True(Hand.Sight.CanTouch("ClaimBtn"));
    }

    [Fact]
    public void AFailedVideoPaysNothingAndLeavesTheClaim()
    {
        var before = OpenRewardPage();
        Hand.Click("AdCoinBtn");
        Hand.WatchVideo(toItsEnd: false);
        Level.Wait(2);
        // A video left before its end must also leave no mark, or the next start would treat it as
        // an unpaid one.
        Assert.Equal((before, 0), (Coins, Relief));
        Assert.True(Hand.Sight.CanTouch("RewardCoinBtn"));
    }

    [Fact]
    public void EveryFourthResultIsALotteryWhichPaysTheMiddleWindowAndNothingElseWhileItTurns()
    {
        // Three results are counted beforehand, so the one opened next is the fourth and shows the
        // lottery.
        Player.AddAdRewardCoinCount(3);
        var (before, owed) = (OpenRewardPage(), Owed);
        Hand.Click("AdLotteryBtn");
        Hand.WatchVideo();
        // The coins are booked while the reels still turn. From here neither the next level button
        // nor the back key may lead away.
        App.RunUntil(() => Coins > before);
        Assert.False(Hand.Sight.CanTouch("NextLevel"));
        Hand.Key(Key.Back);

        // Nothing tells what was won before the reels stand.
        var (reels, shown) = (App.World.FindComponent<LotteryReels>()!, App.World.FindComponent<RewardPage>()!.CoinNum);
        Level.Wait(1.5f);
        // After 1.5 seconds the page must still show the plain sum, although the balance has
        // already grown. One second later it shows the whole win, together with the glow.
        Assert.Equal((Texts.Number(owed), false), (shown.Text, reels.WinGlow.ActiveSelf));
        Level.Wait(1);
        Assert.Equal((Texts.Number(Coins - before), true), (shown.Text, reels.WinGlow.ActiveSelf));
        // The last text but one below the drum is the window in the middle, where the won factor
        // comes to rest.
        var window = reels.Drum.Owner.GetAllBelow<Text>()[^2];

        AwaitExit();
        // If 20 coins were owed and 140 came, the window must read ×7. The debt was stored before
        // the payment for this division.
        Assert.Equal($"×{(Coins - before) / (float)owed}", window.Text);
        Assert.Equal((2, 0), (Player.GetLotteryGetCoinCount(), Player.ShowAdRewardCoinCount));

        // The next lottery begins without the last one's glow.
        reels.Rest();
        Assert.False(reels.WinGlow.ActiveSelf);
    }

    [Fact]
    public void TheWonFactorStandsBetweenTwoOthers()
    {
        for (var factor = 5; factor <= 10; factor++)
        {
            var windows = LotteryReels.WindowsFor(factor);
            Assert.Equal(factor, windows[1]);
            Assert.Equal(3, windows.Distinct().Count());
            // The neighbours must stay in the range too, so at the ends they can't simply be one
            // less and one more: 5 would get a 4 beside it and 10 an 11.
            Assert.All(windows, shown => Assert.InRange(shown, 5, 10));
        }
    }

    [Fact]
    public void MembersPlayTheLotteryWithoutAVideo()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Player.AddAdRewardCoinCount(3);
        var before = OpenRewardPage();
        Hand.Click("VipLotteryBtn");
        AwaitExit();
        Assert.InRange(Coins - before, Owed * 5 + 1, int.MaxValue);
    }

    [Fact]
    public void AVideoThatWasNeverPaidIsOfferedAgainOnce()
    {
        var (before, owed) = (OpenRewardPage(), Owed);
        // The mark is written by hand, as if a video had begun and never paid. Reopening the level
        // makes the result meet it.
        Store.SetInt(VideoRelief.CoinPuzzleKey, (int)Model, KeyStore.Account);
        Reopen();
        Level.Wait(3);
        Hand.Click("RewardCoinBtn");
        AwaitExit();
        Assert.Equal((before + owed, 0), (Coins, Relief));
    }

    [Theory]
    [InlineData(false, 9)]
    [InlineData(true, 10)]
    public void AVideoThatAnEarlierDayLeftUnpaidTakesNoneOfTodays(bool isOfEarlierDay, int videosLeft)
    {
        OpenRewardPage();
        Store.SetInt(VideoRelief.CoinPuzzleKey, (int)Model, KeyStore.Account);
        // A mark from today costs one of the 10 videos, so 9 are left. With the day flagged as
        // crossed, the repeated video is free and all 10 remain.
        Player.IsCrossDayForAdCoin = isOfEarlierDay;
        Reopen();
        Level.Wait(3);
        Hand.Click("AdCoinBtn");
        Hand.WatchVideo();
        AwaitExit();
        Assert.Equal(videosLeft, Player.AdGetCoinCount);
    }

    [Fact]
    public void AKillDuringTheVideoLeavesThePlainCoinsToTheNextStart()
    {
        var expected = OpenRewardPage() + Owed;
        Hand.Click("AdCoinBtn");
        Hand.ChooseVideo();
        // The mark must be in the store as soon as the video is chosen, because a kill leaves no
        // later moment to write it. The restart then pays the single sum, not the triple, and
        // clears the mark.
        Assert.Equal((int)Model, Relief);
        KillAndRestart();
        Assert.Equal((expected, 0), (Coins, Relief));
    }

    [Fact]
    public void CoinsWhosePaymentFailedComeWithTheNextStart()
    {
        var expected = OpenRewardPage() + Owed;
        // With the local server stopped the claim can't be paid, and the player has to get past
        // two dialogs to leave. The debt must outlast the restart and be paid just once.
        App.Get<LocalServer>().Stop();
        Hand.Click("RewardCoinBtn");
        Answer(yes: false);
        Answer(yes: true);
        AwaitExit();
        KillAndRestart();
        Assert.Equal(expected, Coins);
    }

    [Fact]
    public void CoinsThatWereNeverClaimedAreOfferedAgainOnce()
    {
        Finish();
        var (before, owed) = (Coins, Owed);
        Reopen();
        // Leaving without a claim must keep the debt at the same amount. Only after the claim does
        // the last Reopen find nothing owed.
        Assert.Equal(owed, Owed);

        Hand.Click("ContinueBtn");
        Level.Wait(3);
        Hand.Click("RewardCoinBtn");
        AwaitExit();
        Reopen();
        Assert.Equal((before + owed, 0), (Coins, Owed));
    }

    [Fact]
    public void AFullPurseStillFindsTheWayOut()
    {
        OpenRewardPage();
        Player.SetGoods(GoodsType.Coin, 999_999_999, 0, false);
        Hand.Click("RewardCoinBtn");
        // AwaitExit carries the check here: it fails if the level is still running. The amount of
        // coins is deliberately not compared.
        AwaitExit();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALinkOutOfTheLevelPaysTheOwedCoinsFirst(bool hasUnpaidVideo)
    {
        Finish();
        var expected = Coins + Owed;
        if (hasUnpaidVideo)
        {
            Store.SetInt(VideoRelief.CoinPuzzleKey, (int)Model, KeyStore.Account);
            Reopen();
        }

        // Leaves without any of the page's buttons. Both rows expect the single debt, so an unpaid
        // video neither adds to it nor holds it back.
        App.World.FindComponent<PuzzleResultPanel>()!.PayAndExit(false);
        AwaitExit();
        Assert.Equal(expected, Coins);
    }
}
