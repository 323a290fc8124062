using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;

namespace Brenvale.Game.Ui;

/// <summary>Gives the back key to the open panel, or asks on the main screens whether to quit.</summary>
public sealed class InputManager : KeptSingleton<InputManager>
{
    private static readonly GameState[] mainScreens =
    [
        GameState.AchievementPanel, GameState.MyWorld, GameState.FunctionEnterPanel, GameState.KitCategoryPanel, GameState.ExplorePanel,
        GameState.WorldChoicePanel,
    ];

    private readonly List<(Action Press, Func<bool>? IsCovered)> myAction = [];
    private readonly List<Action> bypassExitAction = [];
    private bool isBlock;
    private bool isBlockCheckExit;

    /// <summary>While set, it alone gets the key: for what covers all panels.</summary>
    internal Action? Exclusive { get; set; }

    /// <summary>Adds a handler of an open panel; only the latest one that nothing covers is called.</summary>
    public static void Add(Action action, Func<bool>? isCovered = null) => Instance.myAction.Add((action, isCovered));

    public static void Remove(Action action)
    {
        var handlers = Instance.myAction;
        if (handlers.FindIndex(handler => handler.Press == action) is >= 0 and var place) handlers.RemoveAt(place);
    }

    /// <summary>Adds a handler that is called even when the key asks whether to quit; only the latest one is called.</summary>
    public static void AddBypassExit(Action action) => Instance.bypassExitAction.Add(action);

    public static void RemoveBypassExit(Action action) => Instance.bypassExitAction.Remove(action);

    /// <summary>Keeps the key from the panels.</summary>
    public static void BlockBackButton() => Instance.isBlock = true;

    public static void ActiveBackButton() => Instance.isBlock = false;

    /// <summary>Keeps the key from quitting and from ordinary panels.</summary>
    public static void BlockCheckExit() => Instance.isBlockCheckExit = true;

    public static void ActiveBackCheckExitButton() => Instance.isBlockCheckExit = false;

    public static void OnQuitApplication() => App.Current.Quit();

    protected override void OnFrame()
    {
        if (!InputState.Current.IsKeyDown(Key.Back)) return;
        if (Exclusive is { } exclusive)
        {
            exclusive();
            return;
        }

        if (!isBlockCheckExit && !CheckBackPanel()) Call(myAction.FindLast(handler => handler.IsCovered?.Invoke() != true).Press);
        Call(bypassExitAction.LastOrDefault());
    }

    private void Call(Action? press)
    {
        if (isBlock || press is null) return;
        try
        {
            press();
        }
        catch (Exception error)
        {
            Log.Error($"The back key failed: {error}");
        }
    }

    /// <summary>True when no panel gets the key.</summary>
    private static bool CheckBackPanel()
    {
        var ui = UIManager.Instance;
        var guide = ui.GetObjByGameState(GameState.GuideForcePanel).OrNone()?.Get<GuideForcePanel>();
        if (guide is { IsUnforced: false }) return false;

        var current = ui.GetCurrentState();
        var isOnMainScreen = mainScreens.Contains(current)
            || (current == GameState.GuideForcePanel && ui.IsAnyShown([.. mainScreens]));
        if (!isOnMainScreen) return ui.IsOpenPanel(GameState.NetLoadingPanel) || ui.IsOpenPanel(GameState.Loading);

        AskToQuit();
        return true;
    }

    private static void AskToQuit()
    {
        if (CNChannelTools.Instance.IsSupportThirdSdkQuit()) PELLIXPurchaseManager.gameExit();
        else UIManager.Instance.ShowDialog(new(Texts.Get(TextId.QuitQuestion)) { IsQuestion = true, OnYes = Quit });
    }

    private static void Quit()
    {
        PELLIXPurchaseManager.gameExit();
        PellixUtils.Instance.onGameExit();
        OnQuitApplication();
    }
}
