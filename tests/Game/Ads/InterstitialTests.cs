/*
 * Checks when ads between levels are due, where they appear and how they end, for a player who
 * starts in an ad campaign. Most tests feed rules through UpdateDataFromServer or set an outcome
 * on DesktopAds, let the game clock run, and then ask AdUserManager whether an ad is due or AdsMgr
 * how long ago the last one was. The intervals depend on that running clock, so the order of the
 * waits and requests is part of each case.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Ads;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Ads;

/// <summary>Ads between levels, which only players of an ad campaign see.</summary>
public sealed class InterstitialTests : IDisposable
{
    /// <summary>
    /// The campaign begins while the game is set up. The case with 49 levels relies on it, since it
    /// expects IAA without setting that type.
    /// </summary>
    private readonly TestGame game = new(PlayerStage.FirstCity, _ => AdCampaign.Begin());

    private static AdUserManager Users => AdUserManager.Instance;

    private static AdsMgr Ads => AdsMgr.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AnInterstitialIsDueOnlyAfterItsInterval()
    {
        PlayerDataManager.Instance.SetLevelCompleteCount(1);
        // The 4 in conditionVal is the interval tested below: too early 3 seconds after the ad,
        // due once the clock shows 4.
        Users.UpdateDataFromServer([new IaaConfigConfig { id = 2, isOpen = 1, conditionType = "1_2", conditionVal = "1_4" }]);
        Assert.True(Ads.ShowInterstitialAdWithResult(InterstitialScene.PuzzleEnd));
        game.App.Run(3);
        Assert.False(Users.IsShowInterstitialAd(IaaConfigType.CompletePuzzle, PuzzleName.Windmill));

        // Waiting for exactly 4 tests the border itself: an interval that has just been reached is
        // enough.
        game.App.RunUntil(() => Ads.GetInterstitialTime() == 4);
        Assert.True(Users.IsShowInterstitialAd(IaaConfigType.CompletePuzzle, PuzzleName.Windmill));
        // The interval has passed, so only isOpen can turn the answer to false. The new entry has
        // to replace the one with the same id.
        Users.UpdateDataFromServer([new IaaConfigConfig { id = 2, isOpen = 0, conditionType = "1_2", conditionVal = "1_4" }]);
        Assert.False(Users.IsShowInterstitialAd(IaaConfigType.CompletePuzzle, PuzzleName.Windmill));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AdsInterruptOrdinaryLevelsButNoneOfAnEvent(bool isOrdinary)
    {
        new AdsDebugOptions().Kit = AdsDebugOptions.Implementation.Overseas;
        Users.UpdateDataFromServer(
        [
            new IaaConfigConfig { id = (int)IaaConfigType.SwitchLabel, isOpen = 1, conditionType = "1", conditionVal = "0" },
            new IaaConfigConfig { id = (int)IaaConfigType.BannerPuzzle, isOpen = 1, conditionType = "-1", conditionVal = "0" },
        ]);
        AssetProvider.Instance.UseSimulatedPath = true;
        var kind = isOrdinary ? null : StairPlay.Of(PuzzleLevelEnterType.TROY);
        PuzzleManager.Instance.StartPuzzle(PuzzleName.RamenShop, new() { Kind = kind });
        // The level loads over several frames. The further 4 seconds give a banner time to appear,
        // without which its absence in an event level would prove nothing.
        game.App.RunUntil(() => game.App.World.FindComponent<LevelAds>() != null);
        game.App.Run(4);
        Assert.Equal(isOrdinary, game.App.World.FindComponent<HouseBanner>() != null);

        // The call is made for both kinds of level, so LevelAds itself has to hold back the ad in
        // an event.
        game.App.World.FindComponent<LevelAds>()!.ShowBetweenGroups();
        game.App.Frames(3);
        Assert.Equal(isOrdinary, game.App.World.FindComponent<HouseAd>() != null);
    }

    [Fact]
    public void AnInterstitialBeforeALevelWaitsForItsIntervalAfterAVideoToo()
    {
        Users.UpdateDataFromServer([new IaaConfigConfig { id = 1, isOpen = 1, conditionType = "2", conditionVal = "4" }]);
        game.App.Run(5);
        Assert.True(IsDue());
        // A watched video restarts the interval of 4 as well: 2 seconds later the interstitial is
        // not due, and after 4 more it is.
        new AdsDebugOptions().ShowVideo();
        game.Hand.WatchVideo();
        game.App.Run(2);
        Assert.False(IsDue());
        game.App.Run(4);
        Assert.True(IsDue());

        // A video that fails before it opens restarts the interval just the same.
        game.App.Get<DesktopAds>().Outcome = AdOutcome.FailsBeforeOpening;
        new AdsDebugOptions().ShowVideo();
        game.App.Run(2);
        Assert.False(IsDue());
        game.App.Run(4);
        Assert.True(IsDue());

        static bool IsDue() => Users.IsShowInterstitialAd(IaaConfigType.EnterPuzzle, PuzzleName.Windmill);
    }

    [Fact]
    public void AMissingInterstitialIsNotAskedForAgainAtOnce()
    {
        // Lets both clocks move away from zero first, as the zeros expected after the request
        // would otherwise prove nothing.
        game.App.Run(5);
        game.App.Get<DesktopAds>().Outcome = AdOutcome.NoFill;
        Assert.False(Ads.ShowInterstitialAdWithResult(InterstitialScene.PuzzleEnd));
        Assert.Equal((0, 0), (Ads.GetInterstitialTime(), Ads.GetInterstitialAndVideoTime()));
        game.App.Run(3);
        // The clock counts on from the failed request. The range allows for a second that is not
        // yet counted when the run ends.
        Assert.InRange(Ads.GetInterstitialTime(), 2, 3);
    }

    /// <summary>
    /// An ad that fails after opening counts as watched and one that fails before does not, yet
    /// both must post their close.
    /// </summary>
    [Theory]
    [InlineData(AdOutcome.Plays, 1)]
    [InlineData(AdOutcome.FailsAfterOpening, 1)]
    [InlineData(AdOutcome.FailsBeforeOpening, 0)]
    public void AStartedInterstitialPostsItsCloseOnce(AdOutcome outcome, int counted)
    {
        var closes = 0;
        UIManager.Instance.Listen(AdsMgr.Instance.InterstitialClosed, _ => closes++);
        game.App.Get<DesktopAds>().Outcome = outcome;
        Assert.True(Ads.ShowInterstitialAdWithResult(InterstitialScene.AttributeTowerEnter));
        game.App.Run(5);
        // A failure reported after the ad has already ended must not post a second close, so
        // closes has to stay at 1.
        CNChannelAdImpl.Instance.HandleCNChannelAdImplInterstitialShowFailed("");

        Assert.Equal((1, counted, 1), (closes, StoreManager.Instance.GetDailyWatchInterAdCount(), game.App.Clock.TimeScale));
        Assert.Equal(counted, StoreManager.Instance.GetIaaTotalWatchInterAdCount());
        Assert.True(Ads.GetInterstitialTime() > 0);
    }

    [Theory]
    [InlineData(49, AdUserType.IAA)]
    [InlineData(50, AdUserType.NotIAA)]
    public void AfterFiftyLevelsAPlayerSeesNoMoreInterstitials(int levels, AdUserType type)
    {
        // The number of levels must be set before the change is asked for. 49 keeps IAA, and 50 is
        // the first count that ends it.
        PlayerDataManager.Instance.SetLevelCompleteCount(levels);
        Users.ChangeIaaToNotIaa();
        Assert.Equal(type, Users.GetAdUserType());
    }

    /// <summary>
    /// The wait itself is the check. The default of true stands for a blocked ad, so only a fetched
    /// value of false can end it.
    /// </summary>
    [Fact]
    public void TheChannelsRemoteSwitchAllowsInterstitialsBeforeALevel() =>
        game.App.RunUntil(() => !CloudMgr.Instance.GetBoolValue("IsShieldInterstitialAdWhenEnterLevel", true));
}
