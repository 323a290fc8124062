using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>Shows one <see cref="GuideStep"/> and decides which touch completes it. Every guide state uses this panel.</summary>
public sealed class GuideForcePanel : Component
{
    private const float FrontDepth = -850;

    private GameState state = GameState.GuideForcePanel;
    private bool isClosed;

    public Button BgMask = null!;
    public Button BackButton = null!;
    public GuideSpotlight Spotlight = null!;
    public GuidePointer Hand = null!;
    public GuideDialog Dialog = null!;

    /// <summary>Moves the hand away from its usual place.</summary>
    public Vector3 AdjustHandPosDelta;

    /// <summary>Moves the head beside the bubble.</summary>
    public Vector3 AdjustHeadIconPosDelta;

    public GuideStep Step { get; private set; } = new("", 0, null);

    public bool IsUnforced => Step.IsUnforced;

    /// <summary>A step that has no other way out, or points at none, ends with any tap, so that no guide can lock the game.</summary>
    private bool TakesAnyTap => Step.CompletesOnAnyTouch
        || (Step.ClosesAfter is null && (Step.HidesHand || !Step.CompletesOnTarget || !Spotlight.HasTarget));

    public void Init(GameState ownState, GuideStep step)
    {
        (state, Step) = (ownState, step);
        BgMask.Owner.SetActive(!step.LetsTouchesThrough);
        BackButton.Owner.SetActive(!step.IsUnforced);
        if (step.IsInFront) Owner.LocalPosition = Owner.LocalPosition with { Z = FrontDepth };
    }

    protected override void OnStart()
    {
        Spotlight.Show(Step);
        Hand.Show(Step, Spotlight, AdjustHandPosDelta);
        Dialog.Show(Step, AdjustHeadIconPosDelta);
        if (Step.ClosesAfter is { } seconds) CallLater(OnTimeout, seconds);
        if (IsUnforced) this.Listen(UIManager.PanelOpening, GiveWay);
    }

    protected override void OnFrame()
    {
        if (!Step.LetsTouchesThrough || !InputState.Current.IsDown()) return;
        if (Step.CompletesOnAnyTouch || (IsUnforced && !Spotlight.HasTarget)) Close(isCompleted: true);
        else if (IsUnforced && !Spotlight.IsUnder(InputState.Current.Pointer)) Dismiss();
    }

    /// <summary>Everything follows the target, which moves when its screen opens or the window is resized.</summary>
    protected override void OnLateFrame()
    {
        Spotlight.Follow();
        Hand.Follow();
        Dialog.Place(Spotlight.HasTarget ? Spotlight.Area : null, TakesAnyTap && !IsUnforced);
    }

    private void OnForceClick()
    {
        if (Step.CompletesOnTarget && !Dialog.IsTyping) Close(isCompleted: true);
        else OnTouchScreen();
    }

    private void OnTouchScreen()
    {
        if (TakesAnyTap) Close(isCompleted: true);
    }

    private void OnClickBack() => U2Utils.DebugLog($"{state} OnClickBack");

    private void OnTimeout() => Close(Step.CompletesOnTimeout);

    /// <summary>The player has something else in mind, and is not told again.</summary>
    private void Dismiss()
    {
        if (isClosed) return;
        isClosed = true;
        GuideMgr.Instance.ForceFinishModule(Step.Module, true, Step.OnlyLoadLocal);
        UIManager.Instance.HideUI(state);
    }

    private void GiveWay(GameState next)
    {
        if (next == state || isClosed) return;
        isClosed = true;
        UIManager.Instance.HideUI(state);
    }

    private void Close(bool isCompleted)
    {
        if (isClosed) return;
        isClosed = true;
        if (isCompleted) GuideMgr.Instance.FinishModuleStep(Step.Module, Step.Number, Step.OnlyLoadLocal);
        UIManager.Instance.HideUI(state);
        Step.OnDone?.Invoke();
    }
}
