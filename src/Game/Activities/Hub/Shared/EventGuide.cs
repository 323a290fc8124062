using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The first visit to an event: what can be won, then the way to the rules.</summary>
/// <param name="Name">The text of the event's name.</param>
/// <param name="Reward">What can be won.</param>
/// <param name="HelpBtn">Leads to the rules.</param>
/// <param name="OpenHelp">Opens the rules, which explain themselves in the last step.</param>
internal sealed record EventGuide(
    GuideIdType Guide, int Name, CalendarActivity Activity, SceneObject Reward, SceneObject HelpBtn, Action OpenHelp)
{
    private const int RulesStep = 2;

    /// <summary>The height of the greeting, which should not cover the reward.</summary>
    public float GreetingY { get; init; } = -300;

    /// <summary>The last step, over the open rules. A tap on their close button ends it and closes them, too.</summary>
    public static void ExplainRules(GuideIdType guide, SceneObject rules, Button close) =>
        GuideMgr.Instance.Show(UIGroup.SECOND, GuideStep.Spoken(guide, RulesStep, Texts.Get(TextId.RulesGuide), () => PassTap(close)) with
        {
            Target = rules,
            DialogPosition = new(0, -300, 0),
            HidesHand = true,
        });

    /// <summary>The tap that ended a step also presses a button that lay below the guide.</summary>
    public static void PassTap(Button covered)
    {
        if (covered != null && covered.Rect!.ScreenArea.Contains(InputState.Current.Pointer)) covered.Click();
    }

    /// <summary>False when it is done already.</summary>
    public bool TryStart()
    {
        if (!GuideHelper.Instance.IsCanStartGuide(Guide)) return false;

        // It would lie over the guide.
        HomeUi.Close(GameState.ActivityCountdownPanel);
        var greeting = Texts.Get(TextId.EventWelcome, Texts.Get(Name), LevelNames.Of((Kit)Activity.GetLevelKitId()));
        GuideMgr.Instance.Show(UIGroup.FIRST, GuideStep.Spoken(Guide, 0, greeting, ShowHelpButton) with
        {
            Target = Reward,
            DialogPosition = new(0, GreetingY, 0),
            HidesHand = true,
        });
        return true;
    }

    private void ShowHelpButton()
    {
        // The round may have ended during the greeting.
        if (HelpBtn == null) return;

        GuideMgr.Instance.Show(UIGroup.FIRST, GuideStep.Spoken(Guide, 1, "", OpenHelp) with { Target = HelpBtn });
    }
}
