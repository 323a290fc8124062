/*
 * Prepares a player for looking at the workshop's screens. Advance silences the daily popups and
 * gives an active workshop's veteran fragments to trade. TryOpen fills the requested panel with
 * sample values, and returns false for a state it does not know. The two card game screens share
 * Deal, which has to run before they open because they show a dealt round.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>Spares prepared players the workshop's announcement and end reminder, and opens its screens with something to show.</summary>
public sealed class WorkShopPlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage)
    {
        var endReminder = OverallActivityManager.Instance.GetActPopCountdownTimeKey(OverallActivityType.WorkShop);
        // The far date keeps both flags set, so neither popup comes up; ResetWorkshopHints brings
        // the announcement back by moving its date to yesterday.
        foreach (var key in new[] { WorkShopKeys.Announced, endReminder }) new DailyFlag(key).SetUntil(TimeManager.Now.AddYears(100));
        if (stage == PlayerStage.Veteran && WorkShopManager.Instance.IsActivated()) new WorkShopDebugOptions().GetFragments();
    }

    public bool TryOpen(GameState state)
    {
        switch (state)
        {
            case GameState.WorkShopRewardPanel:
                // If the panel does not open, Show is skipped, yet the state still counts as
                // handled.
                HomeUi.Open<WorkShopRewardPanel>(state).OrNone()?.Show(PuzzleName.PragueStoneBridge);
                return true;
            case GameState.WorkShopCompensationPanel:
                HomeUi.Open<WorkShopCompensationPanel>(state).OrNone()?.Show(250);
                return true;
            case GameState.CouplecardPanel:
                Deal();
                UIManager.Instance.ShowUI(state);
                return true;
            case GameState.CouplecardEndPanel:
                Deal().AddCouple([1, 1, 2, 3, 4, 6]);
                HomeUi.Open<CouplecardEndPanel>(state).OrNone()?.Init(CouplecardResult.Success);
                return true;
            default:
                return false;
        }
    }

    private static CouplecardGameDataModule Deal()
    {
        CouplecardGameDataModule.Instance.Deal(1, isGuide: false, App.Current.Rng);
        return CouplecardGameDataModule.Instance;
    }
}
