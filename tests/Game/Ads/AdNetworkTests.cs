/*
 * Tests the ad layer on a small stage where house ads take the place of real networks: retries,
 * revenue sums, the strategy for interstitials, banners, native ads, waterfalls and late rewards.
 * The stage is built first and AdsMgr is set up on it; then a test chooses an implementation
 * through options.Kit, which starts the loading. Outcome and revenue are therefore assigned before
 * Kit, and a tuple assignment keeps that order from left to right. Time passes only while a test
 * runs the app, so delays can be checked to the second. Tests of single parts, such as AdSlot or
 * AdWaterfall, pass in a callback and record what it hears.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Ads;

public sealed class AdNetworkTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor's body, so the app is there when AdsMgr is set
    /// up.
    /// </summary>
    private readonly PanelStage stage = new();
    private readonly AdsDebugOptions options = new();

    public AdNetworkTests() => AdsMgr.Instance.Init();

    /// <summary>
    /// xUnit calls this after each test, also after a failed one, so no stage outlives its test.
    /// </summary>
    public void Dispose() => stage.Dispose();

    [Fact]
    public void FailedLoadsAreRetriedAfterGrowingDelays()
    {
        var failures = new List<float>();
        MaxManager.Instance.Reported.Add(ad =>
        {
            if (ad is { Format: AdsStyles.Interstitial, Step: AdStep.FailedToLoad }) failures.Add(stage.App.Clock.GameTime);
        });
        (options.Outcome, options.Kit) = (AdOutcome.NoFill, AdsDebugOptions.Implementation.Overseas);
        // Long enough for seven waits: 2 + 4 + 8 + 16 + 32 + 64 + 64 = 190 seconds. An eighth
        // would end at 254.
        stage.App.Run(200);

        // Zipping the times with themselves, shifted by one, gives the gaps between failures. They
        // double up to 64 and stay there; rounding removes the length of a frame.
        Assert.Equal([2, 4, 8, 16, 32, 64, 64], failures.Zip(failures.Skip(1), (earlier, later) => (int)MathF.Round(later - earlier)));
    }

    [Fact]
    public void AShowThatFindsItsAdLoadingSaysSoInItsRow()
    {
        var rows = new List<string>();
        var slot = new AdSlot(AdScene.Video, new AdReportSource("1.0.0", 1, Sink: rows.Add));
        // The load begins and never ends, so the show that follows finds the slot still loading.
        slot.TryBeginLoad(isReady: false);
        slot.TryBeginShow(new AdContext(2, 7, 0, 1), isReady: false);

        // The values of the context come back in order: 2 as scene1, 7 as cid, 0 as completion and
        // 1 as retry_show. Only the end of the row is compared, so what stands before it may vary.
        Assert.EndsWith(
            "&scene=5&action=10&ad_source=0&commercial=1&failure=1&remove_ads=0&reserve1=0&reserve2=1&reserve3=&reserve4=1.0.0"
            + "&scene1=2&cid=7&completion=0&retry_show=1&mediation_type=1",
            rows[^1],
            StringComparison.Ordinal);
    }

    [Fact]
    public void RevenueFillsTheTiersWhichStartAgainWhenReached()
    {
        (options.Revenue, options.Kit) = (0.004f, AdsDebugOptions.Implementation.Overseas);
        // Gives the first ad time to load; a show before that would find nothing.
        stage.App.Run(4);
        for (var i = 0; i < 3; i++)
        {
            options.ShowInterstitial();
            stage.App.Run(2.5f);
        }

        string[] keys = ["ad_revenue001SumKey", "ad_revenue002SumKey", "ad_revenueSumKey"];
        // The sums count thousandths: three shows at 0.004 make 12. The first tier has been
        // reached and is back at 0, while the others still hold 12. The default of -1 tells a key
        // that was never written from a sum that started again.
        Assert.Equal([0, 12, 12], keys.Select(key => MathF.Round(UserDataManager.Instance.GetFloat(key, -1, KeyStore.Device))));
        // Revenue is kept apart by format, so three interstitials leave the videos at 0. This
        // value is not in thousandths.
        Assert.Equal(0, AdsMgr.Instance.GetAdRevenueValue(AdsStyles.Video));
        options.ShowVideo();
        stage.App.Run(1);
        Assert.Equal(0.004f, AdsMgr.Instance.GetAdRevenueValue(AdsStyles.Video));
    }

    [Fact]
    public void ACountryThresholdIsReportedOnceADay()
    {
        // The thresholds depend on the country, so the code is set before the first ad earns
        // anything.
        KitSettings.MobileCountryCode = "262";
        (options.Revenue, options.Kit) = (0.035f, AdsDebugOptions.Implementation.Overseas);
        stage.App.Run(4);

        // The sum at the last report, and whether the second threshold was reported.
        (float, bool) Watch()
        {
            options.ShowInterstitial();
            stage.App.Run(2.5f);
            var store = UserDataManager.Instance;
            var sum = store.GetFloat("ad_lastReportRevenueSumKey", 0, KeyStore.Device);
            return (MathF.Round(sum), store.GetBoolean("AdDay_Top30", false, KeyStore.Device));
        }

        // The elements are evaluated from left to right, one show each. The sums are 35, 70 and
        // 105; the first two bring a report, and the third brings none, so the sum at the last
        // report stays 70.
        Assert.Equal([(35, false), (70, true), (70, true)], [Watch(), Watch(), Watch()]);
        TimeManager.Skip(TimeSpan.FromDays(1));
        // A new day clears both the sum and the mark: the first show counts as 35 again, not as
        // 140.
        Assert.Equal((35, false), Watch());
    }

    [Fact]
    public void TheStrategyLetsNativeAdsFollowInterstitials()
    {
        var shown = new List<AdsStyles>();
        // Only the opening of an ad is noted, so loads and closings do not disturb the order.
        SDKSAdManager.Instance.Reported.Add(ad => shown.AddRange(ad.Step == AdStep.Opening ? [ad.Format] : []));
        options.Kit = AdsDebugOptions.Implementation.Overseas;
        var strategy = AdsMgr.Instance.Strategy;
        // Neither this empty record nor the next one, for another campaign, may be chosen by the
        // filter.
        strategy.Records.Add(new InterstitialShowCfgData());
        strategy.Records.Add(new InterstitialShowCfgData { mediaSource = "web", campaign = "another" });
        strategy.Records.Add(new InterstitialShowCfgData
        {
            enable_strateg = 1,
            mediaSource = "web",
            campaign = "0",
            isp_to_native_threshold_x = 2,
            replace_ad_type = 1,
            native_to_ispthreshold_y = 1,
        });
        // No record names this campaign, so the one for the same media source with campaign "0"
        // applies: after 2 interstitials comes a native ad, and after 1 native ad an interstitial
        // again.
        strategy.FilterInterstitialShowCfgData(new() { ["media_source"] = "web", ["campaign"] = "unknown" });
        // Nothing has had time to load yet, so the show is refused and must not count as one of
        // the two interstitials.
        Assert.False(AdsMgr.Instance.DoShowAd(InterstitialScene.PuzzleEnd));
        stage.App.Run(4);
        for (var i = 0; i < 4; i++)
        {
            Assert.True(AdsMgr.Instance.DoShowAd(InterstitialScene.PuzzleEnd));
            stage.App.Run(2.5f);
            // A native ad does not close by itself and would still be there at the next show.
            SDKSAdManager.Instance.HideNativeAd();
            stage.App.Frames(3);
        }

        Assert.Equal([AdsStyles.Interstitial, AdsStyles.Interstitial, AdsStyles.Native, AdsStyles.Interstitial], shown);
    }

    [Fact]
    public void ANativeAdStaysUntilItIsHidden()
    {
        options.Kit = AdsDebugOptions.Implementation.Overseas;
        stage.App.Run(4);
        options.ShowNative();
        // Twice the time that the other tests leave an interstitial to come and go.
        stage.App.Run(5);
        Assert.Equal(AdsStyles.Native, stage.App.World.FindComponent<HouseAd>()!.Format);
        SDKSAdManager.Instance.HideNativeAd();
        stage.App.Frames(3);
        Assert.Null(stage.App.World.FindComponent<HouseAd>());
    }

    /// <param name="position">Where the banner is wanted.</param>
    /// <param name="x">The part of the screen's room that lies on its left.</param>
    /// <param name="y">The part below it.</param>
    [Theory]
    [InlineData(BannerPosition.TopLeft, 0, 1)]
    [InlineData(BannerPosition.CenterLeft, 0, 0.5f)]
    [InlineData(BannerPosition.Centered, 0.5f, 0.5f)]
    [InlineData(BannerPosition.BottomRight, 1, 0)]
    public void ABannerComesWhereItIsWantedAndGoes(BannerPosition position, float x, float y)
    {
        // The position is set before the kit is chosen, so the banner is created in the right
        // place.
        MaxManager.Instance.SetBannerInfo(position);
        options.Kit = AdsDebugOptions.Implementation.Overseas;
        stage.App.Frames(3);
        AdsMgr.Instance.ShowBannerAd();
        stage.App.Frames(3);
        Assert.True(stage.Hand.Sight.CanTouch("Banner"));
        // Anchors count from the lower left corner, so the top left is (0, 1) and the bottom right
        // is (1, 0).
        Assert.Equal(new Vector2(x, y), stage.App.World.FindComponent<HouseBanner>()!.Banner.Rect!.AnchorMin);

        AdsMgr.Instance.HiddenBannerAd();
        stage.App.Frames(3);
        Assert.Null(stage.App.World.FindComponent<HouseBanner>());
    }

    [Fact]
    public void TheBuWrapperKeepsBooksOnBannersButItsChannelHearsNothingOfThem()
    {
        var (wrapper, heard, forwarded) = (SDKBUAdsManager.Instance, new List<AdEvent>(), new List<AdEvent>());
        options.Kit = AdsDebugOptions.Implementation.Bu;
        wrapper.Reported.Add(heard.Add);
        SDKSAdManager.Instance.Reported.Add(forwarded.Add);
        // Both a banner and a native ad are now loading, so the failure below can be seen to clear
        // only one of the two marks.
        wrapper.RequestBanner("unit", default, default, 30);
        wrapper.RequestNativeAd("other");
        // Sent by object and method name, the way a native plugin reports. The message carries no
        // unit, so the wrapper has to fill in the one from the request.
        stage.App.World.Send("SDKBUAdsUtil", "SDKBUBannerAdFailedToLoad", "no fill");

        Assert.Equal([new AdEvent(AdsStyles.Banner, AdStep.FailedToLoad, "unit") { Message = "no fill" }], heard);
        Assert.Equal((false, true), (wrapper.IsLoading(AdScene.Banner), wrapper.IsLoading(AdScene.Native)));
        // The failure reached the wrapper's own listeners but was not passed on to the common
        // manager.
        Assert.Empty(forwarded);
    }

    [Theory]
    [InlineData(AdsDebugOptions.Implementation.Bu)]
    [InlineData(AdsDebugOptions.Implementation.Waterfall)]
    public void ARewardThatCameTooLateDoesNotPayForTheNextVideo(AdsDebugOptions.Implementation kit)
    {
        var rewards = new List<bool>();
        SDKSAdManager.Instance.Reported.Add(ad => rewards.AddRange(ad.Step == AdStep.Rewarded ? [ad.ShouldReward] : []));
        options.Kit = kit;
        stage.App.Run(1);
        // The reward arrives while no video is open. Each kit has its own way in.
        if (kit == AdsDebugOptions.Implementation.Bu) SDKBUAdsManager.Instance.SDKBURewardVideoDidReward("");
        else GDTAdsManager.Instance.Handle(AdEvent.Reward(true));
        options.ShowVideo();
        stage.App.Run(1);
        // The back key ends the video early, so this one must not pay.
        stage.Hand.Key(Key.Back);
        stage.App.Run(1);

        // Exactly one reward is reported, for the closed video, and it says no. The stray one was
        // neither reported nor kept for later.
        Assert.Equal([false], rewards);
    }

    [Theory]
    [InlineData("""{"adFormat":"NATIVE","value":0.25,"countryCode":"DE"}""", 0.25, "DE")]
    [InlineData("""{"adFormat":"NATIVE","value":"much"}""", 0.0, "ZZ")]
    [InlineData("", null, null)]
    [InlineData("{broken", null, null)]
    public void TheNativePluginsRevenueIsReadWithDefaults(string message, double? dollars, string? country)
    {
        // Empty or broken text gives no record at all, hence the nulls. In a readable message a
        // value that is no number becomes 0 and a missing country becomes ZZ.
        var record = MaxRevenue.FromPlugin(message)?.Revenue;
        Assert.Equal((dollars, country), ((double?)record?["value"], (string?)record?["countryCode"]));
    }

    [Fact]
    public void TheTestButtonsLogTheirEventsAndNeverAKey()
    {
        var test = new PellixMaxTest();
        test.Init();
        new SdkTestDebugOptions().OpenSdkTest();
        test.ShowInterstitial();
        stage.App.Run(1);
        test.ShowInterstitial();
        stage.App.Run(3);

        var log = string.Join('\n', stage.App.Log.Lines);
        Assert.Contains("!!!!!OnInterstitialAdClosed", log, StringComparison.Ordinal);
        Assert.Contains("CP:OnInterstitialAdOpened", log, StringComparison.Ordinal);
        Assert.DoesNotMatch("t{20}|k{20}", log);
    }

    /// <summary>
    /// Without a dash the whole id is the unit; otherwise it is the second part, whatever follows
    /// it.
    /// </summary>
    [Theory]
    [InlineData("unit")]
    [InlineData("place-unit")]
    [InlineData("place-unit-more")]
    public void TheMtgSourceFindsTheUnitInAnEventsId(string id) => Assert.Equal("unit", MtgSource.UnitOf(id));

    /// <summary>
    /// The lists take turns and the key's unit comes last. In the second row the other list is used
    /// up after m1, so its turn goes to g2 once more, and the five places are full before the key
    /// is reached.
    /// </summary>
    [Theory]
    [InlineData("g1|g2", "m1|m2", "g1 m1 g2 m2 key")]
    [InlineData("g1|g2|g3", "m1", "g1 m1 g2 g2 g3")]
    [InlineData("", "", "key")]
    public void TheWaterfallAlternatesBetweenItsSources(string gdt, string mtg, string order) =>
        Assert.Equal(order, string.Join(' ', AdWaterfall.Order(gdt, mtg, "key").Select(entry => entry.AdUnitId)));

    [Fact]
    public void TheWaterfallPassesOverUnitsThatStaySilent()
    {
        var asked = "";
        // The callback's answer tells whether a request was made. It is always true here, and no
        // unit ever reports back. Two units are asked at once, and the others follow only when
        // these have been silent for too long.
        new AdWaterfall(AdWaterfall.Order("a|c", "b|d", "e"), entry => (asked += entry.AdUnitId) != "").Run();
        Assert.Equal("ab", asked);

        stage.App.Run(100);
        Assert.Equal("abcde", asked);
    }

    [Fact]
    public void TheWaterfallAsksNobodyWithoutANetworkAndPassesOverWhoHasAnAd()
    {
        var asked = "";
        // For a the callback answers false, as for a unit that already has an ad. It takes up
        // neither of the two places, so b and c are asked in the same run.
        var waterfall = new AdWaterfall(AdWaterfall.Order("a|c", "b|d", "e"), entry => !(asked += entry.AdUnitId).EndsWith('a'));
        stage.App.Get<Device>().IsCutOff = true;
        waterfall.Run();
        Assert.Equal("", asked);
        stage.App.Get<Device>().IsCutOff = false;
        waterfall.Run();
        Assert.Equal("abc", asked);
    }

    [Fact]
    public void AWaterfallWithoutAdsAsksUnitAfterUnit()
    {
        var failed = new List<string>();
        ISExternalGDTAdImpl.Instance.Reported.Add(ad =>
        {
            // Each entry is the time in whole seconds and the unit that failed.
            if (ad is { Format: AdsStyles.Video, Step: AdStep.FailedToLoad }) failed.Add($"{stage.App.Clock.GameTime:0}:{ad.UnitId}");
        });
        (options.Outcome, options.Kit) = (AdOutcome.NoFill, AdsDebugOptions.Implementation.Waterfall);
        stage.App.Run(100);
        // A round comes every 30 seconds. The first unit fails at 0 and again at 30, the second at
        // 30 and again at 60; after that nothing more is asked within the 100 seconds.
        Assert.Equal(["0:200021", "30:200021", "30:200022", "60:200022"], failed);
    }

    [Fact]
    public void AFailingUnitIsRetriedThreeTimesAndThenByTheTimer()
    {
        var (abu, loads) = (ABUAdsManager.Instance, 0);
        abu.LoadWanted.Add(unit => loads += unit == "inter" ? 1 : 0);
        abu.Initialize(true, "key", "inter", "a|b|");
        for (var i = 0; i < 4; i++) abu.Handle(new AdEvent(AdsStyles.Interstitial, AdStep.FailedToLoad));
        // One load from Initialize and three retries make 4; the fourth failure brings no further
        // load.
        Assert.Equal(4, loads);

        // The timer asks once more within 16 seconds, without any new failure.
        stage.App.Run(16);
        Assert.Equal(5, loads);
    }

    [Fact]
    public void AFailingVideoUnitIsRetriedThreeTimesAndThenAllAreByTheTimer()
    {
        // A letter for every ad that was asked for: of the interstitials' unit i, or of the videos' units a and b.
        var (abu, loads) = (ABUAdsManager.Instance, "");
        abu.LoadWanted.Add(unit => loads += unit);
        abu.Initialize(true, "key", "i", "a|b");
        for (var i = 0; i < 4; i++) abu.Handle(new AdEvent(AdsStyles.Video, AdStep.FailedToLoad, "a"));
        abu.Handle(new AdEvent(AdsStyles.Video, AdStep.Loaded, "b"));
        // Initialize asks for i, a and b. Three of the four failures of a bring a retry, and the
        // fourth brings none.
        Assert.Equal("iabaaa", loads);

        // A unit that shows leaves the next ad to another one.
        abu.ShowSingleRewardedVideoAdWithAdUnitId("a");
        Assert.Equal("iabaaab", loads);
        stage.App.Run(16);
        Assert.Equal("iabaaaba", loads);
        stage.App.Get<Device>().IsCutOff = true;
        abu.Handle(new AdEvent(AdsStyles.Video, AdStep.Loaded, "a"));
        // The timer's turn passes without a request, because there is no network.
        stage.App.Run(15);
        Assert.Equal("iabaaaba", loads);
        stage.App.Get<Device>().IsCutOff = false;
        stage.App.SetFocus(false);
        Assert.Equal("iabaaaba", loads);
        // Gaining the focus asks again now that the network is back; losing it has asked for
        // nothing.
        stage.App.SetFocus(true);
        Assert.Equal("iabaaabaa", loads);
    }

    [Fact]
    public void WhatCouldNotLoadWithoutANetworkLoadsWhenItIsBack()
    {
        var (abu, loads) = (ABUAdsManager.Instance, "");
        abu.LoadWanted.Add(unit => loads += unit);
        stage.App.Get<Device>().IsCutOff = true;
        abu.Initialize(true, "key", "i", "a|b");
        Assert.Equal("", loads);

        stage.App.Get<Device>().IsCutOff = false;
        // The device is back before the callback comes, which then asks for all the units that
        // Initialize had to leave out.
        abu.OnNetworkChangeCallback("wifi");
        Assert.Equal("iab", loads);
    }

    [Fact]
    public void AUnitThatNeverAnswersIsReleasedByTheSixthRequest()
    {
        var marks = new UnitLoadMarks();
        // Call 0 sets the mark. Calls 1 to 6 are refused, and the sixth of them releases the mark,
        // so call 7 succeeds and call 8 is refused again.
        Assert.Equal([0, 7], Enumerable.Range(0, 9).Where(_ => marks.TryMark("unit")));
    }

    [Theory]
    [InlineData("x&1&a")]
    [InlineData("x&9&a&b")]
    public void AMalformedDeepLinkChangesNothing(string link)
    {
        // A good link comes first, so that there is something a malformed one could overwrite. One
        // bad link has too few parts, the other an unknown number.
        DeepLinkManager.Instance.OnDeepLink("x&1&a&b");
        DeepLinkManager.Instance.OnDeepLink(link);
        stage.App.ExpectError("[DeepLink]");
        Assert.True(DeepLinkManager.Instance.IsDeepLink(DeepLinkNames.ReturnGift));
    }

    [Fact]
    public void ThePromotionCanBeClosedAfterFiveSeconds()
    {
        options.ShowPromotion();
        stage.App.Run(4);
        stage.Hand.Key(Key.Back);
        Assert.True(stage.Panels.IsOpenPanel(GameState.InnerRecommandPanel));

        // 4 + 1.5 = 5.5 seconds, just past the five for which the promotion cannot be closed.
        stage.App.Run(1.5f);
        stage.Hand.Click("closeBtn");
        Assert.Empty(stage.Panels.OpenStates);
    }
}
