/*
 * Reopens the result of one model with different daily allowances and reads which coin buttons can
 * be touched. Offer prepares a visit and turns the reward page into a short string that tests
 * compare. Other tests stop the local server so that a payment fails, then check that the coins
 * stay owed and the allowances untouched. The rest cover the purchase of no ads and a change of
 * language while the result is open.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>Which ways to more coins a result offers, and what becomes of them when a payment fails.</summary>
public sealed class ResultOfferTests : ResultScreenTest
{
    /// <summary>
    /// Offered lists the touchable buttons in this order, joined by spaces, so a page with two ways
    /// would not match a single name.
    /// </summary>
    private static readonly string[] ways = ["AdCoinBtn", "AdLotteryBtn", "VipLotteryBtn", "TicketBtn"];

    private static VipDataManager Card => VipDataManager.Instance;

    [Fact]
    public void MoreCoinsAreOfferedOnlyWhileVideosLotteriesOrTicketsAreLeftToday()
    {
        KitSettings.Channel = "cnArm";
        Finish();
        // With no turns, 0 videos lead nowhere and 1 video gives the video button; after 4 turns a
        // lottery is due, but it shows only if one is left today.
        var guest = new[] { Offer(videos: 0), Offer(videos: 1), Offer(lotteries: 0, turns: 4), Offer(lotteries: 1, turns: 4) };
        Assert.Equal(["", "AdCoinBtn", "AdCoinBtn", "AdLotteryBtn"], guest);

        // The card is bought between the two groups, so the same page now offers a ticket first
        // and falls back on a video.
        Card.BuyMonthCardSuccess();
        var member = new[] { Offer(tickets: 1, videos: 0), Offer(tickets: 0, videos: 0), Offer(tickets: 0, videos: 1) };
        Assert.Equal(["TicketBtn", "none", "AdCoinBtn"], member);
    }

    [Theory]
    [InlineData("TicketBtn")]
    [InlineData("VipLotteryBtn")]
    public void MoreCoinsWhosePaymentFailedCostNothingAndThePlainOnesComeWithTheNextStart(string button)
    {
        Card.BuyMonthCardSuccess();
        // Three offers make a lottery due, which the button of this case needs.
        if (button == "VipLotteryBtn") Player.AddAdRewardCoinCount(3);
        // The page is opened before Owed is read, as the tuple is evaluated from left to right.
        var (before, owed) = (OpenRewardPage(), Owed);
        var (allowances, page) = (Allowances(), App.World.FindComponent<RewardPage>()!);
        // The server stops only after the page is open, so that the click is the first payment to
        // fail.
        App.Get<LocalServer>().Stop();
        Hand.Click(button);
        Answer(yes: false);
        Answer(yes: true);

        // Nothing turns or flies for coins that don't come.
        Level.Wait(1);
        Assert.Equal((0, Texts.Number(owed)), (page.Reels.Drum.AnchoredPosition.X, page.CoinNum.Text));
        AwaitExit();
        Assert.Equal(allowances, Allowances());

        KillAndRestart();
        // After the restart the plain sum is paid, without the multiple that the button promised.
        Assert.Equal(before + owed, Coins);

        static (int, int) Allowances() => (Card.GetMonthCardTripleRewardLeftCount(), Player.GetLotteryGetCoinCount());
    }

    [Fact]
    public void APurchaseOfNoAdsIsAnnouncedUnlessItIsRestored()
    {
        OpenRewardPage();
        Assert.True(Hand.Sight.CanTouch("RemoveAdsBtn"));
        // True reports a restored purchase, which removes the button silently; false reports a new
        // one and opens the dialog.
        PayMgr.Instance.AdsRemoved.Raise(true);
        Assert.Equal((false, false), (Hand.Sight.CanTouch("RemoveAdsBtn"), IsOpen(GameState.CommonDialog)));
        PayMgr.Instance.AdsRemoved.Raise(false);
        Assert.True(IsOpen(GameState.CommonDialog));
    }

    [Fact]
    public void UnclaimedCoinsWaitForAStartAtWhichTheyCanBePaid()
    {
        Finish();
        var owed = Owed;
        Leave();
        App.Get<LocalServer>().Stop();
        LevelCoins.PayAllUnclaimed();
        Answer(yes: false);
        Answer(yes: true);
        App.Run(1);
        // The failed payment leaves the full sum unclaimed, and no toast speaks of coins.
        Assert.Equal((owed, false), (LevelCoins.GetUnclaimed(Model), IsOpen(GameState.ToastPrefab)));
    }

    [Fact]
    public void ALotteryVideoThatWasNeverPaidIsOfferedAgainAsALottery()
    {
        KitSettings.Channel = "cnArm";
        OpenRewardPage();
        // Marks this model as having a lottery video under way, so the lottery is offered even
        // with 0 left today.
        Store.SetInt(VideoRelief.CoinLotteryKey, (int)Model, KeyStore.Account);
        foreach (var left in new[] { 1, 0 })
        {
            Player.SaveAdLotteryGetCoin(0, left);
            Reopen();

            // The way past it comes later while there is something to win today.
            var hasWayOut = App.World.FindComponent<RewardPage>()!.NextLevel.LocalScale.X > 0.5f;
            Level.Wait(1);
            Assert.Equal((left == 0, "AdLotteryBtn"), (hasWayOut, Offered()));
        }
    }

    [Fact]
    public void TheDescriptionSpeaksALanguageThatIsChosenMeanwhile()
    {
        Finish();
        var page = App.World.FindComponent<DescriptionPage>()!;
        var before = (page.LevelName.Text, page.ModeDes.Text);
        LanguageManager.Instance.ChooseLanguage(LanguageType.French);
        var after = (page.LevelName.Text, page.ModeDes.Text);
        Assert.Equal((DescriptionPage.NameOf(Model), DescriptionPage.DescriptionOf(Model)), after);
        Assert.NotEqual(before, after);

        // On the next page it does not come back.
        Hand.Click("ContinueBtn");
        Level.Wait(1);
        LanguageManager.Instance.ChooseLanguage(LanguageType.English);
        // The change of language refreshes texts, and must not show a page that the player has
        // already left.
        Assert.False(page.Owner.ActiveSelf);
    }

    /// <summary>The ways to more coins on the reward page of another visit; empty when nothing leads there.</summary>
    /// <param name="turns">Offers since the last lottery, which is due after the third.</param>
    private string Offer(int videos = 10, int lotteries = 3, int turns = 0, int tickets = 0)
    {
        Leave(); // Which uses up a lottery that was offered.
        Player.SaveAdLotteryGetCoin(videos, lotteries);
        // The counter can only be added to here, so the difference to the wished value is passed;
        // a count of 3 and turns of 0 add -3.
        Player.AddAdRewardCoinCount(turns - Player.ShowAdRewardCoinCount);
        Card.ChangeMonthCardTripleRewardTicketCount(tickets - Card.GetMonthCardTripleRewardLeftCount());
        Reopen();
        // An empty string means that the result has no way on to a reward page; "none" below means
        // that the page opened without an offer.
        if (!Hand.Sight.CanTouch("ContinueBtn")) return "";
        Hand.Click("ContinueBtn");
        Level.Wait(2.2f);
        var page = App.World.FindComponent<RewardPage>()!;
        // Read before the last second passes, because the plain button appears later when a video
        // is offered.
        var (offersVideo, hasPlainButton) = (page.AdCoinBtn.Owner.ActiveSelf, page.RewardCoinBtn.LocalScale.X > 0.5f);
        Level.Wait(1);

        // The better offer is seen first.
        Assert.Equal((offersVideo, !offersVideo), (page.NormalPress.ActiveSelf, hasPlainButton));
        return Offered() is { Length: > 0 } offered ? offered : "none";
    }

    private string Offered() => string.Join(' ', ways.Where(Hand.Sight.CanTouch));
}
