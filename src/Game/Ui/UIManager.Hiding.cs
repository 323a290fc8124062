using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Ui;

/// <summary>Closing panels.</summary>
public sealed partial class UIManager
{
    // Closed in this frame, and destroyed at its end.
    private readonly List<SceneObject> closing = [];

    /// <param name="force">Destroys the panel inside this call instead of at the end of the frame.</param>
    public void HideUI(GameState state = GameState.NONE, bool force = false)
    {
        if (state == GameState.NONE) return;
        Remove(state, force);
        trail.Forget(state, OpenStates);
    }

    /// <summary>Closes a panel after its callbacks, unless they have opened a new one under the same state.</summary>
    internal void HideOwn(GameState state, Component panel)
    {
        if (GetObjByGameState(state) == panel.Owner) HideUI(state);
    }

    /// <summary>Closes whatever is on top, a notice too. To close itself, a panel hides its own state instead.</summary>
    public void HideCurrentUI() => HideUI(GetCurrentState());

    /// <summary>
    /// Closes all panels that are not locked. On channels with a login of their own, its dialog stays until the player is in.
    /// </summary>
    public void HideAllUI() => HideAllBut(IsChannelLoginMissing() ? GameState.HwCheckLoginDialog : GameState.NONE);

    public void HideAllBut(GameState gameState)
    {
        for (var i = OpenStates.Count - 1; i >= 0; i--)
        {
            // A panel that closes may close others.
            if (i >= OpenStates.Count) continue;
            var state = OpenStates[i];
            if (state != gameState && !LockedStates.Contains(state)) HideUI(state);
        }
    }

    /// <summary>Closes the dialogs that have opened after a panel.</summary>
    public void HideAbove(GameState panel)
    {
        foreach (var state in OpenStates.Skip(OpenStates.IndexOf(panel) + 1).Except(LockedStates).ToList()) HideUI(state);
    }

    /// <summary>Brings the player home when nothing but notices is open.</summary>
    public void GoHomeWhenEmpty()
    {
        if (GetCurrentStateWithoutNotices() == GameState.NONE) ShowUI(GameState.MyWorld);
    }

    /// <summary>The one place where panels close. The signal is raised even if the state was not open.</summary>
    internal void Remove(GameState state, bool force = false)
    {
        U2Utils.DebugLog("[Remove] state = " + state);
        if (PanelsByState.TryGetValue(state, out var panel)) Close(state, panel.OrNone(), force);
        OpenStates.Remove(state);
        LockedStates.Remove(state);
        panelHidden.Value.Raise(GetCurrentState(), state);
        if (state is GameState.MyWorld or GameState.MainUI) Resources.UnloadUnused();
    }

    // The last of the late steps are the starts of panels that replies have opened, which may close others.
    protected override void InitSingleton() => App.Current.Each(FramePhase.LateSteps, HideClosed);

    /// <summary>What has closed in this frame would otherwise be seen once more, together with what has opened in its place.</summary>
    private void HideClosed()
    {
        if (hasOpened) closing.ForEach(static panel => panel.OrNone()?.GetOrAdd<PanelGroup>().Alpha = 0);
        closing.Clear();
        hasOpened = false;
    }

    private static bool IsChannelLoginMissing()
    {
        var channel = CNChannelTools.Instance;
        return (channel.IsHuaWei() || channel.IsHonor()) && !PellixChinaPayUtils.HadLoginSuccess();
    }

    /// <summary>A panel whose clean-up fails closes all the same.</summary>
    private void Close(GameState state, SceneObject? panel, bool force)
    {
        if (Has(PanelTable.Of(state), PanelTraits.Kept))
        {
            Listeners.Guard(() => panel.OrNone()?.Get<CachePanelInterface>()?.Reset());
            panel.OrNone()?.SetActive(false);
            return;
        }

        Listeners.Guard(() => panel.OrNone()?.Get<DataPanelBase>()?.Reset());
        PanelsByState.Remove(state);
        if (panel == null) return;
        if (force)
        {
            panel.DestroyNow();
            return;
        }

        panel.Destroy();
        closing.Add(panel);
    }
}
