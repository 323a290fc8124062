/*
 * Finishes one model seven times in a row and checks which best time is left in the store. Each
 * case writes a starting time, finishes the level in its own way, reads the time back and replays
 * the level for the next case. The cases share one open screen, so each depends on Replay having
 * brought the level back.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Tests.Puzzle.Screens;

public sealed class BestTimeTests : LevelScreenTest
{
    private const PuzzleName Model = PuzzleName.RamenShop;

    // What is stored for a model that only the prop has finished.
    private const float NoTime = -1;

    /// <summary>A case without an expected time expects the one that the building has taken.</summary>
    [Fact]
    public void OnlyAFasterBuildingByHandChangesABestTime()
    {
        (float Before, Action Finish, float? After)[] cases =
        [
            (0, UseProp, NoTime), (NoTime, Build, null), (1, Build, 1), (999, UseProp, 999), (999, Stitch, 999), (999, Build, null),
            (999, BuildAfterVideo, null),
        ];
        Open(Model);
        foreach (var (before, finish, after) in cases)
        {
            Store.SetFloat(Play.CurrentLevelTimeKey, before);
            finish();
            App.RunUntil(() => Panel.HasFinished, seconds: 60);

            var best = Store.GetFloat(Play.CurrentLevelTimeKey);
            // With 999 stored and no expected time, the result has to fall between 1 and 100, so
            // the old value must have been replaced.
            if (after is { } expected) Assert.Equal(expected, best);
            else Assert.InRange(best, 1, 100);
            Replay();
        }
    }

    private void Replay()
    {
        App.RunUntil(() => UIManager.Instance.IsShown(GameState.puzzleResultPanel));
        Level.Wait(2);
        UIManager.Instance.HideUI(GameState.puzzleResultPanel);
        Level.Wait(1);
        Play.Replay();
        Level.Wait(2);
    }

    private void Build() => Level.FinishLevel();

    private void BuildAfterVideo()
    {
        // The hundred seconds between the two signals must not count: with them the time would
        // pass the upper bound of 100.
        AdsMgr.Instance.WatchVideoShow.Raise(true);
        Level.Wait(100);
        AdsMgr.Instance.WatchVideoShow.Raise(false);
        Build();
    }

    private void UseProp() => Panel.AutoFinish.Assemble();

    private void Stitch() => Play.Auto.StartByShare(100, isAutoFinish: false);
}
