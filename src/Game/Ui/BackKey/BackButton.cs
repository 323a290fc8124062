using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Lets the back key press the button that it stands on.</summary>
public sealed class BackButton : Component
{
    private const float Delay = 0.1f;
    private Button? button;

    /// <summary>The button answers only the first press.</summary>
    public bool RemoveOnClick = true;

    /// <summary>Joins a moment later, after the panels that open together with this one.</summary>
    public bool AddWithDelay;

    /// <summary>The button is pressed even while the key asks whether to quit.</summary>
    public bool BypassExit;

    protected override void OnCreated() => button = Get<Button>();

    protected override void OnEnabled()
    {
        if (BypassExit) InputManager.AddBypassExit(OnBack);
        else if (AddWithDelay) CallLater(Join, Delay);
        else Join();
    }

    protected override void OnDisabled()
    {
        CancelCalls(Join);
        Leave();
    }

    private void Join() => InputManager.Add(OnBack, IsCovered);

    private void Leave()
    {
        if (BypassExit) InputManager.RemoveBypassExit(OnBack);
        else InputManager.Remove(OnBack);
    }

    private void OnBack()
    {
        if (button is not { IsUsable: true }) return;
        button.Click();
        if (RemoveOnClick) Leave();
    }

    /// <summary>A dialog without a back button keeps the key from the screen below it. Guides decide that themselves.</summary>
    private bool IsCovered()
    {
        if (PointerEvents.Current.FrontHit(Rect!.LocalToScreen(Vector2.Zero)) is not { } front) return false;
        var (own, above) = (OrderOfPanel(Owner), OrderOfPanel(front));
        return own >= 0 && above > own && UIManager.Instance.OpenStates[above] != GameState.GuideForcePanel;
    }

    /// <summary>Where the panel that holds an object stands among the open ones; -1 outside of panels.</summary>
    private static int OrderOfPanel(SceneObject item) => UIManager.Instance.OpenStates.FindLastIndex(state =>
        UIManager.Instance.GetObjByGameState(state) is { } panel && (item == panel || item.IsBelow(panel)));
}
