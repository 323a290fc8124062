/*
 * Checks the whole course of a rewarded video: the button opens an offer, the player chooses the
 * video, an ad kit plays it or fails, and the button's callback receives the result. The
 * constructor builds one button from a prefab and collects its results, while AdsDebugOptions
 * selects the kit and the outcome. Most tests begin with Press, advance the clock and then check
 * that the result came at most once, that the panels are closed and that the game runs again.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Tests.Ui;
using static Brenvale.Game.Ads.AdsDebugOptions.Implementation;

namespace Brenvale.Game.Tests.Ads;

public sealed class WatchVideoTests : IDisposable
{
    private readonly PanelStage stage = new();
    private readonly List<int> results = [];
    private readonly AdsDebugOptions options = new();
    private readonly WatchVideoBtn button;

    public WatchVideoTests()
    {
        AdsMgr.Instance.Init();
        options.Kit = Channel;
        var page = Resources.Load<SceneObject>("prefab/Gallery/Buttons")!.Copy(stage.Panels.UiCanvasList[0].Owner);
        button = page.GetBelow<WatchVideoBtn>()!;
        (button.RewardType, button.VideoExtendParam) = (WatchVideoRewardType.COIN_PUZZLE, 7);
        // Keeps every answer in order, 1 for a paid video and 0 for an unpaid one, so that a
        // second answer shows up as a second entry.
        button.CallBack = payment => results.Add((int)payment);
        stage.App.Run(0.5f);
    }

    /// <summary>
    /// Read from the device's store, so it shows what a paid video has saved. One payment adds the
    /// 7 given as VideoExtendParam.
    /// </summary>
    private static int Relief => UserDataManager.Instance.GetInt(VideoRelief.CoinPuzzleKey, 0, KeyStore.Device);

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A row holds the kit, the outcome, the seconds to run after the press and the expected
    /// result. Plays occurs twice: after 6.5 seconds the reward is earned, whereas leaving after 2
    /// gives 0. Four kits with seven endings make 28 rows.
    /// </summary>
    public static TheoryData<AdsDebugOptions.Implementation, AdOutcome, float, int> Endings()
    {
        var endings = new TheoryData<AdsDebugOptions.Implementation, AdOutcome, float, int>();
        foreach (var kit in new[] { Channel, Overseas, Bu, Waterfall })
        {
            endings.Add(kit, AdOutcome.Plays, 6.5f, 1);
            endings.Add(kit, AdOutcome.Plays, 2, 0);
            endings.Add(kit, AdOutcome.LateReward, 6.5f, 1);
            endings.Add(kit, AdOutcome.SlowLoad, 11, 1);
            endings.Add(kit, AdOutcome.FailsBeforeOpening, 1, 0);
            endings.Add(kit, AdOutcome.FailsAfterOpening, 1, 0);
            endings.Add(kit, AdOutcome.PaysAtOnce, 1, 1);
        }

        return endings;
    }

    [Theory]
    [MemberData(nameof(Endings))]
    public void EveryEndingAnswersOnceAndGivesTheGameBack(AdsDebugOptions.Implementation kit, AdOutcome outcome, float seconds, int result)
    {
        var isPaused = false;
        AdsMgr.Instance.WatchVideoShowState.Add(isShown => isPaused = isShown);
        options.Kit = kit;
        stage.App.Run(4);
        // Set after the kit has run for 4 seconds and right before the press, so the outcome
        // applies to the video under test and not to the kit's start.
        options.Outcome = outcome;
        Press();
        stage.App.Run(seconds);
        // A time scale of 0 means that an ad still holds the game, and Back closes it. After the
        // other endings the key is not pressed, as no ad is left to take it.
        if (stage.App.Clock.TimeScale == 0) stage.Hand.Key(Key.Back);
        stage.App.Run(2);

        Assert.Equal([result], results);
        Assert.Equal(result * 7, Relief);
        Assert.Equal((1, false, false), (stage.App.Clock.TimeScale, stage.App.Get<Gestures>().IsSuspended, isPaused));
        Assert.Equal(WatchVideoRewardType.NONE, AdsMgr.Instance.CloseRewardType);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void EachHouseFilmPlaysInItsTurn()
    {
        // The query is lazy: the videos play only while Assert.Equal reads it, and reading it
        // again would play further ones. The fourth film equals the first, so the turn has three.
        var films = Enumerable.Range(0, 4).Select(_ =>
        {
            Press();
            stage.App.Run(0.5f);
            var film = stage.App.World.FindComponent<HouseFilm>()!;
            Assert.NotNull(film.Picture.Texture);
            stage.Hand.WatchVideo();
            return film.Clip;
        });

        Assert.Equal(["HouseLighthouse", "HouseGreeting", "HouseTip", "HouseLighthouse"], films);
    }

    [Fact]
    public void AVideoTellsWhenItsRewardIsEarned()
    {
        Press();
        stage.App.Run(2.5f);
        var ad = stage.App.World.FindComponent<HouseAd>()!;
        var steps = new List<AdStep>();
        // Listening begins while the ad is already running, so its opening steps are not in the
        // list and the click stands alone.
        SDKSAdManager.Instance.Reported.Add(step => steps.Add(step.Step));
        stage.Hand.Click("Backdrop");
        stage.App.Frames(2);
        Assert.Equal([AdStep.Click], steps);
        Assert.Equal((Texts.Get(TextId.AdRewardIn, 4), true), (ad.RewardText.Text, ad.CloseBtn.IsActive));
        Assert.InRange(ad.Fill.FillAmount, 0.3f, 0.45f);
        Assert.Equal([true, false, false], ad.Captions.Children.Select(caption => caption.IsActive));

        // The reward is now earned but results stays empty, because payment waits until the ad is
        // closed.
        stage.App.Run(4);
        Assert.Equal((Texts.Get(TextId.AdRewardEarned), 1), (ad.RewardText.Text, ad.Fill.FillAmount));
        Assert.Empty(results);
    }

    [Fact]
    public void AnAdWithoutARewardEndsByItselfAndTheGameGoesOnAtItsFormerSpeed()
    {
        // A speed other than 1 shows whether the former value is restored or merely reset to
        // normal.
        stage.App.Clock.TimeScale = 2;
        options.ShowInterstitial();
        stage.App.Run(1);
        var ad = stage.App.World.FindComponent<HouseAd>()!;
        Assert.Equal((false, false), (ad.RewardChip.IsActive, ad.CloseBtn.IsActive));

        // Neither the player nor another ad can end it early.
        stage.Hand.Key(Key.Back);
        SDKSAdManager.Instance.HideNativeAd();
        options.ShowVideo();
        stage.App.Frames(3);
        // It must be the same ad and the only one: the key and the call to hide have not closed
        // it, and the video has not opened a second.
        Assert.Same(ad, Assert.Single(stage.App.World.FindComponents<HouseAd>()));
        stage.App.Run(1.5f);
        Assert.Null(stage.App.World.FindComponent<HouseAd>());
        Assert.Equal(2, stage.App.Clock.TimeScale);
    }

    [Fact]
    public void WithoutAdsARetryPlaysTheBuiltInFilmWhichPaysAndRestartsTheClocks()
    {
        var states = new List<bool>();
        AdsMgr.Instance.WatchVideoShowState.Add(states.Add);
        options.Outcome = AdOutcome.NoFill;
        Press();
        stage.App.Run(6);
        Assert.Equal(0, Relief);

        // Agreeing to the question starts the retry. The 12 seconds cover it and the built-in
        // film, whose closing then pays.
        stage.Panels.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.OnClickSureBtnCallBack();
        stage.App.Run(12);
        stage.Hand.Click("CloseBtnObj");
        Assert.Equal([1], results);
        // The single false lets the clocks go on, and no true may come before it.
        Assert.Equal([false], states);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void TheQuestionAboutAMissingVideoComesBackAfterAnotherDialog()
    {
        var declined = 0;
        var states = new List<bool>();
        AdsMgr.Instance.WatchVideoShowState.Add(states.Add);
        button.RetryNoCallBack = () => declined++;
        options.Outcome = AdOutcome.NoFill;
        Press();
        stage.App.Run(6);
        // This dialog takes the place of the question about the missing video. Once it is answered
        // the question must return, or the click on Cancel below would not reach RetryNoCallBack.
        stage.Panels.ShowDialog(new("Some news"));
        stage.Hand.Click("YesBtnObj");
        stage.App.Run(0.5f);

        stage.Hand.Click("CancelBtnObj");
        Assert.Equal(1, declined);
        Assert.False(states[^1]);
    }

    [Fact]
    public void WithoutANetworkThePlayerIsToldAndTheClocksGoOn()
    {
        var states = new List<bool>();
        AdsMgr.Instance.WatchVideoShowState.Add(states.Add);
        Press();
        stage.Hand.WatchVideo();
        // Drops what the first, complete video has reported, so only the press without a network
        // is judged.
        states.Clear();
        stage.App.Get<Device>().IsCutOff = true;
        Press();
        stage.App.Run(0.5f);
        var dialog = stage.Panels.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!;
        Assert.Equal(Texts.Get(TextId.VideoNeedsNetwork), dialog.BodyInfoText.Text);
        stage.Hand.Click("YesBtnObj");
        Assert.Equal([false], states);
    }

    [Fact]
    public void APlayerWhoCancelledTheWaitIsAskedAgainTheNextTime()
    {
        options.Outcome = AdOutcome.NoFill;
        // Each round needs the question to appear anew, since its Cancel button is what ends the
        // wait.
        for (var press = 0; press < 3; press++)
        {
            Press();
            stage.App.Run(6);
            stage.Hand.Click("CancelBtnObj");
            stage.App.Run(0.5f);
        }

        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void AButtonThatGoesAwayWhileItWaitsLiftsTheLoadingPanel()
    {
        options.Outcome = AdOutcome.NoFill;
        Press();
        Assert.True(stage.Panels.IsOpenPanel(GameState.Loading));

        // No frame is run after this, so the loading panel has to close within the call itself.
        button.Owner.SetActive(false);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void AnOfferClosesWithItsOwnButtonOnly()
    {
        var other = button.Owner.Copy(button.Owner.Parent!).Get<WatchVideoBtn>()!;
        // The offer is opened by the other button first, closed, and opened again by button, which
        // therefore owns the one left open. Destroying the other must not close it, while
        // destroying its owner must.
        foreach (var each in new[] { other, button })
        {
            stage.Panels.HideUI(GameState.AdPropsUsePanel);
            each.OnClickWatchVideo();
        }

        other.Owner.Destroy();
        stage.App.Frames(2);
        Assert.True(stage.Panels.IsOpenPanel(GameState.AdPropsUsePanel));
        button.Owner.Destroy();
        stage.App.Frames(2);
        Assert.False(stage.Panels.IsOpenPanel(GameState.AdPropsUsePanel));
    }

    [Fact]
    public void TheSuccessOfAnotherKindPaysNothing()
    {
        Press();
        // The kind is changed while the video plays, so its success no longer matches the button's
        // COIN_PUZZLE. The callback must not run at all, not even with 0, and the panels must
        // still close.
        AdsMgr.Instance.EnterRewardType = WatchVideoRewardType.TIPS;
        stage.Hand.WatchVideo();
        stage.App.Run(2);
        Assert.Empty(results);
        Assert.Empty(stage.Panels.OpenStates);
    }

    /// <summary>
    /// Two steps are needed because the button only opens the offer; the video starts with the
    /// choice made there.
    /// </summary>
    private void Press()
    {
        stage.Hand.Click("WatchBtn");
        stage.Hand.ChooseVideo();
    }
}
