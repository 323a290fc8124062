/*
 * Holds the table of level kinds, one shared StairPlay per route, from which Of picks by comparing
 * Route. An entry names only what departs from the defaults: a best time is kept, no member bonus
 * is given and ReportEvents is 0. The screens and numbers set here are read by the rest of the
 * class when a level starts, ends or is given up.
 */
using Brenvale.Game.Puzzle;
using static Brenvale.Game.Puzzle.PuzzleLevelEnterType;
using static Brenvale.Game.Ui.GameState;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>How the levels of each stair event and climb tower differ.</summary>
public sealed partial class StairPlay
{
    /// <summary>
    /// Each route may stand here once, since the search stops at the first match; the order is
    /// otherwise free. Entries without ReportEvents send no general activity reports, except that
    /// FASTFURIOUS still reports how its levels end.
    /// </summary>
    private static readonly StairPlay[] all =
    [
        new(UPSTAIR)
        {
            // This entry alone turns HasBestTime off, so KeepsBestTime is false for it and true
            // for the others.
            Victory = ChristmasResultVictoryPanel,
            Failure = ChristmasResultFailurePanel,
            GiveUp = GiveUpPanel,
            TipPause = 0,
            HasBestTime = false,
            VictoryDelay = 1.5f,
            CanSkipDelay = false,
            ReportEvents = 1,
        },
        new(FLOURISHCHANGAN)
        {
            Victory = FlourishChangAnResultVictoryPanel,
            Failure = FlourishChangAnResultFailurePanel,
            GiveUp = FlourishChangAnGiveUpPanel,
            Shop = FlourishChangAnBuyPropsAndTipsPanel,
            TipPause = 0,
            ReportEvents = 2,
        },
        new(TROY)
        {
            Victory = TroyResultVictoryPanel,
            Failure = TroyResultFailurePanel,
            GiveUp = TroyGiveUpPanel,
            Shop = TroyBuyPropsPanel,
            ReportEvents = 4,
        },
        new(FASTFURIOUS)
        {
            Victory = FastFuriousResultVictoryPanel,
            Failure = FastFuriousResultFailurePanel,
            GiveUp = FastFuriousGiveUpPanel,
            Shop = FastFuriousBuyPropsPanel,
            HasBonus = true,
        },
        new(ClimbTowerFragment)
        {
            Victory = ClimbTowerFramentResultVictoryPanel,
            Failure = ClimbTowerFramentResultFailurePanel,
            GiveUp = ClimbTowerFramentGiveUpPanel,
            Shop = ClimbTowerFramentBuyPropsPanel,
            HasBonus = true,
        },
        new(ClimbTowerAroundWorld)
        {
            Victory = ClimbTowerAroundWorldResultVictoryPanel,
            Failure = ClimbTowerAroundWorldResultFailurePanel,
            GiveUp = ClimbTowerAroundWorldGiveUpPanel,
            Shop = ClimbTowerAroundWorldBuyPropsPanel,
            HasBonus = true,
        },
        new(ClimbTowerDiversified)
        {
            Victory = ClimbTowerDiversifiedResultVictoryPanel,
            Failure = ClimbTowerDiversifiedResultFailurePanel,
            GiveUp = ClimbTowerDiversifiedGiveUpPanel,
            Shop = ClimbTowerDiversifiedBuyPropsPanel,
            HasBonus = true,
        },
    ];

    public static IReadOnlyList<StairPlay> All => all;

    /// <summary>
    /// The route must be in the table. For another one Array.Find returns null, and the exclamation
    /// mark only quiets the compiler, so the caller would fail at its first use of the result.
    /// </summary>
    public static StairPlay Of(PuzzleLevelEnterType route) => Array.Find(all, play => play.Route == route)!;
}
