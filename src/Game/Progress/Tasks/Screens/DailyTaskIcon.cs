/*
 * Supplies FeatureEntrance with the panel to open, the conditions for being open and for the red
 * point, and the signal that tells of a change, all but the panel taken from DailyTaskManager. A
 * click shows the panel and then sends two analytics events.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Progress;

/// <summary>The entrance of the tasks on my world.</summary>
public sealed class DailyTaskIcon : FeatureEntrance
{
    protected override GameState Panel => GameState.DailyTaskPanel;

    protected override bool IsOpen => DailyTaskManager.Instance.IsActivated();

    protected override int ModelsNeeded => 0;

    protected override bool HasRedPoint => DailyTaskManager.Instance.CanShowRedPoint();

    protected override IEnumerable<Signal> Changes => [DailyTaskManager.Instance.RedPointChanged];

    public override void OnEnterClick()
    {
        UIManager.Instance.ShowUI(Panel, UIGroup.SECOND);
        OstrelMgr.Instance.SendAfData("daily_enter", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.daily_click, 1);
    }
}
