using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The rules of a climb tower.</summary>
public sealed class StairHelp : StairPanel
{
    private const int RulesStep = 2;

    public Text RulesText = null!;
    public SceneObject Frame = null!;

    /// <summary>The last step of the tower's guide.</summary>
    internal void ShowGuide() => GuideMgr.Instance.Show(
        UIGroup.SECOND, GuideStep.Spoken(GuideIdType.ClimbTower, RulesStep, Texts.Get(TextId.RulesGuide), null) with
        {
            Target = Frame,
            DialogPosition = new(0, -300, 0),
            HidesHand = true,
            CompletesOnAnyTouch = true,
        });

    protected override void OnStart()
    {
        var dates = $"{Texts.Date(Tower.FirstDay)} - {Texts.Date(Tower.LastDay)}";
        List<string> rules =
        [
            Texts.Labelled(TextId.EventTime, dates), Texts.Get(TextId.StairRuleCards, 3, 1), Texts.Get(TextId.StairRuleKeys),
            IsWorldTour ? Texts.Get(TextId.TourRuleTop, KitName, CharacterName) : Texts.Get(TextId.StairRuleTop, KitName),
            Texts.Get(TextId.StairRuleTime), Texts.Get(TextId.StairRuleMoreKeys), Texts.Get(TextId.StairRuleTickets),
        ];
        RulesText.Text = string.Join("\n", rules);
    }

    private static string CharacterName => ClimbTowerAroundWorldActivityManager.Instance.CharacterName;

    private void OnCloseClick() => Close();
}
