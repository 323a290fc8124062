/*
 * Offers debug actions that open the combo challenge, play trial runs with preset results, reset
 * its guide and show two of its panels. The run presets differ only in the three numbers given to
 * CombosTrialRuns.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>The debug tab of the combo challenge.</summary>
public sealed class CombosDebugOptions : IDebugOptions
{
    /// <summary>Finishes enough levels first, if it is still locked.</summary>
    public void OpenCombos()
    {
        // Unlocking has to come before opening.
        new ActivityDebugOptions().UnlockCombos();
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.CombosPop);
    }

    public void FinishRunsWithAllItems() => CombosTrialRuns.Play(110, 20, 20);

    public void FinishRunsWithFewHearts() => CombosTrialRuns.Play(130, 12, 16);

    /// <summary>
    /// The third number drops to 9, against 20 in the full preset; CombosPlayerSetup plays the same
    /// numbers before it opens the stars dialog.
    /// </summary>
    public void FinishRunsWithFewStars() => CombosTrialRuns.Play(100, 16, 9);

    public void FinishRunsWithFewItems() => CombosTrialRuns.Play(82, 11, 16);

    public void ResetCombosGuide() => GuideHelper.Instance.ForceFinishModule(GuideIdType.Combos, false);

    public void ShowEarnings() => UIManager.Instance.ShowUI(GameState.CombosPopRulePanel, UIGroup.SECOND);

    public void ShowTrialTimes() => UIManager.Instance.ShowUI(GameState.CombosTestConfigPanel, UIGroup.SECOND);
}
