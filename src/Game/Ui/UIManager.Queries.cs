using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Queries about the open panels.</summary>
public sealed partial class UIManager
{
    /// <summary>The main page that was shown last.</summary>
    public GameState MainPage { get; set; } = GameState.MyWorld;

    public GameState GetCurrentState() => OpenStates.LastOrDefault();

    /// <summary>
    /// The panel on top, apart from toasts, broadcasts, reward flights and the network's spinner, which go away by themselves.
    /// </summary>
    public GameState GetCurrentStateWithoutNotices() => OpenStates.LastOrDefault(
        state => state is not (GameState.NetLoadingPanel or GameState.ToastPrefab or GameState.BroadCastPanel
            or GameState.CommonAnimationDialog));

    /// <summary>True while the panel exists; a kept one counts from its first show on, also while it is hidden.</summary>
    public bool IsOpenPanel(GameState state) => PanelsByState.ContainsKey(state);

    [ReturnsLive]
    public SceneObject? GetObjByGameState(GameState state) => PanelsByState.GetValueOrDefault(state).OrNone();

    /// <summary>True for panels that open even for a player with the cheat flag.</summary>
    public bool IsForCheatersToo(GameState state) => Has(PanelTable.Of(state), PanelTraits.NoCheatCheck);

    public bool IsMyWorldOnTop() =>
        GetCurrentState() == GameState.MyWorld || (GetCurrentState() == GameState.FunctionEnterPanel && IsShown(GameState.MyWorld));

    public bool IsShown(GameState gameState) => OpenStates.Contains(gameState);

    public bool IsAnyShown(List<GameState>? gameStates) => gameStates is not null && OpenStates.Exists(gameStates.Contains);

    /// <summary>The camera that all panels are seen through.</summary>
    public Camera? GetUICamera() => UiCanvasList.Count > 0 ? UiCanvasList[0].Camera : UiCamera.Current;
}
