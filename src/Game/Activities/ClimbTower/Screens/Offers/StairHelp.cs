/*
 * Fills a panel with the rules of the activity that its Route selects: a line of dates if there is
 * one, then the lines StairScreens holds for that route, built from the kit's name. ShowGuide
 * points a spoken guide step at Frame.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The rules of a stair event or climb tower.</summary>
public sealed class StairHelp : StairPanel
{
    private const int RulesStep = 2;

    public RuleList Rules = null!;
    public SceneObject Frame = null!;

    /// <summary>The last step of the tower's guide.</summary>
    internal void ShowGuide() => GuideMgr.Instance.Show(
        UIGroup.SECOND, GuideStep.Spoken(GuideIdType.ClimbTower, RulesStep, Texts.Get(TextId.RulesGuide), null) with
        {
            Target = Frame,
            DialogPosition = new(0, -300, 0),
            HidesHand = true,
        });

    protected override void OnStart()
    {
        // An activity without an end gets no line of dates, so its text starts with the first
        // rule.
        string[] dates = Activity.End is null ? [] : [Texts.Labelled(TextId.EventTime, Texts.Days(Activity.FirstDay, Activity.LastDay))];
        Rules.Show(string.Join('\n', [.. dates, .. Screens.Rules(KitName)]));
    }

    private void OnCloseClick() => Close();
}
