/*
 * Brings a player into a state in which a given combo panel can be opened. TryOpen first plays
 * trial runs for the panels that depend on a run's outcome, then lets the base class open the
 * state, while DataOf supplies sample input for panels that need some.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Prepares players for the combo challenge.</summary>
public sealed class CombosPlayerSetup()
    : EventPlayerSetup(OverallActivityType.CombosPop, CombosPopManager.AnnouncedKey, GuideIdType.Combos)
{
    public override bool TryOpen(GameState state)
    {
        // The runs must be over before the base call below, since these panels show what the runs
        // led to. States not listed here go straight to the base class.
        if (state is GameState.CombosPopExchangePanel) CombosTrialRuns.Play(130, 12, 16);
        if (state is GameState.CombosPopSuppPropsDialog) CombosTrialRuns.Play(82, 11, 16);
        if (state is GameState.CombosPopSuppStarsDialog) CombosTrialRuns.Play(100, 16, 9);
        if (state is GameState.CombosPopEndExchangePanel) CombosTrialRuns.Play(24, 6, 3);
        return base.TryOpen(state);
    }

    protected override void PlayHalf() => CombosTrialRuns.Play(82, 11, 16);

    /// <summary>
    /// The type has to suit the panel's Init: the pack panel ignores anything but
    /// CombosPopComonOnPackData, while the stars panel prints its value, so 1 reads "×1". In the
    /// sample result the vipPops are half the basePops, rounded down, as in 9 hearts and 4.
    /// </summary>
    protected override object? DataOf(GameState state) => state switch
    {
        GameState.CombosPopComonOnBagPanel => new CombosPopComonOnPackData(Some(20, 4, 2), 40),
        GameState.CombosPopRewardKitPanel => CombosPopManager.Instance.WonModelOf(PuzzleName.NeonArcadeGameHall),
        GameState.CombosPopAdGetStarsPanel => 1,
        GameState.CombosPopResultPanel => new CombosPopResultsSyncData
        {
            score = 6425,
            basePops = [.. Some(12, 9, 6), new(PopItemsType.ExcellentLike, 28)],
            vipPops = [.. Some(6, 4, 3), new(PopItemsType.ExcellentLike, 14)],
            combosPopData = [new(4, 14), new(3, 12), new(2, 10)],
            giftData = new() { giftType = CombosGiftType.Coins, giftRate = 50, giftPriceVal = 800, giftReward = Some(6, 4, 3) },
        },
        _ => null,
    };

    private static List<CombosPopItemData> Some(int likes, int hearts, int stars) =>
        [new(PopItemsType.Like, likes), new(PopItemsType.Heart, hearts), new(PopItemsType.Star, stars)];
}
