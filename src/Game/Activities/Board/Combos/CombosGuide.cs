/*
 * Leads a first visit through three steps: 0 greets and points at the reward, 1 points at the help
 * button, 2 explains the open rules. Steps 0 and 1 each name the method that continues the guide,
 * ending with OpenHelp. Step 2 is static and is shown by whoever holds the rules object.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>The first visit: the model that can be won, then the rules.</summary>
internal sealed class CombosGuide(CombosPopPanel panel)
{
    private const GuideIdType Guide = GuideIdType.Combos;

    /// <summary>False when it is done already.</summary>
    public bool TryStart()
    {
        // The caller learns from false that no guide was shown.
        if (!GuideHelper.Instance.IsCanStartGuide(Guide)) return false;

        var kit = LevelNames.Of((Kit)CombosPopManager.Instance.GetLevelKitId());
        var greeting = Texts.Get(TextId.EventWelcome, Texts.Get(TextId.ComboChallenge), kit);
        // Any touch completes the greeting, and ShowHelpButton is its follow-up.
        GuideMgr.Instance.Show(UIGroup.FIRST, GuideStep.Spoken(Guide, 0, greeting, ShowHelpButton) with
        {
            Target = panel.GuideRewardObj,
            DialogPosition = new(0, -300, 0),
            HidesHand = true,
            CompletesOnAnyTouch = true,
        });
        return true;
    }

    /// <summary>The last step, over the open rules.</summary>
    public static void ExplainHelp(SceneObject rules) =>
        GuideMgr.Instance.Show(UIGroup.SECOND, GuideStep.Spoken(Guide, 2, Texts.Get(TextId.RulesGuide), null) with
        {
            Target = rules,
            DialogPosition = new(0, -300, 0),
            HidesHand = true,
            CompletesOnAnyTouch = true,
        });

    private void ShowHelpButton()
    {
        // The round may have ended during the greeting.
        if (panel == null) return;

        // This step has no text and, unlike the other two, does not complete on any touch or hide
        // the hand, so the player is led to the button itself.
        GuideMgr.Instance.Show(UIGroup.FIRST, GuideStep.Spoken(Guide, 1, "", OpenHelp) with { Target = panel.HelpBtn });
    }

    /// <summary>
    /// Guided is passed as the panel's input to mark this opening as part of the guide.
    /// </summary>
    private static void OpenHelp() =>
        UIManager.Instance.ShowUIWithInputData(GameState.CombosPopHelpPanel, UIGroup.SECOND, CombosPopHelpPanel.Guided);
}
