/*
 * Prepares a player's combo challenge in two ways. Advance marks the announcement, the end
 * reminder and, for rich players, the guide as done. TryOpen either plays trial runs to reach a
 * certain state or shows a dialog with sample data from DataOf.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Board;

/// <summary>Spares prepared players the combo challenge's announcement and guide, and opens its dialogs with something to show.</summary>
public sealed class CombosPlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage)
    {
        // The reminder's key comes from the activity hub, so it must be asked for rather than
        // written out here.
        var endReminder = OverallActivityManager.Instance.GetActPopCountdownTimeKey(OverallActivityType.CombosPop);
        // A daily flag set a hundred years ahead keeps both from appearing again.
        foreach (var key in new[] { CombosPopManager.AnnouncedKey, endReminder })
            new DailyFlag(key).SetUntil(TimeManager.Now.AddYears(100));
        if (stage == PlayerStage.Rich) GuideHelper.Instance.ForceFinishModule(GuideIdType.Combos, true);
    }

    public bool TryOpen(GameState state)
    {
        // These four states only have the player prepared: DataOf knows none of them, so false is
        // returned and nothing is shown here. Play waits for its replies and then sets the exact
        // counts; for 130 likes, a player with 100 gets 30 more and one with 150 loses 20.
        if (state is GameState.CombosPopExchangePanel) CombosTrialRuns.Play(130, 12, 16);
        if (state is GameState.CombosPopSuppPropsDialog) CombosTrialRuns.Play(82, 11, 16);
        if (state is GameState.CombosPopSuppStarsDialog) CombosTrialRuns.Play(100, 16, 9);
        if (state is GameState.CombosPopEndExchangePanel) CombosTrialRuns.Play(24, 6, 3);
        // Null means there is nothing to show, and the caller is told so by false.
        if (DataOf(state) is not { } data) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }

    /// <summary>
    /// The samples are made up on the spot, except the won model, which comes from the manager.
    /// </summary>
    private static object? DataOf(GameState state) => state switch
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

    /// <summary>
    /// Arguments go in the order likes, hearts, stars: Some(6, 4, 3) gives 6 likes, 4 hearts and 3
    /// stars.
    /// </summary>
    private static List<CombosPopItemData> Some(int likes, int hearts, int stars) =>
        [new(PopItemsType.Like, likes), new(PopItemsType.Heart, hearts), new(PopItemsType.Star, stars)];
}
