using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ui;

/// <summary>Opening panels.</summary>
public sealed partial class UIManager
{
    private const string GuideVariant = "Guide";
    private bool hasOpened;

    /// <summary>
    /// Shows the panel of a state, again if it is open, and gives its object; none for a state without a panel. A locked panel
    /// stays when all are hidden.
    /// </summary>
    [ReturnsLive]
    public SceneObject? ShowUI(GameState state, UIGroup group = UIGroup.FIRST, bool lockState = false)
    {
        if (UiCanvasList.Count == 0) return null;

        Remove(state);
        U2Utils.DebugLog("[ShowUI] state = " + state);

        var panel = PanelTable.Of(state);
        if (Has(panel, PanelTraits.MainPage)) MainPage = state;
        panelOpening.Value.Raise(state);
        if (panel is null) return null;
        hasOpened = true;
        return FindKept(panel).OrNone() is { } kept ? ShowAgain(state, kept) : ShowNew(panel, group, lockState);
    }

    /// <summary>Shows a panel and gives it its data.</summary>
    [ReturnsLive]
    public SceneObject? ShowUIWithInputData(GameState state, UIGroup group = UIGroup.FIRST, object? data = null, bool lockState = false)
    {
        var shown = ShowUI(state, group, lockState);
        shown?.Get<DataPanelBase>()?.Init(data);
        return shown;
    }

    /// <summary>Reads a panel's template and pictures now, so that it opens without a pause later.</summary>
    public static void Prepare(GameState state)
    {
        if (PanelTable.Of(state) is { } panel) Resources.Load<SceneObject>(TemplateOf(panel));
    }

    /// <summary>Reactivates panels that were deactivated without being closed.</summary>
    public void Resume(List<GameState> states) => states.ForEach(Resume);

    /// <summary>Deactivates panels without closing them. What they were playing goes on when they are back.</summary>
    public void Suspend(List<GameState> states) => states.ForEach(state => Existing(state).OrNone()?.Suspend());

    public void Resume(GameState state) => Existing(state).OrNone()?.SetActive(true);

    private static bool Has(PanelInfo? panel, PanelTraits trait) => panel?.Traits.HasFlag(trait) == true;

    private static string TemplateOf(PanelInfo panel)
    {
        var isFirstLevel = Has(panel, PanelTraits.HasGuideVariant) && PuzzleManager.Instance.CurrentLevel == PuzzleName.Windmill;
        return isFirstLevel ? panel.Template + GuideVariant : panel.Template;
    }

    /// <summary>A kept panel; one whose object somebody else has destroyed is forgotten.</summary>
    private SceneObject? FindKept(PanelInfo panel)
    {
        if (!Has(panel, PanelTraits.Kept) || !PanelsByState.TryGetValue(panel.State, out var kept)) return null;
        if (kept != null) return kept;
        PanelsByState.Remove(panel.State);
        return null;
    }

    private SceneObject ShowAgain(GameState state, SceneObject kept)
    {
        kept.SetActive(true);
        kept.MoveToFront();
        kept.Get<CachePanelInterface>()?.Init();
        OpenStates.Add(state);
        return kept;
    }

    [ReturnsLive]
    private SceneObject? ShowNew(PanelInfo panel, UIGroup group, bool lockState)
    {
        var made = CreatePanel(TemplateOf(panel), Has(panel, PanelTraits.OnSecondLayer) ? UIGroup.SECOND : group);
        if (Has(panel, PanelTraits.Backmost)) made?.MoveToBack();
        Fit(panel);
        if (made is not null)
        {
            PanelsByState[panel.State] = made;

            // My world's entrances come a moment after it, and what was opened meanwhile stays on top.
            if (group == UIGroup.BASE) OpenStates.Insert(OpenStates.IndexOf(GameState.MyWorld) + 1, panel.State);
            else OpenStates.Add(panel.State);
            if (lockState) LockedStates.Add(panel.State);
        }

        if (!Has(panel, PanelTraits.NoCheatCheck)) PlayerDataManager.Instance.TryShowCheatNotice();
        panelOpened.Value.Raise(panel.State);
        return made;
    }

    [ReturnsLive]
    private SceneObject? CreatePanel(string pathInResource, UIGroup group)
    {
        if (Resources.Load<SceneObject>(pathInResource) is { } template) return template.Copy(UiCanvasList[(int)group].Owner);
        Log.Warning($"There is no panel {pathInResource}.");
        return null;
    }

    private SceneObject? Existing(GameState state) => PanelsByState.GetValueOrDefault(state);
}
