using Brenvale.Engine;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Ads;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Ui;

/// <summary>
/// Lets features greet the player with a pop-up, one at a time: whenever a main screen appears, the features are asked in a
/// fixed order, until one has something to show.
/// </summary>
public sealed class PopupWindowManager : InnerSingleton<PopupWindowManager>
{
    // The delay that lets the screen and its own panels open first.
    private const int FramesToWait = 10;

    private readonly Dictionary<GameState, bool> lockSpecificPanel = [];
    private GameState currentState;
    private bool isJustNowBundleDlg;
    private bool isInited;

    /// <summary>Shows a pop-up if it is due, and tells whether it did.</summary>
    public delegate bool PopupWindowDelegate(object?[] parameter);

    /// <summary>What the features have offered.</summary>
    internal Dictionary<GameState, PopupInfo> PopupList { get; } = [];

    /// <summary>The order of the pop-ups on each main screen.</summary>
    public Dictionary<GameState, List<GameState>> MonitoringInterface { get; private set; } = [];

    public void Init()
    {
        if (isInited) return;
        isInited = true;
        UIManager.OnGameStateChanged.Add(OnGameStateShown);
        UIManager.OnUIHideChanged.Add(OnGameStateCallBack);
        AdUserManager.Instance.ChangeToIAPAction.Add(ChangeToIAPAction);
        PuzzleManager.Instance.LevelLeft.Add(HomeVisit.Begin);
        ReadConfig();
    }

    public void ReadConfig() => MonitoringInterface = PopupOrder.Read();

    /// <summary>Offers a pop-up, in place of an earlier offer for the same state.</summary>
    /// <param name="isIndependent">The pop-up only greets the player; it never follows another one.</param>
    public void RegisteredPopupCallBack(GameState gameState, PopupWindowDelegate? popupWindowDelegate, bool isIndependent,
        params object?[] obj) =>
        PopupList[gameState] = new PopupInfo(popupWindowDelegate, isIndependent, obj);

    public void RemovePopupCallBack(GameState gameState) => PopupList.Remove(gameState);

    /// <summary>Keeps the pop-ups away the next time that a main screen appears.</summary>
    public void SetSpecificPanelLockState(GameState gameState, bool isLock) => lockSpecificPanel[gameState] = isLock;

    /// <summary>Asks the features soon, if this is a main screen.</summary>
    public void OnGameStateShown(GameState state)
    {
        if (!MonitoringInterface.ContainsKey(state)) return;
        Log.Info("[PopupWindow][OnGameStateShown] CurrenState = " + state);
        currentState = state;
        CallSoon();
    }

    /// <summary>A pop-up that closes makes room for another one, except that a new player is left alone after the first.</summary>
    public void OnGameStateCallBack(GameState current, GameState removed)
    {
        if (OfferPacing.IsNewPlayer) return;

        current = ScreenOf(current);
        if (!MonitoringInterface.TryGetValue(current, out var order) || !order.Contains(removed)) return;
        isJustNowBundleDlg = true;
        OnGameStateShown(current);
    }

    /// <summary>True while the features are about to be asked because a pop-up has closed.</summary>
    public bool IsBundleDlgJustNow() => isJustNowBundleDlg;

    /// <summary>Asks the features, unless the player has gone elsewhere. Notices and the answer to a dialog are waited for.</summary>
    public void CallPopupState(object?[]? arguments)
    {
        var panels = UIManager.Instance;
        var isOnTop = ScreenOf(panels.GetCurrentState()) == currentState;
        var lasting = panels.GetCurrentStateWithoutNotices();
        if (!isOnTop && (lasting == GameState.CommonDialog || ScreenOf(lasting) == currentState))
        {
            CallSoon();
            return;
        }

        if (isOnTop)
        {
            if (lockSpecificPanel.Remove(currentState, out var isLocked) && isLocked) return;
            PopupCallBack();
        }

        isJustNowBundleDlg = false;
    }

    /// <summary>Asks the features in their order; true when one has shown something.</summary>
    public bool PopupCallBack(params object?[] arguments)
    {
        var panels = UIManager.Instance;
        if (InviteManager.Instance.IsShowInvitePanel || panels.IsOpenPanel(GameState.GuideForcePanel)
            || panels.IsOpenPanel(GameState.SevenSignPanel))
            return false;

        var isCheater = AntiCheatingManager.Instance.IsCheatingPlayer;
        foreach (var state in MonitoringInterface.GetValueOrDefault(currentState, []).ToArray())
        {
            if (PopupList.GetValueOrDefault(state) is not { PopupWindowDelegate: { } show } popup) continue;

            // A player with the cheat flag gets only the cheat notice.
            if (isCheater && !panels.IsInExcludeDataExceptionDialogUIList(state)) return false;
            if (isJustNowBundleDlg && popup.IsIndependentDlg) continue;
            if (OfferPacing.HoldsBack(state, popup.IsIndependentDlg)) continue;
            if (!TryShow(show, popup.Parameter)) continue;
            HomeVisit.NoteGreeting();
            return true;
        }

        return false;
    }

    /// <summary>The entrance column is always on top of my world.</summary>
    private static GameState ScreenOf(GameState state) => state == GameState.FunctionEnterPanel ? GameState.MyWorld : state;

    private void CallSoon()
    {
        MethodInvoker.Instance.RemoveInvokedMethod(CallPopupState);
        MethodInvoker.Instance.CallAfterFrames(CallPopupState, FramesToWait, []);
    }

    /// <summary>One that fails doesn't keep the player from those after it.</summary>
    private static bool TryShow(PopupWindowDelegate show, object?[] arguments)
    {
        var isShown = false;
        Listeners.Guard(() => isShown = show(arguments));
        return isShown;
    }

    /// <summary>Ad users get the remove-ads offer; all others get a different one.</summary>
    private void ChangeToIAPAction()
    {
        var seesAds = AdUserManager.Instance.GetAdUserType() == AdUserType.IAA;
        foreach (var (screen, order) in MonitoringInterface)
        {
            Offer(order, GameState.AlertBuyAdPanel, !seesAds);
            if (screen != GameState.MyWorld) Offer(order, GameState.LimitedRemoveAdPanel, seesAds);
        }
    }

    private static void Offer(List<GameState> order, GameState popup, bool isOffered)
    {
        if (!isOffered) order.RemoveAll(state => state == popup);
        else if (!order.Contains(popup)) order.Add(popup);
    }
}
