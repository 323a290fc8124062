/*
 * Leads through the first visit in three steps, each of which passes the next as its callback: the
 * greeting, the tip of the first buff, and the button for the rules. The panel or the round can
 * end between two steps, so the later ones check again before they touch the track.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The first visit: a greeting, the first buff on the track, then the rules.</summary>
internal sealed class LimitedCollectGuide(LimitedCollectPanel panel)
{
    private const GuideIdType Guide = GuideIdType.LimitedCollect;
    private const int GreetingStep = 0;

    private static List<LimitedCollectTaskMsgData> Targets => LimitedCollectManager.Instance.GetTaskList();

    /// <summary>
    /// Searched anew on each use, since the list can change between steps; -1 means that there is
    /// no buff.
    /// </summary>
    private static int BuffIndex => Targets.FindIndex(target => target.exchageType == LimitedCollectRewardType.Buff);

    public void TryStart()
    {
        if (BuffIndex < 0 || !GuideHelper.Instance.IsCanStartGuide(Guide)) return;

        HomeUi.Close(GameState.ActivityCountdownPanel);
        // Scrolled now, so that the buff is in view when the second step points at its tile.
        panel.Exchange.Track.ScrollTo(BuffIndex);
        Show(GreetingStep, panel.Kits.Owner, Texts.Get(TextId.CollectGuideStart), ShowBuff);
    }

    private static void Show(int step, SceneObject target, string message, Action next) =>
        GuideMgr.Instance.Show(UIGroup.FIRST, GuideStep.Spoken(Guide, step, message, next) with
        {
            Target = target,
            DialogPosition = new(0, -30, 0),
            HidesHand = step == GreetingStep,
        });

    private void ShowBuff()
    {
        // The round may have ended during the greeting.
        if (panel == null || BuffIndex < 0) return;

        var name = GoodItemsManager.Instance.GetIconName((GoodsType)Targets[BuffIndex].typeId);
        panel.Exchange.ShowTip(BuffIndex);
        Show(1, panel.Exchange.Track.Steps[BuffIndex].Tile, Texts.Get(TextId.CollectGuideBuff, name, name), ShowRules);
    }

    private void ShowRules()
    {
        if (panel == null) return;

        // The tip would otherwise stay until its own timer runs out.
        panel.Exchange.HideTip();
        Show(2, panel.HelpBtn, Texts.Get(TextId.CollectGuideRules), () => LimitedCollectPanel.ShowHelp(isGuide: true));
    }
}
