/*
 * Runs the tab screen. OnStart subscribes to the hub's signals and opens in steps: first the tabs,
 * then Rebuild, which selects the wanted one. Select alone changes the selected activity; it
 * destroys the old content, loads the new panel and top strip, and notes the visit. RefreshTabs
 * runs every second and after news, updates the strip and notices when the selected activity has
 * stopped running.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The screen with a tab for every running activity; the selected one shows its panel and its top strip.</summary>
public sealed class OverallActivityBar : Component, IReopens
{
    private const string Templates = "prefab/UI/OverallActivity/";
    private const int ReportedPosition = 9;

    public ActivityTabStrip ToggleRoot = null!;
    public SceneObject TabPanelRoot = null!;
    public SceneObject TopInfoRoot = null!;
    public OverallActivityCompleteMask CompleteMask = null!;
    public SceneObject NoActivity = null!;
    public SceneObject GuideMask = null!;
    public SceneObject GuideShade = null!;
    public SceneObject DisableEventMask = null!;
    public BackButton Close = null!;

    /// <summary>
    /// Holds each copy that Load makes, extra panels included, so that Select can clear the tab in
    /// one go.
    /// </summary>
    private readonly List<SceneObject> content = [];
    /// <summary>
    /// Select destroys these panels through the content list but leaves their entries here, so an
    /// entry may point to a destroyed panel. RemoveUiFromActivity checks for that.
    /// </summary>
    private readonly Dictionary<GameState, SceneObject> extraPanels = [];
    private OverAllActivityBase? selected;
    private bool isBuilt;
    private bool showsTieIns;
    private bool hasEnded;

    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    Func<bool> IReopens.Reopener
    {
        get
        {
            // Captured now, so that the reopener returns to the tab of this moment and not to one
            // selected later. It gives false if that activity has ended by then.
            var activity = selected;
            return () =>
            {
                if (activity?.IsOverAllActivated() != true) return false;
                Hub.OpenOverallActivityUI(activity.Kind);
                return true;
            };
        }
    }

    /// <summary>Shows a panel inside the tab of an activity; null when that is not the selected one.</summary>
    public SceneObject? ShowUiFromActivity(GameState state, OverallActivityType activityType, string path)
    {
        // The kind is compared before anything is loaded, so a call that comes after the player
        // has changed tabs adds nothing.
        if (selected?.Kind != activityType || Load(path, TabPanelRoot) is not { } panel) return null;

        // Runs after the load, so that a missing template leaves the earlier panel of this state
        // in place.
        RemoveUiFromActivity(state);
        return extraPanels[state] = panel;
    }

    public void RemoveUiFromActivity(GameState state)
    {
        if (!extraPanels.Remove(state, out var panel) || panel == null) return;

        content.Remove(panel);
        panel.Get<DataPanelBase>()?.Reset();
        panel.Destroy();
    }

    public void OnCloseBtn()
    {
        if (!Hub.IsGuideState) ActivityBarExit.Close();
    }

    public void OnSeeMoreDetailsCallBack() => selected?.OpenDetails();

    protected override void OnStart()
    {
        this.Listen(Hub.Leaving, ActivityBarExit.Leave);
        this.Listen(Hub.Refreshing, Rebuild);
        this.Listen(Hub.TabHeld, OnGuide);
        this.Listen(Hub.InputBlocked, isOn => Block(DisableEventMask, isOn));
        this.Listen(Hub.StatesAnswered, _ => RefreshTabs());
        this.Listen(WorkShopManager.Instance.Changed, RefreshTabs);
        ToggleRoot.Chosen.Add(OnTab);

        GameManager.Instance.OrNone()?.SoundManager.OrNone()?.PlaySoundBg("overallactivity_track");
        this.OpenInSteps(() => ShowTabs(), Rebuild);
        CallLater(RefreshTabs, 1, every: 1);
    }

    private List<OverAllActivityBase> ShowTabs()
    {
        // Kept until the next rebuild, so that RefreshTabs goes on listing the same group of
        // activities, whichever tab is selected.
        showsTieIns = Hub.IsEntityModelType(Hub.ToggleShowID);
        var running = Hub.RunningActivities(showsTieIns);
        ToggleRoot.Show(running);
        return running;
    }

    private void Rebuild()
    {
        isBuilt = true;
        var running = ShowTabs();
        var wanted = Hub.GetOverallActivitySortType(Hub.ToggleShowID);
        // Falls back to the first tab when the wanted activity no longer runs, and to the empty
        // screen when none does.
        Select(running.Find(activity => activity.Kind == wanted) ?? running.FirstOrDefault());
    }

    private void RefreshTabs()
    {
        // News may come before the wanted tab is selected.
        if (!isBuilt || hasEnded) return;

        var running = Hub.RunningActivities(showsTieIns);
        if (selected is not null && !running.Contains(selected))
        {
            // Without this the check of the next second would show the message again. Select
            // clears it.
            hasEnded = true;
            ActivityDialogs.ShowEnded();
            return;
        }

        ToggleRoot.Show(running);
        // An empty bar fills itself as soon as an activity starts.
        if (selected is null && running.Count > 0) Select(running[0]);
    }

    private void OnTab(OverAllActivityBase activity)
    {
        if (!Hub.IsGuideState && activity != selected) Select(activity);
    }

    private void Select(OverAllActivityBase? activity)
    {
        (selected, hasEnded) = (activity, false);
        content.ForEach(item => item.Destroy());
        content.Clear();
        NoActivity.SetActive(activity is null);
        ToggleRoot.Mark(activity);
        CompleteMask.Show(activity);
        if (activity is null) return;

        activity.NoteVisit();
        Hub.CurrentActivityType = activity.Kind;
        // Makes a later Rebuild return to this tab. It also has to precede the report below, which
        // reads ToggleShowID.
        Hub.SetToggleChange(activity.Kind);
        var name = Hub.GetTabsPanelPath(activity.Kind);
        Load($"{Templates}OverallPanel/{name}", TabPanelRoot);
        Load($"{Templates}TopInfo/{name}ActivityTopInfo", TopInfoRoot);
        if (Hub.ToggleShowID == ReportedPosition) OstrelMgr.Instance.SendActivityReport1(4, "0", 1, 1);
        ActivityDialogs.RemindOfEnd(activity);
    }

    [ReturnsLive]
    private SceneObject? Load(string path, SceneObject parent)
    {
        // A missing template is logged and skipped; the tab stays selected without that part.
        if (Resources.Load<SceneObject>(path) is not { } template)
        {
            Log.Error($"没有找到该 {path} 文件，导致切换页签失败");
            return null;
        }

        var copy = template.Copy(parent);
        content.Add(copy);
        return copy;
    }

    /// <summary>A guide darkens the ways out, which wait for its end. A tab that is held for a moment does not.</summary>
    private void OnGuide(bool isOn)
    {
        Block(GuideMask, isOn);
        GuideShade.SetActive(Hub.IsGuideState);
    }

    private void Block(SceneObject mask, bool isOn)
    {
        mask.SetActive(isOn);
        // Reads both masks, because guide and input block may overlap: when one ends while the
        // other is still on, the button stays disabled.
        Close.Enabled = !GuideMask.ActiveSelf && !DisableEventMask.ActiveSelf;
    }
}
