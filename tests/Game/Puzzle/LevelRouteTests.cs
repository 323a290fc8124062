/*
 * Follows levels from their start to their end along different routes, and checks what each costs,
 * gives back, saves and returns to. The constructor hands out keys for the routes that have a
 * timed activity, and KeysOf gives the change since then: -150 means paid, 0 means untouched or
 * given back. Builder opens, builds and leaves the level, and the static using brings in its Play,
 * Slots and Placed.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Ads;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;
using static Brenvale.Game.Tests.Puzzle.Builder;

namespace Brenvale.Game.Tests.Puzzle;

public sealed class LevelRouteTests : IDisposable
{
    private const PuzzleName Level = PuzzleName.RamenShop;
    /// <summary>
    /// Enough for the dearest route here, which costs 150.
    /// </summary>
    private const int Keys = 300;
    private readonly Builder builder = new();

    public LevelRouteTests()
    {
        // Routes without an activity give null and are skipped.
        foreach (var route in Enum.GetValues<PuzzleLevelEnterType>()) TimedActivities.Of(route)?.ChangeUpStairKeyCount(Keys);
    }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Dispose() => builder.Dispose();

    [Theory]
    [InlineData(PuzzleLevelEnterType.UPSTAIR, 1)]
    [InlineData(PuzzleLevelEnterType.TROY, 150)]
    [InlineData(PuzzleLevelEnterType.ClimbTowerAroundWorld, 1)]
    public void AStairLevelGivesItsCostBackAndLeavesNoOtherTrace(PuzzleLevelEnterType route, int cost)
    {
        builder.Open(Level, options: new() { Kind = StairPlay.Of(route) });
        // The cost is taken when the level opens, before any piece is placed.
        Assert.Equal(-cost, KeysOf(route));

        builder.Place("A01");
        // Nothing is saved under the level itself, so building it in the ordinary way isn't
        // affected.
        Assert.Equal("", Player.GetPuzzleProgress(Level));
        builder.PlaceAll();
        // The last piece brings the cost back, but neither a reward nor a finished level.
        Assert.Equal((0, false, false), (KeysOf(route), Play.Reward.IsDue, Player.GetFinishStatus(Level)));

        builder.Leave();
        Assert.Same(OrdinaryPlay.Instance, Play.Kind);
    }

    [Theory]
    [InlineData(PuzzleLevelEnterType.ClimbTowerFragment, 0, "A01")]
    [InlineData(PuzzleLevelEnterType.ClimbTowerAroundWorld, 1, "")]
    public void ATowerLevelThatWasSavedForAVideoGoesOnForFreeOnlyInItsOwnTower(PuzzleLevelEnterType next, int cost, string placed)
    {
        builder.Open(Level, options: new() { Kind = StairPlay.Of(PuzzleLevelEnterType.ClimbTowerFragment) });
        builder.Place("A01");
        // Marks the departure as one for a video, so leaving keeps the placed piece for this
        // tower.
        Play.BeginTowerVideo(WatchVideoRewardType.TIPS);
        builder.Leave();

        // Read after the first visit, so only the second start is measured. The same tower takes
        // nothing and still has A01; the other takes 1 and begins empty.
        var before = KeysOf(next);
        builder.Open(Level, options: new() { Kind = StairPlay.Of(next) });

        Assert.Equal(cost, before - KeysOf(next));
        Assert.Equal(placed, string.Join(' ', Placed));
    }

    [Fact]
    public void AStartThatFailsOnABundleGivesTheCostBackAndReturns()
    {
        builder.App.Get<GameWatch>().Allow("ramenshop");
        AssetProvider.Instance.UseSimulatedPath = false;
        // The bundles are marked as downloaded and then the server is stopped. The start thus gets
        // past the download and fails only when it needs the files.
        foreach (var bundle in BundleNames.ToPlay(Level)) AssetProvider.Instance.SetLevelDownLoaded(bundle);
        builder.App.Get<Desktop.LocalServer>().Stop();

        Play.StartPuzzle(Level, new() { Kind = StairPlay.Of(PuzzleLevelEnterType.TROY) });
        builder.App.RunUntil(() => UIManager.Instance.CurrentScreen != GameState.NONE, seconds: 60);

        Assert.Equal((0, false), (KeysOf(PuzzleLevelEnterType.TROY), Play.IsEnterBattle));
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.Loading));
    }

    [Fact]
    public void ALevelThatIsNotOnTheDeviceCostsNothingUntilItIsThere()
    {
        var starts = 0;
        Play.LevelStarting.Add(_ => starts++);
        AssetProvider.Instance.UseSimulatedPath = false;

        Play.StartPuzzle(Level, new() { Kind = StairPlay.Of(PuzzleLevelEnterType.TROY) });
        // Without the simulated path the level must be fetched first; until then it neither starts
        // nor costs anything.
        Assert.Equal((0, 0), (starts, KeysOf(PuzzleLevelEnterType.TROY)));

        builder.App.RunUntil(() => Play.Scene != null, seconds: 60);
        // A second start while a level is open is ignored: the count stays at 1 and the current
        // level stays the same.
        Play.StartPuzzle(PuzzleName.KyotoPagoda);
        Assert.Equal((1, -150, Level), (starts, KeysOf(PuzzleLevelEnterType.TROY), Play.CurrentLevel));
    }

    [Fact]
    public void AScreenThatIsChosenInALevelLeadsBackToWhereTheLevelWasStarted()
    {
        var ui = UIManager.Instance;
        builder.Game.Open(GameState.KitInfoPanel);
        builder.Open(Level);
        // The action waits until the level is left; only then does the store open.
        Play.LeadTo(() => ui.ShowUI(GameState.StorePanel));
        builder.Leave();
        Assert.Equal(GameState.StorePanel, ui.CurrentScreen);

        // Going back from the store skips the level and leads to the panel from which it was
        // opened.
        ui.Back(GameState.StorePanel);

        Assert.Equal(GameState.KitInfoPanel, ui.CurrentScreen);
    }

    [Fact]
    public void ALevelCanBeStartedInAnyFrameAfterAnotherIsLeft()
    {
        Player.SetFinishStatus(PuzzleName.KyotoTeaHouse, false);
        // Tries every gap from 0 to 9 frames, so that the new start meets the change of scene at
        // different moments.
        for (var frames = 0; frames < 10; frames++)
        {
            builder.Open(Level);
            Play.ExitBattle();
            builder.App.Frames(frames);
            Play.StartPuzzle(PuzzleName.KyotoTeaHouse);

            // The home scene may still come, and must not get the level's screen.
            builder.App.RunUntil(() => !UIManager.Instance.IsOpenPanel(GameState.BattleUI));
            // The wait for the old screen to close has to come first, or that screen would satisfy
            // this one.
            builder.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.BattleUI));
            // The frame count stands on both sides only so that a failure names its round.
            Assert.Equal((frames, "LevelKyotoTeaHouse"), (frames, builder.App.Get<Scenes>().Active));
            Assert.Equal(16, Slots.Count());
            builder.Leave();
        }
    }

    [Fact]
    public void ALevelThatIsLeftWhileItLoadsDoesNotOpen()
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        Play.StartPuzzle(Level);
        builder.App.Frames();
        builder.Leave();
        // Gives a late load the time to show itself, if it wasn't stopped.
        builder.App.Run(2);

        Assert.NotEqual($"Level{Level}", builder.App.Get<Scenes>().Active);
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.Loading));
    }

    /// <summary>
    /// Three completed levels bring the offer; from four on the function is active without one.
    /// </summary>
    [Theory]
    [InlineData(2, false, false, 1)]
    [InlineData(3, true, false, 1)]
    [InlineData(4, false, true, 4)]
    [InlineData(500, false, true, 2)]
    public void StitchingIsOfferedAtItsCountAndGivenSilentlyBeyondIt(int completed, bool isOffered, bool isActive, int row)
    {
        Player.SetLevelCompleteCount(completed);
        // This is no valid JSON, so the outcome must come from the number of completed levels and
        // not from what was stored.
        UserDataManager.Instance.SetString(OneClickStitchingDataModule.OneClickStitchingKey, "{damaged");
        OneClickStitchingDataModule.Instance.Refresh();

        var stitching = OneClickStitchingDataModule.Instance;
        Assert.Equal((isOffered, isActive, row), (stitching.CheckIsPush(), stitching.GetIsActive(), stitching.GetCurrentTableData()!.Id));
    }

    /// <summary>Against the keys with which the test has begun.</summary>
    private static int KeysOf(PuzzleLevelEnterType route) => TimedActivities.Of(route)!.GetHadKeyCount() - Keys;
}
