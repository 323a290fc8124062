using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The bar's row of tabs.</summary>
public sealed class ActivityTabStrip : Component
{
    public ActivityTab ToggleItem = null!;

    private readonly List<ActivityTab> tabs = [];
    private OverAllActivityBase? marked;

    public event Action<OverAllActivityBase>? Chosen;

    /// <summary>Makes the tabs again only when the activities differ; refreshes their red points.</summary>
    public void Show(List<OverAllActivityBase> activities)
    {
        if (!activities.SequenceEqual(tabs.Select(tab => tab.Activity)))
        {
            tabs.ForEach(tab => tab.Owner.Destroy());
            tabs.Clear();
            tabs.AddRange(activities.Select(MakeTab));
            CentreMarked();
        }

        tabs.ForEach(tab => tab.Refresh(tab.Activity == marked));
    }

    public void Mark(OverAllActivityBase? activity)
    {
        marked = activity;
        tabs.ForEach(tab => tab.Refresh(tab.Activity == marked));
        CentreMarked();
    }

    private void CentreMarked() => Owner.Get<ScrollView>()!.Centre(tabs.FindIndex(tab => tab.Activity == marked), tabs.Count);

    private ActivityTab MakeTab(OverAllActivityBase activity)
    {
        var tab = ToggleItem.AddCopy();
        tab.Init(activity, () => Chosen.Raise(activity));
        return tab;
    }
}
