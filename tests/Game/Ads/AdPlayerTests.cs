/*
 * Plays a whole game as a player brought by an ad campaign and checks who counts as a viewer of
 * ads, when the gift of coins and the offers to remove ads appear, what they pay and how they end.
 * Tests set the counts and types that the offers depend on through the managers, then either call
 * a Try method, which tells whether the offer came, or walk through the panels with the hand. The
 * clock is moved with TimeManager.Skip, and the app has to run before panels react. A restart in
 * the middle shows what was really saved.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Kits;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Ads;

/// <summary>A player who came by an ad campaign, on a channel with interstitials.</summary>
public sealed class AdPlayerTests : IDisposable
{
    /// <summary>
    /// The campaign is set by a callback that runs before the game starts, so the player already
    /// has the type IAA when a test begins.
    /// </summary>
    private readonly TestGame game = new(PlayerStage.FirstCity, _ => AdCampaign.Begin());

    private static AdUserManager Users => AdUserManager.Instance;

    private static AdsMgr Ads => AdsMgr.Instance;

    private static UIManager Ui => UIManager.Instance;

    private static int Coins => PlayerDataManager.Instance.GetGoods(GoodsType.Coin);

    public void Dispose() => game.Dispose();

    [Fact]
    public void EverySixthInterstitialBringsTheOfferToRemoveThemOnce()
    {
        // The call adds to the count: 5 is one too few, and 1 more makes the sixth ad. Once the
        // offer has come, asking again brings nothing.
        PlayerDataManager.Instance.SetInterstitialAdCount(5);
        Assert.False(PlayerDataManager.Instance.TryOfferNoAds());
        PlayerDataManager.Instance.SetInterstitialAdCount(1);
        Assert.True(PlayerDataManager.Instance.TryOfferNoAds());
        Assert.False(PlayerDataManager.Instance.TryOfferNoAds());

        PlayerDataManager.Instance.SetInterstitialAdCount(6);
        // With the shield against interstitials set, six more ads bring no offer.
        PlayerDataManager.Instance.SetShieldInterstitial(1);
        Assert.False(PlayerDataManager.Instance.TryOfferNoAds());
    }

    [Fact]
    public void AttributionNeverBringsAPlayerBackToAds()
    {
        Assert.Equal(AdUserType.IAA, Users.GetAdUserType());
        (string Campaigns, AdUserType Type)[] steps = [("fb|", AdUserType.IAA), ("fb|gg", AdUserType.NotIAA), ("ads", AdUserType.NotIAA)];
        foreach (var (campaigns, type) in steps)
        {
            // An empty second part changes nothing, and "fb|gg" ends the type IAA. The last step
            // shows that the way back is closed, even for a campaign of ads.
            Users.CheckConversionData(campaigns);
            Assert.Equal(type, Users.GetAdUserType());
        }

        // Stored data that cannot be parsed must leave the type as it is and be reported as an
        // event.
        UserDataManager.Instance.SetString("conversionDataKey", "{broken", KeyStore.Device);
        Users.CheckConversionData("ads");
        Assert.Equal(AdUserType.NotIAA, Users.GetAdUserType());
        Assert.Contains("event       event_aduser type=-1 number=40002", KitsTest.EventsOf(game.App));
    }

    [Fact]
    public void ACoinGiftThatIsNotAnsweredClosesItsOffer()
    {
        // Two new models today are what the gift asks for.
        PlayerDataManager.Instance.AddDailyFinishNewLevelCount(2);
        Assert.True(PlayerDataManager.Instance.TryOfferCoinsForAd());
        // The answer is raised by hand as a failure without goods, and the panel has to cope with
        // the null.
        StoreManager.Instance.AdGoodsAnswered.Raise(RemoteCallBackState.FAILED, null);
        game.App.Run(1);
        Assert.False(Ui.IsOpenPanel(GameState.AdRewardReceivePanel));
    }

    /// <param name="built">How many models the player has built in all, and how many new ones today.</param>
    /// <param name="shown">How often the gift was offered today.</param>
    [Theory]
    [InlineData(5, 2, 2, true)]
    [InlineData(4, 2, 0, false)]
    [InlineData(5, 1, 0, false)]
    [InlineData(5, 2, 3, false)]
    public void TheCoinGiftIsForPlayersWhoBuildAndComesThreeTimesADay(int built, int today, int shown, bool isOffered)
    {
        var player = PlayerDataManager.Instance;
        player.SetLevelCompleteCount(built);
        // The call adds, so today's count is taken off first; the result is exactly the wanted
        // number, whatever the stage began with.
        player.AddDailyFinishNewLevelCount(today - player.GetDailyFinishNewLevelCount());
        player.AddDailyPopAdPanelCount(shown);
        // The answer and the panel must agree. The first row meets all limits: 5 built, 2 today
        // and fewer than 3 offers. Each other row misses just one of them.
        Assert.Equal((isOffered, isOffered), (player.TryOfferCoinsForAd(), Ui.IsOpenPanel(GameState.AdRewardReceivePanel)));
    }

    [Fact]
    public void TheCoinGiftPaysForAFilmUpToItsDailyLimit()
    {
        var before = Coins;
        var player = PlayerDataManager.Instance;
        player.AddDailyFinishNewLevelCount(2);
        // Nine offers are far over the limit of three, so the gift is refused although enough was
        // built today.
        player.AddDailyPopAdPanelCount(9);
        Assert.False(player.TryOfferCoinsForAd());

        // Takes the nine off again, which leaves the count at 0 for the real offer below.
        player.AddDailyPopAdPanelCount(-9);
        var levels = player.GetLevelCompleteCount();
        player.SetLevelCompleteCount(0);
        Assert.False(player.TryOfferCoinsForAd());
        // The true number is put back, as the city list and the gift depend on it.
        player.SetLevelCompleteCount(levels);
        OpenCityListUntil(GameState.AdRewardReceivePanel);
        game.Hand.Click("watchAdButton");
        game.Hand.WatchVideo();
        game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.AdRewardReceivePanel));
        Assert.Equal(1, player.GetDailyPopAdPanelCount());
        // After a restart the coins come from what was saved, not from what the panel showed.
        game.Restart();
        Assert.Equal(before + 300, Coins);

        for (var i = 0; i < 3; i++)
        {
            // Asks for the reward directly, without panel or film, so that only the daily limit
            // can hold it back.
            StoreManager.Instance.RequestStoreAdRewardGoodsData((int)IaaConfigType.AdPop);
            game.App.RunUntilIdle();
        }

        // One film and two of the three requests pay 300 each, which makes 900. The last request
        // is over the limit of three.
        Assert.Equal(before + 900, Coins);
    }

    [Fact]
    public void TheLimitedOfferEndsInterstitialsAlsoAfterARestart()
    {
        game.Restart();
        game.App.Run(2);
        // Three interstitials in a day are what brings the limited offer.
        for (var i = 0; i < 3; i++)
        {
            Assert.True(Ads.ShowInterstitialAdWithResult(InterstitialScene.PuzzleEnd));
            game.App.Run(3);
        }

        OpenCityListUntil(GameState.LimitedRemoveAdPanel);
        Assert.NotEqual("", Ui.GetObjByGameState(GameState.LimitedRemoveAdPanel)!.Get<LimitedRemoveAdPanel>()!.PriceText.Text);

        game.Hand.Click("buyBtn");
        game.App.Run(1);
        // The purchase passes two dialogs: the store's own confirmation and then the payment
        // sheet.
        game.Hand.Click("ConfirmBuyProduct(Clone)/BuyBtn");
        game.App.Run(1);
        game.Hand.Click("PaymentSheet/ConfirmBtn");
        game.App.RunUntil(() => Ui.IsOpenPanel(GameState.NetLoadingPanel));
        // While the order is still being settled, the panel already offers to ask again.
        Assert.True(Ui.GetObjByGameState(GameState.LimitedRemoveAdPanel)!.Get<LimitedRemoveAdPanel>()!.RetryBtn.IsActive);
        game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.LimitedRemoveAdPanel));
        // The ad-free time and the new type must come from saved data to hold after this.
        game.Restart();

        Assert.False(Ads.ShowInterstitialAdWithResult(InterstitialScene.PuzzleEnd));
        Assert.Equal(AdUserType.IAP, Users.GetAdUserType());
    }

    [Fact]
    public void TheAdsOfYesterdayBringNoOfferToRemoveThem()
    {
        var store = StoreManager.Instance;
        store.AddDailyWatchInterAdCount(2);
        Assert.False(store.TryShowPopUp());
        TimeManager.Skip(TimeSpan.FromDays(1));
        // If yesterday's ads still counted, this would make 4 and bring the offer; alone, 2 are
        // one too few.
        store.AddDailyWatchInterAdCount(2);
        Assert.False(store.TryShowPopUp());
        store.AddDailyWatchInterAdCount(1);
        Assert.True(store.TryShowPopUp());
    }

    [Fact]
    public void OnlyWhoSeesAdsIsOfferedToBeRidOfThem()
    {
        var store = StoreManager.Instance;
        // Far more ads than needed, so that in each case below only the type, the purchase or the
        // channel can be the reason for a refusal.
        store.AddDailyWatchInterAdCount(9);
        foreach (var type in new[] { AdUserType.Normal, AdUserType.IAP, AdUserType.NotIAA }) Assert.False(IsOffered(type));
        PlayerDataManager.Instance.SetBuyRemoveAdNum(1);
        Assert.False(IsOffered(AdUserType.IAA));
        PlayerDataManager.Instance.SetBuyRemoveAdNum(0);
        KitSettings.Channel = "hwglobal";
        Assert.False(IsOffered(AdUserType.IAA));
        KitSettings.Channel = "cnArm";
        // With everything put back the offer comes, which proves that the refusals did not use up
        // the count.
        Assert.True(IsOffered(AdUserType.IAA));

        bool IsOffered(AdUserType type)
        {
            Users.SetAdUserType(type);
            return store.TryShowPopUp();
        }
    }

    [Fact]
    public void TheOfferToRemoveAdsForGoodComesAgainOnlyAfterMoreAds()
    {
        var store = StoreManager.Instance;
        // These two entries are closed so that their offers cannot come first; what is left is the
        // offer to remove ads for good.
        Users.UpdateDataFromServer(
        [
            new() { id = (int)IaaConfigType.EffectiveTimeAdPop, isOpen = 0 }, new() { id = (int)IaaConfigType.RemoveAd, isOpen = 0 },
        ]);
        store.AddIaaTotalWatchInterAdCount(5);
        Assert.False(store.TryShowPopUp());
        store.AddIaaTotalWatchInterAdCount(1);
        Assert.True(store.TryShowPopUp());
        Assert.True(Ui.IsOpenPanel(GameState.CommonBuyPanel));
        // The sixth ad brought the offer. Five more make 11 in all and are not enough, so the
        // offer does not return with every ad after the sixth.
        store.AddIaaTotalWatchInterAdCount(5);
        Assert.False(store.TryShowPopUp());
    }

    [Fact]
    public void TheLimitedOfferClosesWhenItsHoursAreOver()
    {
        StoreManager.Instance.AddDailyWatchInterAdCount(6);
        game.Open(GameState.LimitedRemoveAdPanel);
        game.App.Run(0.5f);
        // Opening the offer sets the day's count of ads from 6 back to 0.
        Assert.Equal((true, 0), (Ui.IsOpenPanel(GameState.LimitedRemoveAdPanel), StoreManager.Instance.GetDailyWatchInterAdCount()));

        TimeManager.Skip(TimeSpan.FromHours(2));
        // The wait is the check itself: it ends when the panel has closed without a press.
        game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.LimitedRemoveAdPanel));
    }

    [Fact]
    public void TheLimitedOfferEndsWithTheDay()
    {
        // Moves the clock to half an hour before midnight, whatever time the test began at.
        TimeManager.Skip(TimeManager.Now.Date.AddDays(1).AddMinutes(-30) - TimeManager.Now);
        game.Open(GameState.LimitedRemoveAdPanel);
        game.App.Run(0.5f);
        // The time left is in milliseconds and is cut short by midnight. Half a second has passed
        // since the panel opened, so it lies just below 30 minutes.
        Assert.InRange(StoreManager.Instance.GetLeftTimeByDateTime(), 29 * 60_000, 30 * 60_000);
        TimeManager.Skip(TimeSpan.FromMinutes(30));
        game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.LimitedRemoveAdPanel));
    }

    [Fact]
    public void APlayerWithoutAdsIsToldSoInsteadOfPayingAgain()
    {
        game.Open(GameState.LimitedRemoveAdPanel);
        game.App.Run(0.5f);
        // Set while the offer is already open, so the check has to happen on the press and not
        // only when the panel opens.
        PlayerDataManager.Instance.SetBuyRemoveAdNum(1);
        game.Hand.Click("buyBtn");
        game.App.Run(0.5f);
        var dialog = Ui.GetObjByGameState(GameState.CommonDialog)!.GetAllBelow<Text>();
        Assert.Contains(Texts.Get(TextId.AdsAlreadyRemoved), dialog.Select(text => text.Text));
    }

    [Fact]
    public void ABuyerWhoseAdFreeTimeIsUnknownCanAskForItAgain()
    {
        Users.SetAdUserType(AdUserType.IAP);
        // The type alone is not enough: a purchase of the limited offer must be on record, and ads
        // must not have been removed for good.
        Assert.False(StoreManager.Instance.IsShowLimitedRemoveAdEntrance());
        PlayerPurchaseData.Instance.ReportPurchaseInfo(ProductOrderID.RemoveadsLimit);
        Assert.True(StoreManager.Instance.IsShowLimitedRemoveAdEntrance());
        PlayerDataManager.Instance.SetBuyRemoveAdNum(1);
        Assert.False(StoreManager.Instance.IsShowLimitedRemoveAdEntrance());
        PlayerDataManager.Instance.SetBuyRemoveAdNum(0);
        game.Open(GameState.LimitedRemoveAdPanel);
        game.App.Run(0.5f);
        var offer = Ui.GetObjByGameState(GameState.LimitedRemoveAdPanel)!.Get<LimitedRemoveAdPanel>()!;
        // Only the button to ask again is shown; there is nothing to buy and no time to count
        // down.
        Assert.Equal((true, false, false), (offer.RetryBtn.ActiveSelf, offer.BuyBtn.ActiveSelf, offer.TimeChip.ActiveSelf));
        // Requests are refused only inside this block. After it the line works again, so the
        // second press on the same button succeeds.
        using (new BadLine(game.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal })
        {
            game.Hand.Click("retryBtn");
            game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CommonDialog));
        }

        game.Hand.Click("CommonDialog/YesBtnObj");
        game.App.Run(0.5f);
        // A refusal must leave the panel open, or the player could not try again.
        Assert.True(Ui.IsOpenPanel(GameState.LimitedRemoveAdPanel));
        game.Hand.Click("retryBtn");
        game.App.RunUntil(() => !Ui.IsOpenPanel(GameState.LimitedRemoveAdPanel));
    }

    [Fact]
    public void TheStoreAsksAgainForItsBannerWhenTheGameIsPaused()
    {
        // Chooses an implementation that can show banners.
        new AdsDebugOptions().Kit = AdsDebugOptions.Implementation.Overseas;
        PlayerDataManager.Instance.SetLevelCompleteCount(5);
        game.Open(GameState.StorePanel);
        Assert.False(HasBanner());

        // The store is open all the while. Five levels are one too few for a banner, and the sixth
        // has an effect only when the store asks again, after the pause.
        PlayerDataManager.Instance.SetLevelCompleteCount(6);
        game.App.SetPaused(true);
        game.App.SetPaused(false);
        Assert.True(HasBanner());

        Ui.HideUI(GameState.StorePanel);
        Assert.False(HasBanner());

        bool HasBanner()
        {
            // Banners come and go with some delay, so time passes before each look.
            game.App.Run(0.5f);
            return game.App.World.FindComponent<HouseBanner>() != null;
        }
    }

    [Fact]
    public void TheCharacterPromotionOpensByItselfOnTheCityList()
    {
        Progression.FinishLevels(10);

        OpenCityListUntil(GameState.CharacterPromotionBuyPanel);
    }

    /// <summary>
    /// Walks from the main page back to the city list, where pop-ups greet the player, and checks
    /// that the wanted one is open. Whatever the offer needs, such as counts or levels, must be set
    /// before the call.
    /// </summary>
    private void OpenCityListUntil(GameState popUp)
    {
        // Other offers come first in the order, and only one pop-up greets the player, on the way home from a level.
        HomeVisit.Begin();
        // Takes every other pop-up out of the game's own list for this panel, so the wanted one
        // cannot be held back by one before it.
        PopupWindowManager.Instance.Orders[GameState.MainUI].RemoveAll(state => state != popUp);
        foreach (var button in new[] { "mainPageBtn", "firstWorldBtn" })
        {
            // A button can be covered while panels change, so each press waits until it can be
            // touched.
            game.App.RunUntil(() => game.Hand.Sight.CanTouch(button), seconds: 60);
            game.Hand.Click(button);
            game.App.Run(1);
        }

        game.App.RunUntilIdle();
        game.App.Run(1);
        Assert.Contains(popUp, Ui.OpenStates);
    }
}
