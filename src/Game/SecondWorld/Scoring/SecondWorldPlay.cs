/*
 * Gives the rules by which a second-world level is opened, replayed and reported, on top of those
 * of ScoredPlay. The shared Instance holds no state: stars and finish status come from
 * SecondWorldManager, the figures of the run from SecondWorldPuzzleManager, whose StartPuzzle
 * falls back to this kind when none is given.
 */
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>A level of the second world, which can be played until it has all three stars.</summary>
public sealed class SecondWorldPlay : ScoredPlay
{
    private const int MostStars = 3;

    public static SecondWorldPlay Instance { get; } = new();

    public override bool HasStars => true;

    public override ResultScreen Result => new(GameState.SecondWorldResultPanel);

    public override bool IsExplained => true;

    public override bool AllowsAds => true;

    public override bool KeepsBestTime => true;

    public override int ReportCode => 2;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    public override int Enter(PuzzleName level)
    {
        ReportEntry(level, isReplay: false);
        return 0;
    }

    public override void OnReplay(PuzzleName level) => ReportEntry(level, isReplay: true);

    /// <summary>
    /// Besides a skipped level, one with three stars opens finished, and so does a finished one
    /// that has ad exception data. With two stars and no such data, it is built again.
    /// </summary>
    public override bool OpensFinished(PuzzleName level) => base.OpensFinished(level) || !CanImprove(level)
        || (World.GetFinishStatus(level) && World.IsHaveAdExceptionData(level));

    public override bool CanImprove(PuzzleName level) => World.GetPuzzleLevelStarNum(level) < MostStars;

    /// <summary>The server is told of it with the score.</summary>
    public override void OnTimed(PuzzleName level, float seconds) =>
        UserDataManager.Instance.SetFloat(PuzzleManager.Instance.CurrentLevelFinishTimeKey, seconds, KeyStore.Account);

    /// <summary>
    /// Must run before the scoring is reset, because it reads the run's figures: afterwards the
    /// report state would be 0 and the burn flag -1.
    /// </summary>
    public override void OnGivenUp(PuzzleName level)
    {
        var scoring = SecondWorldPuzzleManager.Instance;
        var gardenLevel = World.GetGardenLevel(SecondWorldManager.MainPropertyOf(level));
        ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.level_second_result, 0, World.GetIdByPuzzleName(level), scoring.GetSecondWorldReportState(),
            scoring.GetIsTriggerBurnFlag(), 0f, gardenLevel);
        World.IsThreeStarReplay = false;
    }

    private static void ReportEntry(PuzzleName level, bool isReplay) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.level_second_enter, isReplay ? 2 : 1, World.GetIdByPuzzleName(level));
}
