using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tower;

/// <summary>Introduces the Sky Tower on the first visit and the attribute towers on a later one. Both end at the rules.</summary>
internal static class TowerGuide
{
    private const GuideIdType Sky = GuideIdType.Tower, Attribute = GuideIdType.AttributeTower;

    public static void Start(TowerSelectPanel panel)
    {
        var guide = GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.TowerSelectUI);
        if (guide == Sky) Show(Sky, 0, panel.Sky.Owner, Texts.Get(TextId.TowerGuideSky), panel.Sky.OnOpen);
        else if (guide == Attribute && panel.FirstOpenTower.OrNone() is { } card)
        {
            Show(Attribute, 0, card.Owner, Texts.Get(TextId.TowerGuideAttribute), () =>
                Show(Attribute, 1, panel.MoreDesObj, "", panel.ExplainRules));
        }
    }

    /// <summary>False when the Sky Tower needs no introduction any more.</summary>
    public static bool GoOn(TowerMainPanel panel)
    {
        if (!GuideHelper.Instance.IsCanStartGuide(Sky)) return false;

        Show(Sky, 1, panel.TipsBtnObj, Texts.Get(TextId.TowerGuideFloors), panel.ExplainRules);
        return true;
    }

    private static void Show(GuideIdType guide, int step, SceneObject target, string message, Action next) =>
        GuideMgr.Instance.Show(UIGroup.SECOND, GuideStep.Spoken(guide, step, message, next) with { Target = target });
}
