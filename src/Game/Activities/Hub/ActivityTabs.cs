using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Hub;

/// <summary>What the tab order and the tab table say about the hub's activities.</summary>
public static class ActivityTabs
{
    private const string DefaultIcon = "icons/calendar";

    extension(OverAllActivityBase activity)
    {
        /// <summary>The entrance may show its icon.</summary>
        public bool WantsAttention => activity.IsShowMainIcon() && activity.IsShowRedPoint();
    }

    extension(OverallActivityManager hub)
    {
        /// <summary>The activities that have a manager, in the order of their tabs.</summary>
        public IEnumerable<OverAllActivityBase> ActivitiesInOrder() =>
            hub.OverallActivityTypeSortDic.Values.Select(hub.GetActivity).OfType<OverAllActivityBase>();

        /// <summary>The running tie-ins, or all others: the bar never shows both. What the player has finished comes last.</summary>
        public List<OverAllActivityBase> RunningActivities(bool ofTieIns) =>
        [
            .. hub.ActivitiesInOrder().Where(activity => activity.IsEntityModel() == ofTieIns && activity.IsOverAllActivated())
                .OrderBy(activity => activity.IsOverAllFinished()),
        ];

        public bool IsEntityModelType(int position) => hub.At(position)?.IsEntityModel() == true;

        /// <summary>The text of a tab's name; 0 without a row.</summary>
        public int GetNameActivityIdWithActType(OverallActivityType kind) => RowOf(kind)?.NameId ?? 0;

        /// <summary>The name of a tab's panel and top strip; empty without a row.</summary>
        public string GetTabsPanelPath(OverallActivityType kind) => RowOf(kind)?.TabPath ?? "";

        /// <summary>The default icon for none.</summary>
        public Sprite? GetMainIcon(OverallActivityType kind) => Resources.Load<Sprite>(RowOf(kind)?.IconPath ?? DefaultIcon);

        private OverAllActivityBase? At(int position) => hub.GetActivity(hub.GetOverallActivitySortType(position));
    }

    private static OverallActivityConfig_tabsbar_cn? RowOf(OverallActivityType kind) =>
        LocalModelManager.Instance.OverallActivityConfig_tabsbar_cn.GetBeanById((int)kind);
}
