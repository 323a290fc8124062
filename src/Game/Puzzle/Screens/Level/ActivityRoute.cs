using System.Collections.Frozen;
using static Brenvale.Game.Puzzle.PuzzleLevelEnterType;
using static Brenvale.Game.Ui.GameState;

namespace Brenvale.Game.Puzzle;

/// <summary>How the level screen differs for a level that was entered from an activity.</summary>
/// <param name="Shop">Sells tips once the level's tip videos are used up; none where they never are.</param>
internal sealed record ActivityRoute(GameState Victory, GameState Failure, GameState GiveUp, GameState Shop = GameState.NONE)
{
    private static readonly FrozenDictionary<PuzzleLevelEnterType, ActivityRoute> All = new Dictionary<PuzzleLevelEnterType, ActivityRoute>
    {
        [UPSTAIR] = new(ChristmasResultVictoryPanel, ChristmasResultFailurePanel, GiveUpPanel)
        {
            TipPause = 0,
            KeepsBestTime = false,
            VictoryDelay = 1.5f,
            CanSkipDelay = false,
        },
        [FLOURISHCHANGAN] = new(
            FlourishChangAnResultVictoryPanel, FlourishChangAnResultFailurePanel, FlourishChangAnGiveUpPanel,
            FlourishChangAnBuyPropsAndTipsPanel)
        {
            TipPause = 0,
        },
        [TROY] = new(TroyResultVictoryPanel, TroyResultFailurePanel, TroyGiveUpPanel, TroyBuyPropsPanel),
        [FASTFURIOUS] = new(
            FastFuriousResultVictoryPanel, FastFuriousResultFailurePanel, FastFuriousGiveUpPanel,
            FastFuriousBuyPropsPanel),
        [ClimbTowerFragment] = new(
            ClimbTowerFramentResultVictoryPanel, ClimbTowerFramentResultFailurePanel, ClimbTowerFramentGiveUpPanel,
            ClimbTowerFramentBuyPropsPanel),
        [ClimbTowerAroundWorld] = new(
            ClimbTowerAroundWorldResultVictoryPanel, ClimbTowerAroundWorldResultFailurePanel, ClimbTowerAroundWorldGiveUpPanel,
            ClimbTowerAroundWorldBuyPropsPanel),
        [ClimbTowerDiversified] = new(
            ClimbTowerDiversifiedResultVictoryPanel, ClimbTowerDiversifiedResultFailurePanel, ClimbTowerDiversifiedGiveUpPanel,
            ClimbTowerDiversifiedBuyPropsPanel),
        [ChallengeStar] = new(ChallengeStarResultVictoryPanel, ChallengeStarResultFailurePanel, ChallengeStarGiveUpPanel)
        {
            KeepsBestTime = false,
        },
    }.ToFrozenDictionary();

    /// <summary>The route of the running level; null for an ordinary one.</summary>
    public static ActivityRoute? Current => Of(PuzzleManager.Instance.EnterLevelType);

    public static ActivityRoute? Of(PuzzleLevelEnterType type) => All.GetValueOrDefault(type);

    public static bool IsResult(GameState panel) => All.Values.Any(route => panel == route.Victory || panel == route.Failure);

    /// <summary>Seconds for which a tip stops the countdown.</summary>
    public float TipPause { get; private init; } = 6;

    public bool KeepsBestTime { get; private init; } = true;

    /// <summary>Seconds for which the finished model is shown before the victory screen.</summary>
    public float VictoryDelay { get; private init; } = 5;

    public bool CanSkipDelay { get; private init; } = true;
}
