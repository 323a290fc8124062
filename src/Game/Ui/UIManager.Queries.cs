using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Queries about the open panels.</summary>
public sealed partial class UIManager
{
    private GameState currentSelectMainPanel = GameState.MyWorld;

    public GameState GetCurrentState() => UIStateList.LastOrDefault();

    /// <summary>
    /// The panel on top, apart from toasts, broadcasts, reward flights and the network's spinner, which go away by themselves.
    /// </summary>
    public GameState GetCurrentStateWithoutNotices() => UIStateList.LastOrDefault(
        state => state is not (GameState.NetLoadingPanel or GameState.ToastPrefab or GameState.BroadCastPanel
            or GameState.CommonAnimationDialog));

    /// <summary>True while the panel exists; a kept one counts from its first show on, also while it is hidden.</summary>
    public bool IsOpenPanel(GameState state) => UIDic.ContainsKey(state);

    [ReturnsLive]
    public SceneObject? GetObjByGameState(GameState state) => UIDic.GetValueOrDefault(state).OrNone();

    public List<GameState> GetCurrentAllShowGameStates() => UIStateList;

    /// <summary>True for panels that open even for a player with the cheat flag.</summary>
    public bool IsInExcludeDataExceptionDialogUIList(GameState state) => Has(PanelTable.Of(state), PanelTraits.NoCheatCheck);

    public bool GetCurrentStateIsMyWorldUi() =>
        GetCurrentState() == GameState.MyWorld || (GetCurrentState() == GameState.FunctionEnterPanel && IsContainMyWorldUi());

    public bool IsContainSomeUi(GameState gameState) => UIStateList.Contains(gameState);

    public bool IsContainSomeUiList(List<GameState>? gameStates) => gameStates is not null && UIStateList.Exists(gameStates.Contains);

    public bool IsContainMyWorldUi() => IsContainSomeUi(GameState.MyWorld);

    public bool IsContainKitPanelUi() => IsContainSomeUi(GameState.KitUI);

    public bool IsContainWorldChoicePanelUi() => IsContainSomeUi(GameState.WorldChoicePanel);

    public bool IsContainMainUi() => IsContainSomeUi(GameState.MainUI);

    /// <summary>Either of the two is enough.</summary>
    public bool IsContainWorldChoiceUiAndMainUi() => IsContainMainUi() || IsContainWorldChoicePanelUi();

    /// <summary>The main page that was shown last.</summary>
    public GameState GetCurrentSelectMainPanel() => currentSelectMainPanel;

    public void SetCurrentSelectMainPanel(GameState selectMainPanel) => currentSelectMainPanel = selectMainPanel;

    /// <summary>The camera that all panels are seen through.</summary>
    public Camera? GetUICamera() => UiCanvasList.Count > 0 ? UiCanvasList[0].Camera : UiCamera.Current;
}
