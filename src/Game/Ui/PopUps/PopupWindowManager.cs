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

    /// <summary>Stands in the log before the name of each pop-up that greets the player.</summary>
    internal const string ShownNote = "[PopupWindow] shows ";

    private readonly Dictionary<GameState, bool> quietOnce = [];
    private GameState currentState;
    private bool isInited;

    /// <summary>What the features have offered.</summary>
    internal Dictionary<GameState, PopUpOffer> Offers { get; } = [];

    /// <summary>The order of the pop-ups on each main screen.</summary>
    public Dictionary<GameState, List<GameState>> Orders { get; private set; } = [];

    /// <summary>True while the features are about to be asked because a pop-up has closed.</summary>
    public bool IsFollowUp { get; private set; }

    public void Init()
    {
        if (isInited) return;
        isInited = true;
        UIManager.PanelOpening.Add(GreetOn);
        UIManager.PanelHidden.Add(OnPanelClosed);
        AdUserManager.Instance.TypeChanged.Add(OnPlayerTypeChanged);
        PuzzleManager.Instance.LevelLeft.Add(HomeVisit.Begin);
        ReadConfig();
    }

    public void ReadConfig() => Orders = PopupOrder.Read();

    /// <summary>Offers a pop-up, in place of an earlier offer for the same state.</summary>
    /// <param name="tryShow">Shows the pop-up if it is due, and tells whether it did.</param>
    /// <param name="isIndependent">The pop-up only greets the player; it never follows another one.</param>
    public void Offer(GameState popUp, Func<bool> tryShow, bool isIndependent) => Offers[popUp] = new PopUpOffer(tryShow, isIndependent);

    public void Withdraw(GameState popUp) => Offers.Remove(popUp);

    /// <summary>Keeps the pop-ups away the next time that a main screen appears.</summary>
    public void SetQuietOnce(GameState screen, bool isQuiet) => quietOnce[screen] = isQuiet;

    /// <summary>Asks the features soon, if this is a main screen.</summary>
    public void GreetOn(GameState state)
    {
        if (!Orders.ContainsKey(state)) return;
        Log.Info("[PopupWindow] greets on " + state);
        currentState = state;
        AskSoon();
    }

    /// <summary>A pop-up that closes makes room for another one, except that a new player is left alone after the first.</summary>
    public void OnPanelClosed(GameState current, GameState removed)
    {
        if (OfferPacing.IsNewPlayer) return;

        current = ScreenOf(current);
        if (!Orders.TryGetValue(current, out var order) || !order.Contains(removed)) return;
        IsFollowUp = true;
        GreetOn(current);
    }

    /// <summary>Asks the features, unless the player has gone elsewhere. Notices and the answer to a dialog are waited for.</summary>
    public void AskWhenFree(object?[]? arguments)
    {
        var panels = UIManager.Instance;
        var isOnTop = ScreenOf(panels.GetCurrentState()) == currentState;
        var lasting = panels.GetCurrentStateWithoutNotices();
        if (!isOnTop && (lasting == GameState.CommonDialog || ScreenOf(lasting) == currentState))
        {
            AskSoon();
            return;
        }

        if (isOnTop)
        {
            if (quietOnce.Remove(currentState, out var isQuiet) && isQuiet) return;
            Ask();
        }

        IsFollowUp = false;
    }

    /// <summary>Asks the features in their order; true when one has shown something.</summary>
    public bool Ask()
    {
        var panels = UIManager.Instance;
        if (InviteManager.Instance.IsShowInvitePanel || panels.IsOpenPanel(GameState.GuideForcePanel)
            || panels.IsOpenPanel(GameState.SevenSignPanel))
            return false;

        var isCheater = AntiCheatingManager.Instance.IsCheatingPlayer;
        foreach (var state in Orders.GetValueOrDefault(currentState, []).ToArray())
        {
            if (Offers.GetValueOrDefault(state) is not { } offer) continue;

            // A player with the cheat flag gets only the cheat notice.
            if (isCheater && !panels.IsForCheatersToo(state)) return false;
            if (IsFollowUp && offer.IsIndependent) continue;
            if (OfferPacing.HoldsBack(state, offer.IsIndependent)) continue;
            if (!TryShow(offer)) continue;
            Log.Info(ShownNote + state);
            HomeVisit.NoteGreeting();
            return true;
        }

        return false;
    }

    /// <summary>The entrance column is always on top of my world.</summary>
    private static GameState ScreenOf(GameState state) => state == GameState.FunctionEnterPanel ? GameState.MyWorld : state;

    private void AskSoon()
    {
        MethodInvoker.Instance.RemoveInvokedMethod(AskWhenFree);
        MethodInvoker.Instance.CallAfterFrames(AskWhenFree, FramesToWait, []);
    }

    /// <summary>One that fails doesn't keep the player from those after it.</summary>
    private static bool TryShow(PopUpOffer offer)
    {
        var isShown = false;
        Listeners.Guard(() => isShown = offer.TryShow());
        return isShown;
    }

    /// <summary>Ad users get the remove-ads offer; all others get a different one.</summary>
    private void OnPlayerTypeChanged()
    {
        var seesAds = AdUserManager.Instance.GetAdUserType() == AdUserType.IAA;
        foreach (var (screen, order) in Orders)
        {
            SetOffered(order, GameState.AlertBuyAdPanel, !seesAds);
            if (screen != GameState.MyWorld) SetOffered(order, GameState.LimitedRemoveAdPanel, seesAds);
        }
    }

    private static void SetOffered(List<GameState> order, GameState popup, bool isOffered)
    {
        if (!isOffered) order.RemoveAll(state => state == popup);
        else if (!order.Contains(popup)) order.Add(popup);
    }
}
