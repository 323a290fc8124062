using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The bar's row of tabs. Where they don't fit into the column, it grows into the room beside it.</summary>
public sealed class ActivityTabStrip : Component
{
    public ActivityTab ToggleItem = null!;

    private List<ActivityTab> tabs = [];
    private OverAllActivityBase? marked;

    public Signal<OverAllActivityBase> Chosen { get; } = new();

    private ScrollView View => Owner.Get<ScrollView>()!;

    /// <summary>Lays the tabs out again only when the activities differ; refreshes their red points.</summary>
    public void Show(List<OverAllActivityBase> activities)
    {
        if (!activities.SequenceEqual(tabs.Select(tab => tab.Activity)))
        {
            tabs = ToggleItem.ShowCopies(activities, (tab, activity) => tab.Init(activity, () => Chosen.Raise(activity)));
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

    protected override void OnLateFrame()
    {
        var (column, window) = (Owner.Parent!.Rect!.Width, App.Current.Screen.Width / Rect!.Canvas!.ScaleFactor);
        var width = Math.Max(column, Math.Min(View.Content!.Width, window));
        Rect.SizeDelta = Rect.SizeDelta with { X = width - column };
    }

    private void CentreMarked() => View.Centre(tabs.FindIndex(tab => tab.Activity == marked), tabs.Count);
}
