/*
 * Leads a new player through two guide steps. TryStart shows step 0 over the panel's floors and
 * hands it ShowHelpButton as its callback; that shows step 1 on the help button, whose own
 * callback opens the rules in guide mode.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>The first visit: the stars, then the way to the rules, which explain the rest.</summary>
internal sealed class StarGuide(ChallengeStarMainPanel panel)
{
    private const GuideIdType Guide = GuideIdType.ChallengeStar;

    /// <summary>
    /// Looked up anew at each use, and null while the activity bar cannot be found.
    /// </summary>
    private static ChallengeStarActivityTopInfo? Strip => HomeUi.Find<OverallActivityBar>(GameState.OverallActivtyBar).OrNone()?
        .Owner.GetBelow<ChallengeStarActivityTopInfo>();

    /// <summary>False when it is done already.</summary>
    public bool TryStart()
    {
        if (!GuideHelper.Instance.IsCanStartGuide(Guide)) return false;

        var kit = LevelNames.Of((Kit)ChallengeStarManager.Instance.GetLevelKitId());
        Show(GuideStep.Spoken(Guide, 0, Texts.Get(TextId.EventWelcome, Texts.Get(TextId.StarChallenge), kit), ShowHelpButton) with
        {
            Target = panel.Floors.Owner,
            DialogPosition = new(0, -420, 0),
            HidesHand = true,
            CompletesOnAnyTouch = true,
        });
        return true;
    }

    private static void Show(GuideStep step) => GuideMgr.Instance.Show(UIGroup.FIRST, step);

    private static void ShowHelpButton()
    {
        // Without the strip there is no button to point at, so the guide stops after step 0.
        if (Strip.OrNone() is { } strip)
            Show(GuideStep.Spoken(Guide, 1, "", () => strip.OpenHelp(isGuide: true)) with { Target = strip.HelpBtn });
    }
}
