/*
 * Runs two spoken steps: the first points at the model pages, and its follow-up points at the help
 * button, which leads into the rules in guide mode. Nothing is shown once the workshop is
 * finished.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The first visit: the models, then the way to the rules, which explain the rest.</summary>
internal static class WorkShopGuide
{
    private const GuideIdType Guide = GuideIdType.WorkShop;

    public static void Start(WorkShopChallengePanel panel)
    {
        if (WorkShopManager.Instance.IsFinished()) return;
        var (name, kit) = (Texts.Get(TextId.WorkshopName), LevelNames.Of((Kit)WorkShopManager.Instance.GetLevelKitId()));
        Show(0, panel.Pages.Owner, Texts.Get(TextId.EventWelcome, name, kit), () =>
        {
            // The strip is looked up only when the first step is done; without one the guide ends
            // there.
            if (WorkShopManager.Instance.TopInfo.OrNone() is { } strip) Show(1, strip.HelpBtnObj, "", strip.OpenGuideHelp);
        });
    }

    private static void Show(int step, SceneObject target, string message, Action next)
    {
        // Checked anew for each step.
        if (GuideHelper.Instance.IsCanStartGuide(Guide))
            GuideMgr.Instance.Show(UIGroup.SECOND, GuideStep.Spoken(Guide, step, message, next) with { Target = target });
    }
}
